import type { HttpRequest } from '@/kit/http'
import { installFakeXhr } from './fake-xhr'
import { toResponse } from './responses'
import { deferred, settle } from './time'

export interface SentRequest extends HttpRequest {
  /** The address without its query. */
  path: string
  /** The JSON body, or the fields of the form or query as texts. */
  data: Record<string, unknown>
}

/** The end of a path, with or without a method: `/goods_num`, `PUT /address`. `''` matches all. */
type Route = string | RegExp

/** The result's `data` or a `refusal`; also a promise of one, or a function that returns one. */
type Answer = ((request: SentRequest) => unknown) | object | string | number | boolean | null

let rules: { route: Route; value?: Answer }[] = []
let onceRules: typeof rules = []
let requests: SentRequest[] = []
let logs: SentRequest[] = []

export function resetBackend() {
  rules = []
  onceRules = []
  requests = []
  logs = []
}

/** Sets the answer of one route, or of several. Of two that match a request, the later one wins. */
export function answer(route: Route, value: Answer | undefined): void
export function answer(table: Record<string, Answer | undefined>): void
export function answer(target: Route | Record<string, Answer | undefined>, value?: Answer) {
  if (typeof target === 'string' || target instanceof RegExp) rules.push({ route: target, value })
  else for (const [route, value] of Object.entries(target)) rules.push({ route, value })
}

/** Answers the next requests of a route with one value each; after them `answer` holds again. */
export function answerOnce(route: Route, ...values: (Answer | undefined)[]) {
  onceRules.push(...values.map((value) => ({ route, value })))
}

/** Leaves the route's next request pending until the returned function is called with its answer. */
export function holdAnswer(route: Route) {
  const { promise, resolve } = deferred<unknown>()
  answerOnce(route, promise)
  return (value?: unknown) => {
    resolve(value)
    return settle()
  }
}

/** The requests so far, oldest first, without those to the log service. */
export const sent = (route: Route = '') => requests.filter((request) => matches(request, route))

export const sentData = (route?: Route) => sent(route).map(({ data }) => data)

/** Each request as the last segment of its path and its raw body, for checking a whole flow. */
export const sentBodies = (route?: Route) =>
  sent(route).map(({ path, body }) => [path.split('/').at(-1), body])

/** The requests to the log service. */
export const logRecords = (type: '' | 'page' | 'event' | 'jsError' = '') =>
  logs.filter(({ path }) => path.endsWith(type))

/** What was passed to `$logger.logEvent`. */
export const loggedEvents = () =>
  logRecords('event').map(({ data }) => JSON.parse(String(data.data) || 'null'))

function matches({ method, path }: SentRequest, route: Route) {
  if (route instanceof RegExp) return route.test(path)
  const [end = '', wantedMethod = method] = route.split(' ').reverse()
  return method === wantedMethod && path.endsWith(end)
}

function readData({ url, body, headers }: HttpRequest) {
  if (body && headers?.['content-type']?.includes('json')) return JSON.parse(body)
  return Object.fromEntries(new URLSearchParams(body ?? url.replace(/^[^?]*/, '')))
}

function findAnswer(request: SentRequest) {
  const once = onceRules.findIndex(({ route }) => matches(request, route))
  if (once >= 0) return onceRules.splice(once, 1)[0]!.value
  return rules.findLast(({ route }) => matches(request, route))?.value
}

installFakeXhr(async (options) => {
  const request = { ...options, path: options.url.split('?')[0]!, data: readData(options) }
  if (request.path.startsWith(import.meta.env.VITE_LOG_URL)) {
    logs.push(request)
    return toResponse(null)
  }
  requests.push(request)
  const value = findAnswer(request)
  return toResponse(await (typeof value === 'function' ? value(request) : value))
})
