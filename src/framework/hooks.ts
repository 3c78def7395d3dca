import type { HttpResponse } from '@/kit/http'
import type { RequestOptions } from './service'

/** The body of every gateway response. */
export interface ApiResult<Data = unknown> {
  code: number
  data: Data
  msg?: string
  timestamp?: number
}

/** What a failed call rejects with. */
export interface Failure {
  code?: number
  /** False when the back end has refused the request; missing when it wasn't reached. */
  success?: boolean
  msg?: string
  errMsg?: string
  data?: unknown
}

/** A failure that needs no toast, such as a cancelled login. */
export const quietFailure: Failure = Object.freeze({})

/** A successful response without the data that the caller needs. */
export const missingData: Failure = Object.freeze({ msg: '加载失败，请稍后重试' })

export interface HttpSuccess {
  data: ApiResult
  header: HttpResponse['header']
}

export type Request = Required<Omit<RequestOptions, 'data'>> & Pick<RequestOptions, 'data'>

export interface RequestHooks {
  beforeHttp(request: Request): Promise<void>
  resolveHttpSuccess(success: HttpSuccess, request: Request, startTime: number): Promise<unknown>
  catchHttpError(failure: Failure, request: Request): Promise<never>
}

/**
 * Filled in at install to avoid an import cycle: the hooks need the login, which sends requests.
 */
export const hooks = {} as RequestHooks
