/*
 * Tests the account requests of the sandbox gateway through a client: a new phone number, a
 * password reset and a discount code. Each test has its own client, and codes are read directly
 * from the messages of its world.
 */
import { expect, it } from 'vitest'
import { createClient } from '../../gateway/test-client.ts'
import { messages } from '../device/messages.ts'

it('changes the phone number only after the old one is verified', () => {
  const { send, logIn, world } = createClient()
  const rebind = 'POST /pym-user/api/auth/user/rebind/phone'
  const mobile = '10000007000'
  logIn()
  expect(send(`${rebind}/send_new_phone_code`, { mobile, token: '' }).msg).toBe('请先验证原手机号')

  send(`${rebind}/send_code`)
  // The newest message comes first, so index 0 is the code for the old number here and the one for
  // the new number below.
  const { data: token } = send(`${rebind}/token`, { code: messages(world)[0]!.code })
  // This number belongs to sample account 6022, so it is refused despite the token.
  const taken = send(`${rebind}/send_new_phone_code`, { mobile: '10000006022', token })
  expect(taken.msg).toBe('该手机号已绑定其他账号')
  send(`${rebind}/send_new_phone_code`, { mobile, token })
  const binding = { mobile, token, code: messages(world)[0]!.code }
  expect(send(`${rebind}/bind_new_phone`, binding).code).toBe(0)
  expect(send('POST /pym-user/api/auth/user/userinfo').data).toMatchObject({ userPhone: mobile })
})

it('logs in with the new password only, after a reset', () => {
  const { send, world } = createClient()
  const mobile = '10000006021'
  const logIn = (password: string) =>
    send('POST /pym-user/api/login/password', { mobile, password }).code
  const reset = 'POST /pym-user/api/user/reset_login_password'
  // No sample account has this number.
  expect(send(`${reset}/send_code`, { mobile: '10000007000' }).msg).toBe('该手机号尚未注册')

  send(`${reset}/send_code`, { mobile })
  const { code } = messages(world)[0]!
  expect(send(reset, { userPhone: mobile, code, newLoginPassword: 'fresh123' }).code).toBe(0)
  expect([logIn('qov123456'), logIn('fresh123')]).toEqual([500, 0])
})

it('changes a discount code once', () => {
  const { send, logIn } = createClient()
  const choose = (promotionCode: string) =>
    send('POST /pym-user/api/auth/user/promotion_code/modify', { promotionCode }).msg
  logIn()
  // 6022 is no shopkeeper, and that refusal doesn't use up the change. Of the three valid calls,
  // just the last is refused.
  expect([choose('6022'), choose('6023'), choose('6023'), choose('6023')]).toEqual([
    '优惠码不可用',
    undefined,
    undefined,
    '优惠码仅支持修改一次',
  ])
})
