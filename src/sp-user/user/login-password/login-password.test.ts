import { expect, test, vi } from 'vitest'
import { testPage } from '@/components/common/test-page'
import LoginPassword from '../login-password.vue'

vi.mock('@/kit/http')

const route = '/sp-user/user/login-password'
const page = testPage(route, LoginPassword)
const [badForm, unequal] = ['密码是6-18位，且以字母开头', '2次输入密码不一致，请确认']
const longest = 'a1234567890_bcdefg'

test.each([
  ['old123', 'new123', 'new123', 'update_login_password'],
  ['old123', longest, longest, 'update_login_password'],
  ['123456', 'new123', 'new123', badForm],
  ['old123', 'new12', 'new12', badForm],
  ['old123', 'new123', 'new124', unequal],
  ['', 'new123', 'new123', undefined],
])('from "%s" to "%s" and "%s": %s', async (老密码, 新密码, 再次确认, outcome) => {
  await page.open()
  await page.fill({ 老密码, 新密码, 再次确认 })
  await page.tap('提交')
  expect(page.sent[0]?.[0] ?? page.toast()).toBe(outcome)
})

test('a forgotten password is reset by a code, and the user lands below the old form', async () => {
  await page.open()
  await page.tap('忘记密码')
  await page.fill({ 手机号: '10000006021', 新密码: 'new123', 再次确认: 'new123' })
  await page.tap('获取验证码')
  await page.fill({ 验证码: '602184' })
  await page.tap('提交')
  expect(page.sent).toEqual([
    ['send_code', 'mobile=10000006021'],
    [
      'reset_login_password',
      '{"userPhone":"10000006021","code":"602184","newLoginPassword":"new123"}',
    ],
  ])
  await page.settle(2500)
  expect(page.addresses()).toEqual(['/pages/index/index'])
})
