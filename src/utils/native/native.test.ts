/*
 * Runs the native modules' installation against a host made of spies and checks what reaches push,
 * customer service and analytics. Each test places its modules on `host` first and then calls
 * `install`, because installation reads them from there. Afterwards the scope is stopped and those
 * modules are taken off again.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { addresses, answer, logIn, settle } from '@tests/support'
import { vueApp } from '@tests/support/app'
import { device } from '@/kit/device'
import { host } from '@/kit/host'
import type { PushModule } from '@/kit/native-modules'
import { back, push } from '@/kit/pages/stack'
import { logout } from '@/service/user'
import { checkUpdate, currentOffer } from '../update/check-update'
import { installNativeModules } from './index'
import { $jpush } from './jpush'

/** A module whose every member is a spy. */
const spies = <Module extends object>(members: Partial<Module> = {}) =>
  new Proxy(members as Record<string, unknown>, {
    // The first read of a member creates its spy and stores it, so the code and the assertions get
    // the same one. Members that were passed in are kept.
    get: (known, name: string) => (known[name] ??= vi.fn()),
  }) as Module

let scope = effectScope()
/**
 * The scope owns the watcher on the user id. Without stopping it, an earlier test's watcher would
 * still react to logins in later tests.
 */
const install = () => (scope = effectScope()).run(() => installNativeModules(vueApp))

afterEach(() => {
  scope.stop()
  Object.assign(host, { push: undefined, customerService: undefined, analytics: undefined })
})

test('the modules follow the user, even when one of them fails', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // Throws on every call, to show that customer service still learns of the login.
  const setAlias = vi.fn(() => {
    throw new Error('not connected')
  })
  host.push = spies<PushModule>({ setAlias })
  host.customerService = spies()
  install()
  logIn({ uid: 123 })
  await settle()
  logout()
  await settle()
  // Installing without a user deletes the alias with sequence 1, the login takes 2 although
  // `setAlias` throws, and the logout takes 3. The counter belongs to the module and is not reset
  // between tests, so these numbers need this test to be the first that installs with a push
  // module.
  expect(setAlias.mock.calls).toEqual([[{ alias: 'test123', sequence: 2 }]])
  expect(vi.mocked(host.push.deleteAlias).mock.calls).toEqual([
    [{ sequence: 1 }],
    [{ sequence: 3 }],
  ])
  expect(vi.mocked(host.customerService!.setUid).mock.calls.flat()).toEqual(['', '123', ''])
})

test('only an opened notification with a readable link opens a page, after 1.5 s', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  host.push = spies<PushModule>()
  install()
  // The listener that `startPush` registered; calling it plays the part of the phone.
  const notify = vi.mocked(host.push.onNotification).mock.calls[0]![0]
  const key = JSON.stringify({ key: 'notice', value: { id: 3 } })
  notify({ notificationEventType: 'notificationArrived', extras: { key } })
  // No extras, a link that is not valid JSON, and a readable one: only the last may lead to a
  // page.
  for (const extras of [undefined, { key: '{' }, { key }])
    notify({ notificationEventType: 'notificationOpened', extras })
  // One millisecond short of the opening delay, nothing may have opened yet.
  await settle(1499)
  expect(addresses()).toEqual([])
  await settle(1)
  // Opening the link involves dynamic imports, which have to finish before the address can be
  // seen.
  await vi.dynamicImportSettled()
  expect(addresses()).toEqual(['/sp-user/message/plat-detail?id=3'])
})

// A forced update keeps its popup on top, while an optional one lets the notification's page open
// above it.
test.each([
  [true, '/sp-user/upgrade/upgrade-popup'],
  [false, '/sp-user/message/plat-detail?id=3'],
])(
  'a notification during an update with forceUpdate %s leaves %s on top',
  async (forceUpdate, top) => {
    answer('/getLatestVersion', { version: '99.0.0', forceUpdate })
    host.push = spies<PushModule>()
    install()
    // Not awaited, because the offer has to be still open when the notification comes in.
    void checkUpdate(true)
    await settle(1500)
    const notify = vi.mocked(host.push.onNotification).mock.calls[0]![0]
    const key = JSON.stringify({ key: 'notice', value: { id: 3 } })
    notify({ notificationEventType: 'notificationOpened', extras: { key } })
    await settle(1500)
    await vi.dynamicImportSettled()
    // Ends the offer before the assertion, so that it is closed even if the assertion fails.
    currentOffer()!.end()
    expect(addresses().at(-1)).toBe(top)
  },
)

test('analytics hears of each page once, including one opened before it started', async () => {
  host.analytics = spies()
  await push('/sp-user/user/about')
  install()
  await push('/sp-user/user/safe')
  // Closes both pages in one step; their ends are reported from the top of the stack down.
  back(2)
  const names = (call: (name: string) => void) => vi.mocked(call).mock.calls.flat()
  const [about, safe] = ['sp-user/user/about', 'sp-user/user/safe']
  expect(names(host.analytics!.onPageStart)).toEqual(['test/start', about, safe])
  expect(names(host.analytics!.onPageEnd)).toEqual([safe, about])
})

// The value 1 is enough on Android but not on iOS, where 2 is the lowest that allows
// notifications.
test.each([
  ['android', 1, true],
  ['android', 0, false],
  ['ios', 1, false],
  ['ios', 2, true],
] as const)('on %s, the answer %i allows notifications: %s', async (os, value, isAllowed) => {
  vi.spyOn(device, 'os', 'get').mockReturnValue(os)
  // Both questions get the same value, so the result depends on which one the platform asks and
  // how it reads the answer.
  host.push = spies<PushModule>({
    isEnabled: async () => ({ code: value }),
    requestAuthorization: async () => ({ status: value }),
  })
  expect(await $jpush.checkNotificationOpen()).toBe(isAllowed)
})
