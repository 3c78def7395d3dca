/*
 * Logs the user in by WeChat code, password or SMS code, and sends the codes for login and for
 * binding a phone. Those three logins pass their pending request to `saveLogin`, which stores the
 * user only if the run is still the newest and the answer has a token. In both other cases it
 * rejects, so code after an awaited login runs only with a stored user.
 */
import { common, config, service } from '@/framework'
import { quietFailure } from '@/framework/hooks'
import { newestRun } from '@/utils/newest-run'
import { updateUserInfo } from './user/app'
import type { UserInfo } from './user/app'

export type LoginAnswer = UserInfo

/** Saves the user. A response without a token is a failed login, so the login page stays open. */
async function saveLogin(request: Promise<LoginAnswer>): Promise<LoginAnswer> {
  // Must be taken before the `await`, so that the check after it can notice a login started
  // meanwhile. The three ways to log in share this one key, so a newer login of another kind
  // counts too.
  const isNewest = newestRun(saveLogin, 'login')
  const user = await request
  // The user may have left, and logged in again as somebody else.
  if (!isNewest()) throw quietFailure
  // Covers a null answer as well as a missing or empty token.
  if (!user?.token) {
    void common.$toast('登录失败，请重试')
    throw quietFailure
  }
  // Comes after both checks, so a late or failed login leaves the stored user alone.
  updateUserInfo(user)
  return user
}

export const requestWechatLogin = (code: string) =>
  service.postJson<LoginAnswer>({
    url: '/pym-user/api/login/wechat',
    data: { code, appid: config.wxAppId },
    loadingText: '登录中',
    isLogin: true,
  })

export const wxoAuthLogin = (code: string) => saveLogin(requestWechatLogin(code))

export const requestPasswordLogin = (data: { mobile: string; password: string }) =>
  service.postJson<LoginAnswer>({
    url: '/pym-user/api/login/password',
    data,
    isLogin: true,
  })

export const loginPwd = (data: { mobile: string; password: string }) =>
  saveLogin(requestPasswordLogin(data))

export const requestSmsLogin = (data: { mobile: string; code: string }) =>
  service.postJson<LoginAnswer>({ url: '/pym-user/api/login/mobile', data, isLogin: true })

export const telLogin = (data: { mobile: string; code: string }) => saveLogin(requestSmsLogin(data))

export const sendCode = (mobile: string) =>
  service.postForm<null>({ url: '/pym-user/api/login/send_sms_code', data: { mobile } })

/**
 * Hands back the raw answer: it doesn't go through `saveLogin`, so neither the token check nor
 * `updateUserInfo` happens here.
 */
export const appleLogin = (identityToken: string) =>
  service.postForm<LoginAnswer>({
    url: '/pym-user/api/login/apple/verify_user_identity_token',
    data: { identityToken },
  })

export const sendTelCode = (mobile: string) =>
  service.postForm<null>({
    url: '/pym-user/api/auth/user/bind/phone/send_code',
    data: { mobile },
  })

/**
 * The fields are `phone` and `smsCode` here, but `mobile` and `code` in `telLogin`.
 */
export const bindTel = (data: { phone: string; smsCode: string }) =>
  service.postJson<null>({ url: '/pym-user/api/auth/user/bind/phone', data })
