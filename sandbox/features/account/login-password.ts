/*
 * Changes a login password in two ways: with the old password when logged in, or with an SMS code
 * sent to a registered number. Both end in setPassword, which alone checks the format and writes
 * the value. A reset needs its two calls in order, send_code first.
 */
import type { resetPwd, resetPwdCode, updateLoginPwd } from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { redeemSmsCode, sendSmsCode } from '../device/messages.ts'
import { accountOfPhone } from './accounts.ts'
import type { Account } from './accounts.ts'

function setPassword(account: Account, password: string) {
  // One letter plus 5 to 17 letters, digits or underscores makes the 6 to 18 characters in total.
  if (!/^[a-zA-Z]\w{5,17}$/.test(password)) throw new Refusal('密码是6-18位，且以字母开头')
  account.password = password
}

function ownerOf({ world }: Call<unknown>, phone: string): Account {
  const owner = accountOfPhone(world, phone)
  if (!owner) throw new Refusal('该手机号尚未注册')
  return owner
}

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/update_login_password'(
    call: Call<{ oldLoginPassword: string; newLoginPassword: string }>,
  ): Answer<typeof updateLoginPwd> {
    const { account, fields } = call
    if (account.password !== fields.oldLoginPassword) throw new Refusal('老密码错误')
    setPassword(account, fields.newLoginPassword)
  },

  'POST /pym-user/api/user/reset_login_password/send_code'(
    call: Call<{ mobile: string }>,
  ): Answer<typeof resetPwdCode> {
    // Looking up the owner first means that no SMS goes to an unregistered number.
    const { userPhone } = ownerOf(call, call.fields.mobile)
    sendSmsCode(call.world, userPhone, 'resetPassword')
  },

  'POST /pym-user/api/user/reset_login_password'(
    call: Call<{ userPhone: string; code: string; newLoginPassword: string }>,
  ): Answer<typeof resetPwd> {
    const { userPhone, code, newLoginPassword } = call.fields
    const owner = ownerOf(call, userPhone)
    // A wrong code throws here, before the password is touched.
    redeemSmsCode(call.world, userPhone, 'resetPassword', code)
    setPassword(owner, newLoginPassword)
  },
}
