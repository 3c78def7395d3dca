/*
 * Sends records through the address and checks the step shown for each state, including the
 * unlisted state 77. The remark holds `&`, `=` and `%`, which would break an unescaped query, and
 * the undefined `failMsg` must leave no row.
 */
import { logIn, openPage, text } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { recordDetailUrl } from '../components/urls'
import RecordDetail from '../recordDetail.vue'

beforeEach(() => void logIn())

test.each([
  [{ state: 1, paymentType: 'wechat' }, '处理中...'],
  [{ state: 77 }, '处理中,预计3个工作日内到账'],
  [{ state: 10, trxTimeBack: '2024-03-01 10:00:00' }, '提现成功2024-03-01 10:00:00'],
  [{ state: -1 }, '提现失败'],
])('the record %j is at the step "%s"', async (record, step) => {
  await openPage(
    RecordDetail,
    recordDetailUrl({ ...record, remark: 'a&b=100%', failMsg: undefined }),
  )
  expect(text('[aria-current="step"]')).toBe(step)
  expect(text('.wallet-fact-list')).toContain('备注a&b=100%')
  expect(text('.wallet-fact-list')).not.toContain('失败原因')
})
