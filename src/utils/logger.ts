import type { App } from 'vue'
import { config } from '@/framework/config'
import { quietFailure } from '@/framework/hooks'
import { $getSceneParams } from '@/framework/utils/common'
import { request } from '@/kit/http'
import { afterContent } from '@/kit/idle'
import type { Page } from '@/kit/pages/page'
import { topPage } from '@/kit/pages/stack'
import { sleep } from '@/kit/timers'
import { checkLogin } from '@/service/user/app'
import { getClientID, newUUID } from './client'
import { debugLog, logFailure } from './debug-log'
import { md5 } from './md5'
import { maskSecrets, withoutSecrets } from './secrets'

declare module 'vue' {
  interface ComponentCustomProperties {
    $logger: typeof logger
  }
}

type RecordType = 'page' | 'event' | 'jsError'

export interface LogEvent {
  event: string
  [detail: string]: unknown
}

const { VITE_LOG_URL, VITE_LOG_SECRET } = import.meta.env

const deviceId = getClientID()
const sessionId = newUUID()
const appId = config.isIos ? 'userIosApp' : 'userAndroidApp'

let sequence = 1

/** Records are fire-and-forget: never awaited and never retried. */
export const logger = {
  deviceId,
  sessionId,
  appId,
  logPage: (page?: string, data?: string) => void send('page', data, page),
  logEvent: (event?: LogEvent) => void send('event', event),
  logJsError: (description: string) => void send('jsError', description),
}

async function send(type: RecordType, data: string | LogEvent = '', page?: string) {
  const number = ++sequence
  const top = topPage() // read before the logged action opens another page
  try {
    const text = typeof data === 'string' ? data : JSON.stringify(data)
    const { uid, userBuriedData } = await checkLogin()
    const record = {
      uid,
      deviceId,
      sessionId,
      page: withoutSecrets(page || top?.fullPath || 'pages/index/index'),
      appId,
      data: type === 'page' ? text || sharerOf(top, uid) : text,
      userExtra: userBuriedData ? JSON.stringify(userBuriedData) : '',
      extend: '',
      sequence: number,
      type,
    }
    debugLog('log', record)
    await sleep(0) // the screen that a tap opens is rendered first
    if (type === 'page') await afterContent()
    await post(type, JSON.stringify(record))
  } catch (error) {
    console.error('log: no record was sent', error)
  }
}

/** The id of the user who shared the page, unless that is the current user. */
function sharerOf(page: Page | undefined, uid: number | undefined): string {
  if (!page) return ''
  const { uid: sharer } = page.query.scene ? $getSceneParams(page.query) : page.query
  return sharer && Number(sharer) !== Number(uid) ? sharer : ''
}

function post(type: RecordType, body: string) {
  const time = String(Date.now())
  return request({
    url: VITE_LOG_URL + type,
    method: 'POST',
    headers: {
      'X-LOG-CHANNEL': 'qov',
      'X-CLIENT-TIME': time,
      'X-CLIENT-SIGN': md5(time + VITE_LOG_SECRET),
      'content-type': 'application/json',
    },
    body,
  })
}

export function installLogger(app: App) {
  app.config.globalProperties.$logger = logger
  app.config.errorHandler = (error, _component, info) => logUncaught(error, info)
  addEventListener('error', onScriptError)
  addEventListener('unhandledrejection', onUnhandledRejection)
}

/** Events without an `error` are browser notices, such as that of a ResizeObserver loop. */
function onScriptError({ error }: ErrorEvent) {
  if (error) logUncaught(error, 'uncaught error')
}

function onUnhandledRejection(event: PromiseRejectionEvent) {
  // A failed request rejects with the response, which the browser would print in full.
  if (!(event.reason instanceof Error)) event.preventDefault()
  logUncaught(event.reason, 'unhandled rejection')
}

function logUncaught(error: unknown, info: string) {
  if (error === quietFailure || error === '') return // a cancelled login or dialog is no error
  logFailure('errorHandler-----------------', error, info)
  logger.logJsError(JSON.stringify({ info, err: maskSecrets(error), errStr: String(error) }))
}
