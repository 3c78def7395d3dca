/*
 * Binds a phone to an account, or replaces the one it has. Binding takes one code, sent to the new
 * phone. Replacing takes two: a code for the old phone earns a token, and that token is demanded
 * both for sending a code to the new phone and for the final change.
 */
import { randomUUID } from 'node:crypto'
import type { PhoneCheck } from '@/service/user/user'
import { table } from '../world.ts'
import { accountOfPhone } from './accounts.ts'
import { Refusal } from './call.ts'
import type { Call, Endpoints } from './call.ts'
import { redeemCode, sendCode } from './messages.ts'

/** Who has proved the old phone, by the token that says so. */
const provers = table('phoneProvers', (): Record<string, number> => ({}))

/**
 * The token must belong to the caller: an unknown one yields undefined, and one of another user a
 * different uid, so both are refused.
 */
function demandProof({ world, account, fields }: Call<{ token: string }>) {
  if (provers(world)[fields.token] !== account.uid) throw new Refusal('请先验证原手机号')
}

/**
 * Looks for an owner first, so that no code goes to a phone that is already taken.
 */
function sendNewCode({ world, fields }: Call<{ mobile: string }>) {
  if (accountOfPhone(world, fields.mobile)) throw new Refusal('该手机号已绑定其他账号')
  sendCode(world, fields.mobile, 'bindPhone')
}

/**
 * The phone changes only after redeemCode has returned; if that throws, the old one stays.
 */
function bind({ world, account }: Call<unknown>, phone: string, code: string) {
  redeemCode(world, phone, 'bindPhone', code)
  account.userPhone = phone
}

export const phoneBinding: Endpoints = {
  'GET /pym-user/api/auth/user/bind/phone/check': ({ account }: Call): PhoneCheck => ({
    needBindPhone: !account.userPhone,
    needForceBindPhone: false,
  }),

  'POST /pym-user/api/auth/user/bind/phone/pop_reset': (): null => null,

  'POST /pym-user/api/auth/user/bind/phone/send_code'(call: Call<{ mobile: string }>): null {
    sendNewCode(call)
    return null
  },

  'POST /pym-user/api/auth/user/bind/phone'(call: Call<{ phone: string; smsCode: string }>): null {
    bind(call, call.fields.phone, call.fields.smsCode)
    return null
  },

  'POST /pym-user/api/auth/user/rebind/phone/send_code'({ world, account }: Call): null {
    sendCode(world, account.userPhone, 'changePhone')
    return null
  },

  'POST /pym-user/api/auth/user/rebind/phone/token'(call: Call<{ code: string }>): string {
    const { world, account, fields } = call
    redeemCode(world, account.userPhone, 'changePhone', fields.code)
    const token = randomUUID()
    // Stored by token with the uid as value, which is what demandProof compares.
    provers(world)[token] = account.uid
    return token
  },

  'POST /pym-user/api/auth/user/rebind/phone/send_new_phone_code'(
    call: Call<{ mobile: string; token: string }>,
  ): null {
    demandProof(call)
    sendNewCode(call)
    return null
  },

  'POST /pym-user/api/auth/user/rebind/phone/bind_new_phone'(
    call: Call<{ mobile: string; token: string; code: string }>,
  ): null {
    demandProof(call)
    bind(call, call.fields.mobile, call.fields.code)
    // Deleted after bind and not before, so the proof outlives a failed attempt and the user can
    // try another code.
    delete provers(call.world)[call.fields.token]
    return null
  },
}
