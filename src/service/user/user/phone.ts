import { service } from '@/framework'

export interface PhoneCheck {
  needBindPhone: boolean
  /** The user may not put it off. */
  needForceBindPhone: boolean
}

export const checkBindPhone = () =>
  service.get<PhoneCheck>({ url: '/pym-user/api/auth/user/bind/phone/check' })

/** Tells that the user has been asked to bind a phone. */
export const bindPhoneReset = () =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/bind/phone/pop_reset' })

export const sendCode = (data: { mobile: string }) =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/bind/phone/send_code', data })

export const sendTelCode = (mobile: string) => sendCode({ mobile })

export const bindPhone = (data: { phone: string; smsCode: string }) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/bind/phone', data })

export const bindTel = bindPhone

/** The code is one that the messenger gives for the phone number that it knows. */
export const getWeixinphone = (data: { appid: string; code: string }) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/bind/weixin_phone', data })

/** Texts a code to the bound phone: the first step to another one. */
export const sendOldCOde = () =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/rebind/phone/send_code' })

/** The token stands for the proof that the old phone is at hand. */
export const getMobileToken = (code: string) =>
  service.postForm<string>({ url: '/pym-user/api/auth/user/rebind/phone/token', data: { code } })

export const sendNewCode = (data: { mobile: string; token: string }) =>
  service.postForm<null>({
    url: '/pym-user/api/auth/user/rebind/phone/send_new_phone_code',
    data,
  })

export const binMobile = (data: { mobile: string; token: string; code: string }) =>
  service.postForm<null>({ url: '/pym-user/api/auth/user/rebind/phone/bind_new_phone', data })

/** The countries and their codes, as a picker takes them. */
export async function getAreacode(data?: object) {
  const areas = await service.get<{ code: string; zh: string }[]>({
    url: '/pym-user/api/auth/user/get_phone_area_code_list',
    data,
  })
  return areas.map(({ code, zh }) => ({ value: code, label: zh }))
}
