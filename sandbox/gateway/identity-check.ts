/*
 * Sends a code to the account's phone and redeems it there. The phone is taken from the login and
 * not from the fields, so a caller can't choose another.
 */
import type { Call, Endpoints } from './call.ts'
import { redeemCode, sendCode } from './messages.ts'

export const identityCheck: Endpoints = {
  'POST /pym-user/api/auth/user/bank_card/send_sms_code'({ world, account }: Call): null {
    sendCode(world, account.userPhone, 'proveIdentity')
    return null
  },

  'POST /pym-user/api/auth/user/bank_card/verify_sms_code'(call: Call<{ code: string }>): null {
    const { world, account, fields } = call
    redeemCode(world, account.userPhone, 'proveIdentity', fields.code)
    return null
  },
}
