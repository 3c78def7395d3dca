import type { App } from 'vue'
import { globalData } from '@/framework/app'
import { config } from '@/framework/config'
import { store } from '@/framework/store'
import { launchMiniProgram } from '@/kit/messenger'
import { checkLoginSync } from '@/service/user/app'

const helpers = { $addUidChannel, $openMiniProgram }

type Helpers = typeof helpers

declare module 'vue' {
  interface ComponentCustomProperties extends Helpers {}
}

export function installCommon(app: App) {
  Object.assign(app.config.globalProperties, helpers)
}

/** The config with the web base URLs from the back end, once they have arrived. */
export const currentConfig = () => globalData.config ?? config

/** Adds the sharing user's id and the shop channel to a link. */
export function $addUidChannel(link: string): string {
  const uid = checkLoginSync()?.uid
  const channel = Number(store.user.qovChannel.id) === 0 ? '' : store.user.qovChannel.id
  if (!link || !(uid || channel)) return link

  const [base, query = ''] = link.split('?')
  const fields = new Map<string, string>()
  for (const field of query.split('&').filter(Boolean)) {
    const [name = '', value = ''] = field.split('=')
    fields.set(name, value)
  }
  if (uid) fields.set('uid', String(uid))
  if (channel) fields.set('qovch', channel)
  return `${base}?${Array.from(fields, (field) => field.join('=')).join('&')}`
}

interface MiniProgramRequest {
  originId?: string
  miniPath?: string
  type?: number
}

/** A test build opens the trial version of the mini program. */
export const miniProgramType = config.env === 'test' ? 2 : 0

/** Opens the app's own mini program when no other is named. */
export function $openMiniProgram({ originId, miniPath, type }: MiniProgramRequest = {}) {
  void launchMiniProgram({
    id: originId || config.wxMiniOriginId,
    path: miniPath || 'pages/index/index',
    type: type ?? miniProgramType,
  })
}

/**
 * With `leading`, runs the first call and drops the others within `wait`; without it, runs only the
 * last call (a debounce).
 */
export function $throttle<This, Values extends unknown[], Result>(
  handler: (this: This, ...values: Values) => Result,
  wait = 500,
  leading = true,
) {
  let ranAt = -Infinity
  let pending: ReturnType<typeof setTimeout> | undefined

  return function (this: This, ...values: Values): Result | undefined {
    if (!leading) {
      clearTimeout(pending)
      pending = setTimeout(() => handler.apply(this, values), wait)
      return
    }
    const now = performance.now()
    if (now - ranAt < wait) return
    ranAt = now
    return handler.apply(this, values)
  }
}
