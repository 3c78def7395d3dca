/*
 * Equips a Vue app with the shared helpers, constants, store and live getters, so that every
 * component can use them on `this`. `installFramework` also fills the request hooks, installs the
 * events and starts the server clock. Run it before the first request, since `hooks` is empty
 * until then.
 */
import type { App } from 'vue'
import { constants } from '@/constants'
import { installEvents } from '@/utils/mixins/events'
import { $updateServerTime, serverClock, startServerClock } from '@/utils/server-time'
import { globalData } from './app'
import { config } from './config'
import { hooks } from './hooks'
import type { RequestHooks } from './hooks'
import { store } from './store'
import * as common from './utils/common'
import { utils } from './index'

/** Getters, so that templates always read the current state. */
const getters = {
  // A config placed in `globalData` takes precedence over the built-in one.
  get $config() {
    return globalData.config ?? config
  },
  get $serverTime() {
    return serverClock.time
  },
  get myUserId() {
    return store.user.myUserId
  },
  get myUserInfo() {
    return store.user.myUserInfo
  },
  get myUserTicket() {
    return store.user.myUserTicket
  },
  get qovChannel() {
    return store.user.qovChannel
  },
}

const members = { $constants: constants, $store: store, $updateServerTime, $utils: utils }

type Helpers = typeof common
type Getters = typeof getters
type Members = typeof members

declare module 'vue' {
  interface ComponentCustomProperties extends Helpers, Getters, Members {}
}

export function installFramework(app: App, options: { hooks: RequestHooks }) {
  const properties = app.config.globalProperties
  Object.assign(properties, common, members)
  // `Object.assign` would read each getter once and store its value, so the descriptors are copied
  // instead.
  Object.defineProperties(properties, Object.getOwnPropertyDescriptors(getters))
  // Fills the existing object, because other modules already hold a reference to it.
  Object.assign(hooks, options.hooks)
  installEvents(app)
  startServerClock()
}
