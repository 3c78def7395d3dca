/*
 * Proves that the caller holds the account's phone: one endpoint sends an SMS code, the other
 * redeems it. Both take the number from the account, not from the request, and must name the same
 * purpose for the code to match.
 */
import type { sendCode, verifyCode } from '@/service/user/bank-card'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { redeemSmsCode, sendSmsCode } from '../device/messages.ts'

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user/bank_card/send_sms_code'({
    world,
    account,
  }: Call): Answer<typeof sendCode> {
    sendSmsCode(world, account.userPhone, 'proveIdentity')
  },

  'POST /pym-user/api/auth/user/bank_card/verify_sms_code'(
    call: Call<{ code: string }>,
  ): Answer<typeof verifyCode> {
    const { world, account, fields } = call
    redeemSmsCode(world, account.userPhone, 'proveIdentity', fields.code)
  },
}
