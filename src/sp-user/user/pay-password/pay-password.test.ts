/*
 * Drives the pay password page from its query to the request it sends and the page it leaves
 * behind. `open` logs in and puts the page on top of an empty home page, so that a closed page
 * uncovers `home`. The tables then cover rejected input, the three ways of saving, lost or refused
 * answers, and a query that doesn't tell whether a password exists.
 */
import { expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { topPage } from '@/kit/pages/stack'
import {
  addresses,
  answer,
  dialog,
  fill,
  logIn,
  networkError,
  openPage,
  refusal,
  sentBodies,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import PayPassword from '../pay-password.vue'

const home = '/pages/index/index'

async function open(query = '') {
  logIn()
  await openPage({ render: () => null }, home)
  await openPage(PayPassword, `/sp-user/user/pay-password${query}`)
}

const updated = vi.fn()
// This listener stays for the whole run, so a test that counts its calls has to clear the mock
// first.
bus.on('updatePassword', updated)

const below = [home]

test.each([
  ['12345', '12345', '请输入6位数字密码'],
  ['12345a', '12345a', '请输入6位数字密码'],
  ['123456', '12345', '请输入6位数字密码'],
  ['123456', '123457', '2次输入密码不一致，请确认'],
])('"%s" and "%s": %s', async (新密码, 再次确认, outcome) => {
  await open('?hasPaymentPassword=0')
  await fill({ 新密码, 再次确认 })
  await tap('提交')
  expect(toast()).toBe(outcome)
  expect(sentBodies(/pay_password/)).toEqual([])
})

/**
 * The brace is left open for each row to close, after its own field if it has one. Bodies are
 * compared as strings, so the order of the keys counts.
 */
const bodyStart = '{"newPayPassword":"123456"'

test.each([
  ['?hasPaymentPassword=0', 'set_account_pay_password', `${bodyStart}}`, below, 1],
  ['?type=payType&hasPaymentPassword=0', 'set_account_pay_password', `${bodyStart}}`, [], 0],
  [
    '?hasPaymentPassword=1',
    'reset_account_pay_password_by_password',
    `${bodyStart},"oldPayPassword":"old"}`,
    below,
    0,
  ],
  [
    '?codePassword=true',
    'reset_account_pay_password_by_code',
    `${bodyStart},"code":"602184"}`,
    below,
    0,
  ],
])('%s saves by %s', async (query, name, body, openPages, events) => {
  updated.mockClear()
  await open(query)
  if (query.includes('codePassword')) await topPage()!.call('takeCode', '602184')
  if (query.endsWith('=1')) await fill({ 原始密码: 'old' })
  await fill({ 新密码: '123456', 再次确认: '123456' })
  await tap('提交')
  expect(sentBodies(/pay_password/)).toEqual([[name, body]])
  expect(updated).toHaveBeenCalledTimes(events)
  await settle(2500)
  expect(addresses()).toEqual(openPages)
})

// After a lost answer the page can find out only about a first password: 1 from the back end then
// means that it was saved. Where there was one before, 1 proves nothing, so the dialog says that
// the change may have taken effect.
test.each([
  [0, networkError, '设置成功', undefined],
  [0, refusal('您已设置过支付密码'), '您已设置过支付密码', undefined],
  [1, networkError, '当前网络不给力 >_<', expect.stringContaining('提交可能已生效')],
  [1, refusal('原始密码错误'), '原始密码错误', undefined],
])('with hasPaymentPassword %i, %j leads to "%s"', async (had, outcome, said, explanation) => {
  await open(`?hasPaymentPassword=${had}`)
  answer('/get/pay_password', 1)
  // Without an anchor the pattern also matches `reset_account_pay_password_by_password`, which the
  // rows with 1 need.
  answer(/set_account_pay_password/, outcome)
  await fill({ 新密码: '123456', 再次确认: '123456' })
  await tap('提交')
  expect([toast(), dialog()?.content]).toEqual([said, explanation])
})

test.each([
  [0, false],
  [1, true],
])('without `hasPaymentPassword` the back end is asked: %i', async (data, asksForOld) => {
  answer('/pay_password', data)
  await open('?hasPaymentPassword=')
  expect(sentBodies(/pay_password/)).toEqual([['pay_password', undefined]])
  expect(text()!.includes('原始密码')).toBe(asksForOld)
})
