import { service } from '@/framework'
import type { Failure } from '@/framework/hooks'
import { explainUsedSecret } from '@/utils/explain-used-secret'
import { getUserInfo } from './profile'

export interface PhoneCheck {
  needBindPhone: boolean
  /** The user cannot postpone binding a phone. */
  needForceBindPhone: boolean
}

export const checkBindPhone = () =>
  service.get<PhoneCheck>({
    url: '/pym-user/api/auth/user/bind/phone/check',
    fallback: { needBindPhone: false, needForceBindPhone: false },
  })

/** Reports that the user has been asked to bind a phone. */
export const bindPhoneReset = () =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/bind/phone/pop_reset' })

export const sendCode = (data: { mobile: string }) =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/bind/phone/send_code', data })

export const sendTelCode = (mobile: string) => sendCode({ mobile })

/** Only the answer may have been lost: the user's record tells whether the number is bound. */
const checkBinding = (phone: string) => async (failure: Failure) => {
  const { userPhone } = await getUserInfo().catch(() => explainUsedSecret(failure))
  if (userPhone !== phone) throw failure
}

export const bindPhone = (data: { phone: string; smsCode: string }) =>
  service
    .postJson<null>({ url: '/pym-user/api/auth/user/bind/phone', data })
    .catch(checkBinding(data.phone))

export const bindTel = bindPhone

/** `code` comes from the messenger app and stands for the phone number registered there. */
export const getWeixinphone = (data: { appid: string; code: string }) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/bind/weixin_phone', data })

/** Texts a code to the bound phone: the first step of changing the number. */
export const sendOldCOde = () =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/rebind/phone/send_code' })

/** Resolves with a token that proves access to the old phone. */
export const getMobileToken = (code: string) =>
  service.postForm<string>({
    url: '/pym-user/api/auth/user/rebind/phone/token',
    data: { code },
    needsData: true,
  })

export const sendNewCode = (data: { mobile: string; token: string }) =>
  service.postForm<null>({
    url: '/pym-user/api/auth/user/rebind/phone/send_new_phone_code',
    data,
  })

export const binMobile = (data: { mobile: string; token: string; code: string }) =>
  service
    .postForm<null>({ url: '/pym-user/api/auth/user/rebind/phone/bind_new_phone', data })
    .catch(checkBinding(data.mobile))

/** The countries and their dialling codes, as picker options. */
export async function getAreacode(data?: object) {
  const areas = await service.get<{ code: string; zh: string }[]>({
    url: '/pym-user/api/auth/user/get_phone_area_code_list',
    data,
    fallback: [],
  })
  return areas.map(({ code, zh }) => ({ value: code, label: zh }))
}
