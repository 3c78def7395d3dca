/*
 * Sends the requests that set or change the pay password and the login password. A pay password is
 * replaced by proving either the old one or a code from setPassCode; a forgotten login password
 * takes the code from resetPwdCode. No function here checks its input or emits the bus event.
 */
import { service } from '@/framework'

/**
 * Merges the event into the bus's own interface, which affects types alone and adds nothing at run
 * time.
 */
declare module '@/kit/bus' {
  interface BusEvents {
    /** The user has set a first pay password. */
    updatePassword: []
  }
}

/** 0 when the user has no pay password. */
export const getPassword = () =>
  service.get<number>({
    url: '/pym-pay-account/api/auth/account/query/get/pay_password',
    needsData: true,
  })

export const firstSetpwd = (data: { newPayPassword: string }) =>
  service.postJson<null>({
    url: '/pym-pay-account/api/auth/account/set_account_pay_password',
    data,
  })

export const oldPassword = (data: { newPayPassword: string; oldPayPassword: string }) =>
  service.postJson<null>({
    url: '/pym-pay-account/api/auth/account/reset_account_pay_password_by_password',
    data,
  })

/** Texts a code to the bound phone. */
export const setPassCode = () =>
  service.postJson<null>({ url: '/pym-pay-account/api/auth/account/set_pay_password/sms' })

export const codeSetPassword = (data: { newPayPassword: string; code: string }) =>
  service.postJson<null>({
    url: '/pym-pay-account/api/auth/account/reset_account_pay_password_by_code',
    data,
  })

export const updateLoginPwd = (data: { oldLoginPassword: string; newLoginPassword: string }) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/update_login_password', data })

export const resetPwdCode = (mobile: string) =>
  service.postForm<null>({
    url: '/pym-user/api/user/reset_login_password/send_code',
    data: { mobile },
  })

/**
 * The phone number goes along with the code, and the path, like that of resetPwdCode, has no auth
 * segment.
 */
export const resetPwd = (data: { userPhone: string; code: string; newLoginPassword: string }) =>
  service.postJson<null>({ url: '/pym-user/api/user/reset_login_password', data })

/**
 * The fields are passed on as they are, and the loose type means the compiler won't catch a
 * misspelt one.
 */
export const fristSetPassword = (data: object) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/binding_login_password', data })
