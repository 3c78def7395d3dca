import { expect, test, vi } from 'vitest'
import { testPage } from '@/components/common/test-page'
import { back } from '@/kit/pages/stack'
import BindTel from '../bindTel.vue'

vi.mock('@/kit/http')

const route = '/sp-user/user/bindTel'
const payPassword = '/sp-user/user/pay-password'
const page = testPage(route, BindTel, [payPassword])

async function bind(query = '') {
  await page.open(query)
  await page.fill({ 请输入手机号码: '100 0000 6099', 请输入验证码: '602184' })
  await page.tap('确定')
}

test('a tap on the running countdown asks for no second code', async () => {
  await page.open()
  await page.fill({ 请输入手机号码: '20000006099' })
  await page.tap('获取验证码')
  expect(page.toast()).toBe('请输入正确的手机号')

  await page.fill({ 请输入手机号码: '10000006099' })
  await page.tap('获取验证码')
  await page.settle(1000)
  await page.tap('59秒后重新获取')
  expect(page.sent).toEqual([['send_code', 'mobile=10000006099']])
})

test.each([
  ['', ['/pages/index/index'], 1],
  ['?type=payType', ['/pages/index/index', `${payPassword}?type=payType&hasPaymentPassword=0`], 0],
])('once bound, "%s" leads to %j', async (query, addresses, refreshes) => {
  await bind(query)
  expect(page.sent).toEqual([['phone', '{"phone":"10000006099","smsCode":"602184"}']])
  expect(page.toast()).toBe('绑定成功')
  await page.settle(2500)
  expect(page.addresses()).toEqual(addresses)
  expect(page.init.mock.calls).toHaveLength(refreshes)
})

test('who leaves before the toast has gone leaves one page, and finds it refreshed', async () => {
  await bind()
  back()
  await page.settle(2500)
  expect(page.addresses()).toEqual(['/pages/index/index'])
  expect(page.init.mock.calls).toEqual([['']])
})
