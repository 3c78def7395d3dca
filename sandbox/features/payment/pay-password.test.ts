/*
 * Checks the pay password and password-free payment through the endpoints, as a client would call
 * them. Each test has a client and a world of its own, but its steps build on each other, so their
 * order matters.
 */
import { expect, it } from 'vitest'
import { day } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'
import { messages } from '../device/messages.ts'

const account = '/pym-pay-account/api/auth/account'
const order = '/pym-pay-trade/api/auth/trade/order'

it('changes a pay password only with the old one or an SMS code', () => {
  const { send, logIn, world } = createClient()
  // The given fields come last and can replace the default new password. A call that succeeds has
  // no message, hence the undefined results below.
  const set = (way: string, fields: object) =>
    send(`POST ${account}/${way}`, { newPayPassword: '135790', ...fields }).msg
  logIn()
  expect(send(`GET ${account}/query/get/pay_password`).data).toBe(0)
  // No password is set yet and no old one is sent; two missing values must not count as a match.
  expect(set('reset_account_pay_password_by_password', {})).toBe('原始密码错误')
  expect(set('set_account_pay_password', {})).toBeUndefined()
  expect(send(`GET ${account}/query/get/pay_password`).data).toBe(1)

  expect(set('set_account_pay_password', {})).toBe('您已设置过支付密码')
  const byOld = { oldPayPassword: '135790', newPayPassword: '246800' }
  expect(set('reset_account_pay_password_by_password', byOld)).toBeUndefined()
  // The same request fails the second time, because 135790 has stopped being the old password.
  expect(set('reset_account_pay_password_by_password', byOld)).toBe('原始密码错误')

  // A code that was sent for a bank card must not reset the pay password.
  send('POST /pym-user/api/auth/user/bank_card/send_sms_code')
  const { code: otherCode } = messages(world)[0]!
  expect(set('reset_account_pay_password_by_code', { code: otherCode })).toBe('验证码错误')
  send(`POST ${account}/set_pay_password/sms`)
  const { code } = messages(world)[0]!
  expect(set('reset_account_pay_password_by_code', { code })).toBeUndefined()
})

it('pays without the password up to the limit, until the last day', () => {
  const { send, logIn, world } = createClient()
  const open = (pwd: string) =>
    send(`POST ${order}/set_free_pay`, { freePayDays: 7, freePayAmt: 100, pwd, closed: 0 }).code
  const stateFor = (totalAmt?: number) => {
    const { data } = send(`GET ${order}/free_pay_config_query`, { totalAmt })
    return (data as { state: number }).state
  }
  logIn('10000006022')
  // The wrong password must leave nothing stored, so the state is still 0, off.
  expect([open('000000'), stateFor()]).toEqual([988300, 0])
  // Without a total and at exactly 100 yuan the terms apply; one cent more gives 3, over the
  // limit.
  expect([open('602200'), stateFor(), stateFor(100), stateFor(100.01)]).toEqual([0, 1, 1, 3])
  // Goes a little past the seven days, since the terms still hold at the deadline itself.
  moveClock(world, 7 * day + 1000)
  expect(stateFor()).toBe(2)
})
