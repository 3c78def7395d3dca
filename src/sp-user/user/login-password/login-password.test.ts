import { expect, test } from 'vitest'
import { addresses, fill, logIn, openPage, sentBodies, settle, tap, toast } from '@tests/support'
import LoginPassword from '../login-password.vue'

const home = '/pages/index/index'

async function open(query = '') {
  logIn()
  await openPage({ render: () => null }, home)
  await openPage(LoginPassword, `/sp-user/user/login-password${query}`)
}

const [invalid, unequal] = ['密码是6-18位，且以字母开头', '2次输入密码不一致，请确认']
const longest = 'a1234567890_bcdefg'

test.each([
  ['old123', 'new123', 'new123', 'update_login_password'],
  ['old123', longest, longest, 'update_login_password'],
  ['123456', 'new123', 'new123', invalid],
  ['old123', 'new12', 'new12', invalid],
  ['old123', 'new123', 'new124', unequal],
  ['', 'new123', 'new123', undefined],
])('from "%s" to "%s" and "%s": %s', async (老密码, 新密码, 再次确认, outcome) => {
  await open()
  await fill({ 老密码, 新密码, 再次确认 })
  await tap('提交')
  expect(sentBodies(/password/)[0]?.[0] ?? toast()).toBe(outcome)
})

test('a forgotten password is reset by a code, and both password pages close', async () => {
  await open()
  await tap('忘记密码')
  await fill({ 手机号: '10000006021', 新密码: 'new123', 再次确认: 'new123' })
  await tap('获取验证码')
  await fill({ 验证码: '602184' })
  await tap('提交')
  expect(sentBodies(/password/)).toEqual([
    ['send_code', 'mobile=10000006021'],
    [
      'reset_login_password',
      '{"userPhone":"10000006021","code":"602184","newLoginPassword":"new123"}',
    ],
  ])
  await settle(2500)
  expect(addresses()).toEqual([home])
})
