/*
 * Puts the wrappers of the phone's native modules on the Vue app, starts them, and then keeps the
 * push alias and the customer-service user in step with the login. Each start and each binding
 * runs through `attempt`, so a failure is logged and the next call still runs.
 */
import { watch } from 'vue'
import type { App } from 'vue'
import { store } from '@/framework/store'
import { host } from '@/kit/host'
import { logFailure } from '../debug-log'
import { $jpush, startPush } from './jpush'
import { $paynow } from './paynow'
import { $qiyukf, startCustomerService } from './qiyukf'
import { $umeng, startAnalytics } from './umeng'

declare module 'vue' {
  /** Missing until the first screen is shown, and on a phone without that module. */
  interface ComponentCustomProperties {
    $jpush?: typeof $jpush
    $qiyukf?: typeof $qiyukf
    $paynow?: typeof $paynow
    $umeng?: typeof $umeng
  }
}

export function installNativeModules(app: App) {
  // `$jpush` is set on every phone, as its methods do nothing without the push module. The others
  // are set only if the host has their module at this moment.
  Object.assign(app.config.globalProperties, {
    $jpush,
    $qiyukf: host.customerService && $qiyukf,
    $paynow: host.payment && $paynow,
    $umeng: host.analytics && $umeng,
  })
  // Starting comes before the watch, whose immediate first run already hands a user to push and
  // customer service.
  for (const start of [startPush, startCustomerService, startAnalytics]) attempt(start)
  watch(() => store.user.myUserId, bindUser, { immediate: true })
}

function bindUser(uid?: number) {
  // A missing or zero id counts as logged out: the alias is deleted, and customer service gets an
  // empty string.
  attempt(() => (uid ? $jpush.setUserId(uid) : $jpush.removeUserId()))
  attempt(() => $qiyukf.setUid(uid ? String(uid) : ''))
}

/** One module's failure must stop neither the others nor a login. */
function attempt(call: () => void) {
  try {
    call()
  } catch (failure) {
    logFailure('a native module has failed', failure)
  }
}
