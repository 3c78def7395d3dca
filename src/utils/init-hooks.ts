import { config } from '@/framework/config'
import { quietFailure } from '@/framework/hooks'
import type { ApiResult, Failure, Request, RequestHooks } from '@/framework/hooks'
import { getHeaders } from '@/framework/headers'
import { relaunch } from '@/kit/pages/stack'
import { afterPaint } from '@/kit/timers'
import { checkLogin, loginForRequest, reLogin } from '@/service/user/app'
import type { UserInfo } from '@/service/user/app'
import { handerDecrype } from './crypto'
import { maskSecrets } from './secrets'
import { $updateServerTime } from './server-time'

const RESULT_CODE = {
  OK: 0,
  TOO_FREQUENT: 250,
  BACK_TO_HOME: 400000,
  LOGIN_EXPIRED: 500101,
  GATEWAY_BUSY: 500304,
} as const

const messages: Record<number, string> = {
  [RESULT_CODE.TOO_FREQUENT]: '操作太频繁',
  [RESULT_CODE.GATEWAY_BUSY]: '网络不太顺畅，我正在努力连接！',
}

/** The back end has handled the request and said no, as opposed to not having been reached. */
export const isRefusal = ({ code }: Failure) => typeof code === 'number' && !(code in messages)

/** No answer has come: what was asked for may have been done all the same. */
export const isLost = (failure: Failure) =>
  failure !== quietFailure && failure.code !== RESULT_CODE.TOO_FREQUENT && !isRefusal(failure)

const ticketHeader = 'X-CLIENT-TICKET'

function userOf({ isLogin, url, isExtra }: Request): Promise<Partial<UserInfo>> {
  if (isLogin) return Promise.resolve({})
  return url.includes('/api/auth') ? loginForRequest(isExtra) : checkLogin()
}

export const requestHooks: RequestHooks = {
  async beforeHttp(request) {
    if (request.thirdReq) return // third parties must not receive the user's token
    const { token = '' } = await userOf(request)
    request.headers = {
      ...getHeaders(),
      ...request.headers,
      source: 'APP',
      appid: '',
      [ticketHeader]: token,
    }
  },

  async resolveHttpSuccess(success, request, startTime) {
    const result: ApiResult = success.data
    result.data = await handerDecrype(success).catch(() => result.data)
    logResponse(console.info, request, result)
    if (result.timestamp) $updateServerTime(result.timestamp - (Date.now() - startTime))

    switch (result.code) {
      case RESULT_CODE.OK:
        return request.returnAll ? result : result.data
      case RESULT_CODE.LOGIN_EXPIRED:
        await renewLogin(request)
        throw quietFailure
      case RESULT_CODE.BACK_TO_HOME:
        void relaunch('/pages/index/index')
        throw quietFailure
    }
    const msg = messages[result.code]
    if (request.thirdReq && !msg) return result
    throw msg ? { ...result, msg } : result
  },

  async catchHttpError(failure, request) {
    logResponse(console.error, request, failure)
    throw { ...failure, msg: messageOf(failure) }
  },
}

/** Ignores an expiry that concerns an older token: the user has logged in again since. */
async function renewLogin(request: Request) {
  const { token = '' } = await checkLogin()
  if (request.headers[ticketHeader] === token) await reLogin()
}

function messageOf(failure: GatewayError): string | undefined {
  if (failure.data && typeof failure.data === 'object') {
    const { error, msg } = failure.data as GatewayError
    return error || msg
  }
  if (failure.errMsg?.includes('request:fail')) return '当前网络不给力 >_<'
  return failure.errMsg || failure.msg || failure.error || failure.message
}

interface GatewayError extends Failure {
  error?: string
  message?: string
}

function logResponse(write: typeof console.info, { url, data }: Request, answer: unknown) {
  if (config.env === 'prod') return // responses contain user data
  const isToken = /token/i.test(url)
  // Masking and printing take longer than handling most answers, so they wait for the paint.
  void afterPaint().then(() =>
    write(`request => ${url}`, maskSecrets(data), maskSecrets(answer, isToken ? 'token' : '')),
  )
}
