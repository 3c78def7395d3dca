/*
 * Wraps the phone's push module: it ties the phone to a user by an alias, asks about permission,
 * and opens the page that a tapped notification links to. `startPush` registers the listeners, and
 * `onNotification` passes a link to `follow` after a delay. Whatever is called while `host.push`
 * is missing ends without an effect.
 */
import { config } from '@/framework/config'
import { $toast } from '@/framework/utils/common'
import { device } from '@/kit/device'
import { host } from '@/kit/host'
import type { NotificationEvent } from '@/kit/native-modules'
import { debugLog, logFailure } from '../debug-log'
import { jump } from '../jump'
import { currentOffer } from '../update/check-update'

/** Lets the app finish starting, or coming to the foreground, before the page opens. */
const openingDelay = 1500

/**
 * Shared by setting and deleting the alias, so that each request gets a higher number than the one
 * before.
 */
let sequence = 0

/** Push notifications. Without the phone's push module, nothing happens. */
export const $jpush = {
  setUserId(uid: number) {
    // The prefix keeps test users apart from real ones with the same id: 123 becomes "test123" in
    // the test environment and "uid123" elsewhere.
    const alias = (config.env === 'test' ? 'test' : 'uid') + uid
    host.push?.setAlias({ alias, sequence: ++sequence })
  },

  removeUserId: () => host.push?.deleteAlias({ sequence: ++sequence }),

  async openSettions() {
    const answer = await host.push?.openSettings()
    // Without the push module there is no answer, and so no message either.
    if (answer?.code) void $toast('跳转失败')
  },

  async checkNotificationOpen(): Promise<boolean> {
    if (!host.push) return false
    // The platforms answer on different scales: Android allows notifications from code 1, iOS only
    // from status 2.
    return device.os === 'android'
      ? (await host.push.isEnabled()).code > 0
      : (await host.push.requestAuthorization()).status > 1
  },

  clearAllNotifications: () =>
    device.os === 'android' ? host.push?.clearNotifications() : host.push?.setBadge(0),
}

export function startPush() {
  const { push } = host
  if (!push) return
  push.onConnection(async (isConnected) =>
    debugLog('push connection', isConnected, await push.getRegistrationId()),
  )
  if (device.os === 'android') push.start()
  push.setLogging(true)
  push.onNotification(onNotification)
  push.onCustomMessage((message) => debugLog('custom message', message))
  push.onInAppMessage((message) => debugLog('in-app message', message))
}

function onNotification(event: NotificationEvent) {
  debugLog('notification', event)
  // Arrival alone opens nothing. `link` is falsy for other events and for an opened notification
  // without a `key`.
  const link = event.notificationEventType === 'notificationOpened' && event.extras?.key
  if (link) setTimeout(() => follow(link), openingDelay)
}

function follow(link: string) {
  // A page above a forced update's dialog would let the user go on without updating.
  if (currentOffer()?.forceUpdate) return
  try {
    void jump(JSON.parse(link))
  } catch (failure) {
    logFailure("a notification's link is unreadable", failure)
  }
}
