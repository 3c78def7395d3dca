import { expect, test, vi } from 'vitest'
import { testPage } from '@/components/common/test-page'
import { bus } from '@/kit/bus'
import { topPage } from '@/kit/pages/stack'
import PayPassword from '../pay-password.vue'

vi.mock('@/kit/http')

const page = testPage('/sp-user/user/pay-password', PayPassword)
const updated = vi.fn()
bus.on('updatePassword', updated)

const below = ['/pages/index/index']

test.each([
  ['12345', '12345', '请输入6位数字密码'],
  ['12345a', '12345a', '请输入6位数字密码'],
  ['123456', '12345', '请输入6位数字密码'],
  ['123456', '123457', '2次输入密码不一致，请确认'],
])('"%s" and "%s": %s', async (新密码, 再次确认, outcome) => {
  await page.open('?hasPaymentPassword=0')
  await page.fill({ 新密码, 再次确认 })
  await page.tap('提交')
  expect(page.toast()).toBe(outcome)
  expect(page.sent).toEqual([])
})

const news = '{"newPayPassword":"123456"'

test.each([
  ['?hasPaymentPassword=0', 'set_account_pay_password', `${news}}`, below, 1],
  ['?type=payType&hasPaymentPassword=0', 'set_account_pay_password', `${news}}`, [], 0],
  [
    '?hasPaymentPassword=1',
    'reset_account_pay_password_by_password',
    `${news},"oldPayPassword":"old"}`,
    below,
    0,
  ],
  [
    '?codePassword=true',
    'reset_account_pay_password_by_code',
    `${news},"code":"602184"}`,
    below,
    0,
  ],
])('%s saves by %s', async (query, name, body, addresses, news) => {
  updated.mockClear()
  await page.open(query)
  if (query.includes('codePassword')) await topPage()!.call('takeCode', '602184')
  if (query.endsWith('=1')) await page.fill({ 原始密码: 'old' })
  await page.fill({ 新密码: '123456', 再次确认: '123456' })
  await page.tap('提交')
  expect(page.sent).toEqual([[name, body]])
  expect(updated).toHaveBeenCalledTimes(news)
  await page.settle(2500)
  expect(page.addresses()).toEqual(addresses)
})

test.each([
  [0, false],
  [1, true],
])('without word of a password the back end is asked: %i', async (data, asksForOld) => {
  page.answer = () => ({ code: 0, data })
  await page.open('?hasPaymentPassword=')
  expect(page.sent).toEqual([['pay_password', undefined]])
  expect(topPage()!.view!.$el.textContent.includes('原始密码')).toBe(asksForOld)
})
