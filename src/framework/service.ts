import { showLoading, showToast } from '@/kit/feedback'
import { request as httpRequest } from '@/kit/http'
import type { HttpResponse } from '@/kit/http'
import { config } from './config'
import { hooks, missingData } from './hooks'
import type { Failure, Request } from './hooks'
import { formBody, requestQuery } from './utils/common/query'

export interface RequestOptions {
  /** A gateway path or an absolute URL. */
  url: string
  data?: object
  method?: string
  contentType?: 'form' | 'json'
  isToastError?: boolean
  /** Resolve with the whole response body instead of its `data`. */
  returnAll?: boolean
  loadingText?: string
  /** Ask for an encrypted response. */
  needTransport?: boolean
  headers?: Record<string, string>
  timeout?: number
  /** A login request: it doesn't wait for a login and carries no token. */
  isLogin?: boolean
  /**
   * A guest can do without the answer: once they have cancelled a login, it doesn't ask for another.
   * It does ask those who have cancelled none, so a public page sends it only with `myUserId`.
   */
  isExtra?: boolean
  /** A third-party request, whose response is not an `ApiResult`. */
  thirdReq?: boolean
}

/** The back end may answer any request with success and `data: null`. */
interface CallOptions<Data> extends RequestOptions {
  /** The result in that case, such as an empty list. */
  fallback?: NoInfer<Data>
  /** Treats that case as a failure, for data that the caller cannot do without. */
  needsData?: boolean
}

const contentTypes = { form: 'application/x-www-form-urlencoded', json: 'application/json' }
const defaultTimeout = 10_000

const defaults = {
  method: 'post',
  contentType: 'form',
  isToastError: true,
  returnAll: false,
  loadingText: '',
  needTransport: false,
  timeout: defaultTimeout,
  isLogin: false,
  isExtra: false,
  thirdReq: false,
} as const

const isAbsolute = (url: string) => /^https?:\/\//.test(url)

/** An option passed as `undefined` takes its default, like one that is left out. */
const withoutUndefined = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined)) as Fields

async function send<Data>({ fallback, needsData, ...options }: CallOptions<Data>): Promise<Data> {
  const request: Request = {
    ...defaults,
    ...withoutUndefined(options),
    headers: withoutUndefined(options.headers ?? {}),
  }
  if (!isAbsolute(request.url)) request.url = config.baseUrl + request.url

  await hooks.beforeHttp(request)
  try {
    const data = (await exchange(request)) as Data
    if (data == null && needsData) throw missingData
    return data ?? fallback ?? data
  } catch (failure) {
    const { msg } = failure as Failure
    if (msg && request.isToastError) void showToast({ title: msg })
    throw failure
  }
}

async function exchange(request: Request): Promise<unknown> {
  const startTime = Date.now()
  const { status, text, header } = await transfer(request)
  if (status !== 200 && !text) return hooks.catchHttpError({ errMsg: 'request:fail' }, request)

  let body
  try {
    body = JSON.parse(text)
  } catch (error) {
    return hooks.catchHttpError({ errMsg: (error as Error).message }, request)
  }
  return status === 200
    ? hooks.resolveHttpSuccess({ data: body, header }, request, startTime)
    : hooks.catchHttpError(body, request)
}

async function transfer(request: Request): Promise<HttpResponse> {
  const { data, loadingText } = request
  const isGet = request.method.toUpperCase() === 'GET'
  const headers: Record<string, string> = {
    ...request.headers,
    'content-type': contentTypes[request.contentType],
  }
  if (request.needTransport) headers['x-response-encrypt'] = 'true'

  const loading = loadingText ? showLoading(loadingText) : undefined
  const response = await httpRequest({
    url: isGet ? request.url + requestQuery(data) : request.url,
    method: request.method.toUpperCase(),
    headers,
    body: isGet || !data ? undefined : writeBody(request.contentType, data),
    timeout: request.timeout || defaultTimeout,
  })
  loading?.hide()
  return response
}

const writeBody = (contentType: Request['contentType'], data: object) =>
  contentType === 'form' ? formBody(data) : JSON.stringify(data)

/** Every gateway request goes through this service. */
export const service = {
  send,
  get: <Data>(options: CallOptions<Data>) => send<Data>({ ...options, method: 'get' }),
  post: <Data>(options: CallOptions<Data>) => send<Data>({ ...options, method: 'post' }),
  postJson: <Data>(options: CallOptions<Data>) => send<Data>({ ...options, contentType: 'json' }),
  postForm: <Data>(options: CallOptions<Data>) =>
    send<Data>({ ...options, contentType: 'form', method: 'post' }),
  put: <Data>(options: CallOptions<Data>) => send<Data>({ ...options, method: 'put' }),
  delete: <Data>(options: CallOptions<Data>) => send<Data>({ ...options, method: 'delete' }),
}
