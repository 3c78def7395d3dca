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
import { table } from '../../world.ts'
import { accountOfPhone } from './accounts.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { redeemSmsCode, sendSmsCode } from '../device/messages.ts'

/** Who has proved the old phone, by the token that says so. */
const provers = table('phoneProvers', (): Record<string, number> => ({}))

function demandProof({ world, account, fields }: Call<{ token: string }>) {
  if (provers(world)[fields.token] !== account.uid) throw new Refusal('请先验证原手机号')
}

function sendBindingCode({ world, fields }: Call<{ mobile: string }>) {
  if (accountOfPhone(world, fields.mobile)) throw new Refusal('该手机号已绑定其他账号')
  sendSmsCode(world, fields.mobile, 'bindPhone')
}

function bind({ world, account }: Call<unknown>, phone: string, code: string) {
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
    const token = randomUUID()
    provers(world)[token] = account.uid
    return token
  },

  'POST /pym-user/api/auth/user/rebind/phone/send_new_phone_code'(
    call: Call<{ mobile: string; token: string }>,
  ): Answer<typeof sendNewCode> {
    demandProof(call)
    sendBindingCode(call)
  },

  'POST /pym-user/api/auth/user/rebind/phone/bind_new_phone'(
    call: Call<{ mobile: string; token: string; code: string }>,
  ): Answer<typeof binMobile> {
    demandProof(call)
    bind(call, call.fields.mobile, call.fields.code)
    delete provers(call.world)[call.fields.token]
  },
}
