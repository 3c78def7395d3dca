/*
 * Binds a phone number to an account, as its first or in place of an old one. A change takes four
 * calls in order: send a code to the old number, trade it for a token, use the token to have a
 * code sent to the new number, then bind with token and code. Both ways share sendBindingCode and
 * bind; verifiedUsers links the steps of a change.
 */
import { randomUUID } from 'node:crypto'
import type {
  bindPhone,
  bindPhoneReset,
  binMobile,
  checkBindPhone,
  getMobileToken,
  sendCode,
  sendNewCode,
  sendOldCOde,
} from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import { redeemSmsCode, sendSmsCode } from '../device/messages.ts'
import { accountOfPhone } from './accounts.ts'

/** The uids that have verified their old phone number, by verification token. */
const verifiedUsers = table('phoneVerifications', (): Record<string, number> => ({}))

/**
 * The token must have been issued to this very account. An unknown token yields undefined, which
 * equals no uid, and so is refused as well.
 */
function requireVerification({ world, account, fields }: Call<{ token: string }>) {
  if (verifiedUsers(world)[fields.token] !== account.uid) throw new Refusal('请先验证原手机号')
}

function sendBindingCode({ world, fields }: Call<{ mobile: string }>) {
  // Refuses a number that any account holds, the caller's own included, before an SMS is sent.
  if (accountOfPhone(world, fields.mobile)) throw new Refusal('该手机号已绑定其他账号')
  sendSmsCode(world, fields.mobile, 'bindPhone')
}

function bind({ world, account }: Call<unknown>, phone: string, code: string) {
  // Redeeming shows that the user can read messages at the new number. A wrong code throws, and
  // userPhone stays as it was.
  redeemSmsCode(world, phone, 'bindPhone', code)
  account.userPhone = phone
}

export const endpoints: Endpoints = {
  'GET /pym-user/api/auth/user/bind/phone/check': ({
    account,
  }: Call): Answer<typeof checkBindPhone> => ({
    needBindPhone: !account.userPhone,
    needForceBindPhone: false,
  }),

  'POST /pym-user/api/auth/user/bind/phone/pop_reset': (): Answer<typeof bindPhoneReset> => null,

  'POST /pym-user/api/auth/user/bind/phone/send_code'(
    call: Call<{ mobile: string }>,
  ): Answer<typeof sendCode> {
    sendBindingCode(call)
  },

  'POST /pym-user/api/auth/user/bind/phone'(
    call: Call<{ phone: string; smsCode: string }>,
  ): Answer<typeof bindPhone> {
    bind(call, call.fields.phone, call.fields.smsCode)
  },

  'POST /pym-user/api/auth/user/rebind/phone/send_code'({
    world,
    account,
  }: Call): Answer<typeof sendOldCOde> {
    sendSmsCode(world, account.userPhone, 'changePhone')
  },

  'POST /pym-user/api/auth/user/rebind/phone/token'(
    call: Call<{ code: string }>,
  ): Answer<typeof getMobileToken> {
    const { world, account, fields } = call
    redeemSmsCode(world, account.userPhone, 'changePhone', fields.code)
    // The SMS code is spent by now, so the token carries the proof on to the next two calls.
    const token = randomUUID()
    verifiedUsers(world)[token] = account.uid
    return token
  },

  'POST /pym-user/api/auth/user/rebind/phone/send_new_phone_code'(
    call: Call<{ mobile: string; token: string }>,
  ): Answer<typeof sendNewCode> {
    requireVerification(call)
    sendBindingCode(call)
  },

  'POST /pym-user/api/auth/user/rebind/phone/bind_new_phone'(
    call: Call<{ mobile: string; token: string; code: string }>,
  ): Answer<typeof binMobile> {
    requireVerification(call)
    bind(call, call.fields.mobile, call.fields.code)
    // Deleted only after bind succeeds: a mistyped code throws above, and the user can retry with
    // the same token. Once the number has changed, the token is of no more use.
    delete verifiedUsers(call.world)[call.fields.token]
  },
}
