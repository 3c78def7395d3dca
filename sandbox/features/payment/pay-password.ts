/*
 * Keeps an account's pay password and checks it for payments and for the password-free terms. It
 * can be set freely once; later changes need the old password or an SMS code. Every change ends in
 * setPassword, which holds the format rule, after the endpoint has made its own check.
 */
import type {
  codeSetPassword,
  firstSetpwd,
  getPassword,
  oldPassword,
  setPassCode,
} from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import type { Account } from '../account/accounts.ts'
import { redeemSmsCode, sendSmsCode } from '../device/messages.ts'

export function requirePayPassword(account: Account, password?: string) {
  // An account without a password is refused as well; otherwise a missing password would equal the
  // missing stored one.
  if (!account.payPassword || account.payPassword !== password) {
    throw new Refusal('支付密码错误', 988300)
  }
}

function setPassword(account: Account, password: string) {
  // Throws before the assignment, so a malformed password leaves the old one in force.
  if (!/^\d{6}$/.test(password)) throw new Refusal('请输入6位数字密码')
  account.payPassword = password
}

export const endpoints: Endpoints = {
  'GET /pym-pay-account/api/auth/account/query/get/pay_password': ({
    account,
  }: Call): Answer<typeof getPassword> => (account.payPassword ? 1 : 0),

  'POST /pym-pay-account/api/auth/account/set_account_pay_password'(
    call: Call<{ newPayPassword: string }>,
  ): Answer<typeof firstSetpwd> {
    const { account, fields } = call
    // Nothing proves who is asking here, so this way closes once a password exists; otherwise it
    // would get round the old password and the code.
    if (account.payPassword) throw new Refusal('您已设置过支付密码')
    setPassword(account, fields.newPayPassword)
  },

  'POST /pym-pay-account/api/auth/account/reset_account_pay_password_by_password'(
    call: Call<{ newPayPassword: string; oldPayPassword: string }>,
  ): Answer<typeof oldPassword> {
    const { account, fields } = call
    if (!account.payPassword || account.payPassword !== fields.oldPayPassword) {
      throw new Refusal('原始密码错误')
    }
    setPassword(account, fields.newPayPassword)
  },

  'POST /pym-pay-account/api/auth/account/set_pay_password/sms'({
    world,
    account,
  }: Call): Answer<typeof setPassCode> {
    // The purpose has to be the same as in the reset below, or the code won't be accepted there.
    sendSmsCode(world, account.userPhone, 'resetPayPassword')
  },

  'POST /pym-pay-account/api/auth/account/reset_account_pay_password_by_code'(
    call: Call<{ newPayPassword: string; code: string }>,
  ): Answer<typeof codeSetPassword> {
    const { world, account, fields } = call
    // Comes before the change, because a wrong code must stop the call while the old password
    // still stands.
    redeemSmsCode(world, account.userPhone, 'resetPayPassword', fields.code)
    setPassword(account, fields.newPayPassword)
  },
}
