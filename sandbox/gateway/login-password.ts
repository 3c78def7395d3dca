/*
 * Changes a password for a caller who knows the old one, or resets it with a code sent to the
 * phone. Both ways end in setPassword, which holds the rule for new passwords.
 */
import { accountOfPhone } from './accounts.ts'
import type { Account } from './accounts.ts'
import { Refusal } from './call.ts'
import type { Call, Endpoints } from './call.ts'
import { redeemCode, sendCode } from './messages.ts'

function setPassword(account: Account, password: string) {
  // One letter and 5 to 17 word characters make 6 to 18 in all: a12345 passes, 123456a does not.
  if (!/^[a-zA-Z]\w{5,17}$/.test(password)) throw new Refusal('密码是6-18位，且以字母开头')
  account.password = password
}

function ownerOf({ world }: Call<unknown>, phone: string): Account {
  const owner = accountOfPhone(world, phone)
  if (!owner) throw new Refusal('该手机号尚未注册')
  return owner
}

export const loginPassword: Endpoints = {
  'POST /pym-user/api/auth/user/update_login_password'(
    call: Call<{ oldLoginPassword: string; newLoginPassword: string }>,
  ): null {
    const { account, fields } = call
    if (account.password !== fields.oldLoginPassword) throw new Refusal('老密码错误')
    setPassword(account, fields.newLoginPassword)
    return null
  },

  'POST /pym-user/api/user/reset_login_password/send_code'(call: Call<{ mobile: string }>): null {
    // An unregistered phone is refused here, before a code is sent.
    const { userPhone } = ownerOf(call, call.fields.mobile)
    sendCode(call.world, userPhone, 'resetPassword')
    return null
  },

  'POST /pym-user/api/user/reset_login_password'(
    call: Call<{ userPhone: string; code: string; newLoginPassword: string }>,
  ): null {
    const { userPhone, code, newLoginPassword } = call.fields
    const owner = ownerOf(call, userPhone)
    // The result is ignored, so only a throw stops the reset; this has to stay ahead of
    // setPassword.
    redeemCode(call.world, userPhone, 'resetPassword', code)
    setPassword(owner, newLoginPassword)
    return null
  },
}
