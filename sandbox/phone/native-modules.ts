/*
 * Stands in for the app's native modules. Most members only note their calls, which gather in one
 * shared buffer and go to the sandbox together. Those whose answers matter ask the sandbox for
 * permissions or tapped notifications, or show another app.
 */
import type { PhoneHost } from '@/kit/host'
import type { NotificationEvent, PushModule } from '@/kit/native-modules'
import type { Permissions } from '../features/device/phone-section.ts'
import { call, post } from './call.ts'
import { inOtherApp } from './foreground.ts'

let unsent: string[] = []

/** A member that only notes its call for the panel. Calls close together go out as one request. */
const noted =
  (name: string) =>
  (...values: unknown[]) => {
    const line = `${name}(${values.map((value) => JSON.stringify(value)).join(', ')})`
    // The push returns the new length, so only the first line of a batch starts the timer: three
    // calls within 300 ms make lengths 1, 2 and 3, and one request.
    if (unsent.push(line) > 1) return
    setTimeout(() => {
      void post('note-module-calls', { lines: unsent.join('\n') })
      // Emptied after the lines are joined; otherwise no later call would start a timer.
      unsent = []
    }, 300)
  }

const allowsNotifications = () => call<Permissions>('permissions').notifications

/** The user taps a notification in the panel, then starts the app or switches back to it. */
function deliverTaps(listener: (event: NotificationEvent) => void) {
  async function deliver() {
    // While hidden, the app leaves the taps in the sandbox until it is shown again.
    if (document.visibilityState === 'hidden') return
    for (const key of (await post<string[]>('take-opened-pushes')) ?? [])
      listener({ notificationEventType: 'notificationOpened', extras: { key } })
  }
  // Delivers taps made before the app started; the two listeners cover a return to it.
  void deliver()
  addEventListener('focus', deliver)
  document.addEventListener('visibilitychange', deliver)
}

const push: PushModule = {
  start: noted('push.start'),
  setLogging: noted('push.setLogging'),
  setAlias: noted('push.setAlias'),
  deleteAlias: noted('push.deleteAlias'),
  setBadge: noted('push.setBadge'),
  clearNotifications: noted('push.clearNotifications'),
  getRegistrationId: async () => 'sandbox-phone',
  // Reports a connection at once, as there is no push service to wait for.
  onConnection: (listener) => listener(true),
  onNotification: deliverTaps,
  onCustomMessage() {},
  onInAppMessage() {},
  isEnabled: async () => ({ code: allowsNotifications() ? 1 : 0 }),
  requestAuthorization: async () => ({ status: allowsNotifications() ? 2 : 1 }),

  async openSettings() {
    // The host is looked up at the time of the call, because it is published only after this
    // module has loaded.
    await window.phoneHost!.openSettings!()
    return { code: 0 }
  },
}

export const nativeModules: PhoneHost = {
  push,

  customerService: {
    configure: noted('customerService.configure'),
    setUid: noted('customerService.setUid'),
    async openPage(conversation) {
      // Noted before the visit, so that the call is recorded even if the conversation fails to
      // open.
      noted('customerService.openPage')(conversation)
      const { showConversation } = await import('./other-apps.ts')
      await inOtherApp(() => showConversation(conversation))
    },
  },

  analytics: {
    init: noted('analytics.init'),
    setUid: noted('analytics.setUid'),
    onPageStart: noted('analytics.onPageStart'),
    onPageEnd: noted('analytics.onPageEnd'),
  },

  payment: { pay: noted('payment.pay') },

  vibrate: noted('vibrate'),

  livePlayerModule: {
    // If the sandbox can't be reached, the result is undefined and counts as allowed; an explicit
    // false is kept.
    checkPipPermission: (answer) =>
      void post<boolean>('allows-floating-window').then((result) =>
        answer({ result: result ?? true }),
      ),
    async requestPipPermission() {
      const { askForFloatingWindow } = await import('./settings.ts')
      await inOtherApp(askForFloatingWindow)
    },
  },
}
