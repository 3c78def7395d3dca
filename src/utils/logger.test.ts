/*
 * Reads back the records that the logger posts and checks their numbering, signature, user, sharer
 * and page, then how failures and uncaught errors are treated. Logging calls return before
 * anything is sent, so records() lets them finish first. The page stack, the current user and the
 * sequence counter are shared state, which the tests set or reload as they need.
 */
import { h } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { quietFailure } from '@/framework/hooks'
import { feedback } from '@/kit/feedback'
import * as http from '@/kit/http'
import { Page } from '@/kit/pages/page'
import { pages } from '@/kit/pages/stack'
import { changeCurrentUser } from '@/service/user/app'
import { expectError, logRecords, mount, settle } from '@tests/support'
import { logger } from './logger'
import { md5 } from './md5'

const user = { token: 'T1', uid: 7, userBuriedData: { level: 2 } }

/** Puts a page on top without showing it, which would be logged too. */
const open = (url: string) => pages.splice(0, 1, new Page(url, { path: url, window: {} }))

async function records() {
  await settle()
  return logRecords().map(({ data }) => data)
}

const consoleError = vi.spyOn(console, 'error')

// Vitest runs a function returned from beforeEach as a teardown, and mockClear returns the mock,
// hence the void.
beforeEach(() => void consoleError.mockClear())

test('records of all kinds are counted together, from 2, and signed', async () => {
  // The counter lives in the module, so a fresh copy restarts it at 1; send increments it before
  // use, which makes the first number 2.
  vi.resetModules()
  const { logger } = await import('./logger')
  logger.logPage()
  logger.logEvent({ event: 'create-order', productIds: '1,2' })
  logger.logEvent()
  logger.logJsError('oops')
  const all = await records()
  expect(all.map(({ type, sequence, data }) => [type, sequence, data])).toEqual([
    ['page', 2, ''],
    ['event', 3, '{"event":"create-order","productIds":"1,2"}'],
    ['event', 4, ''],
    ['jsError', 5, 'oops'],
  ])
  const { url, headers } = logRecords()[1]!
  const time = headers!['X-CLIENT-TIME']!
  expect(url).toBe('/log/event')
  expect(headers).toEqual({
    'X-LOG-CHANNEL': 'qov',
    'X-CLIENT-TIME': expect.stringMatching(/^\d{13}$/),
    'X-CLIENT-SIGN': md5(time + import.meta.env.VITE_LOG_SECRET),
    'content-type': 'application/json',
  })
})

test('a record names the user when there is one', async () => {
  logger.logPage()
  // The first record is still on its way here, but must keep the state in which it was made.
  changeCurrentUser(user)
  logger.logPage()
  const [before, after] = await records()
  // JSON.stringify leaves out an undefined uid, so a guest's record lacks the field.
  expect(before).not.toHaveProperty('uid')
  expect(before.userExtra).toBe('')
  expect(after).toMatchObject({ uid: 7, userExtra: '{"level":2}', deviceId: logger.deviceId })
})

// The reader's own id is no sharer. A scene takes precedence over the plain query: it decodes to
// pid=1,uid=42, so the result is 42 and not 7.
test.each([
  ['/a/b/c?uid=7', user, ''],
  ['/a/b/c?uid=42', user, '42'],
  ['/a/b/c?uid=7', {}, '7'],
  ['/a/b/c?scene=pid%3D1%2Cuid%3D42&uid=7', user, '42'],
  ['/a/b/c', {}, ''],
])('the sharer of %s', async (url, reader, sharer) => {
  changeCurrentUser(reader)
  open(url)
  logger.logPage()
  expect(await records()).toMatchObject([{ data: sharer }])
})

test('a record belongs to the page on which it was made, without secret query fields', async () => {
  open('/a/b/c?id=3&token=T1')
  logger.logEvent({ event: 'home-banner-click' })
  // Replaces the page while the event is still unsent; the record keeps the page that was on top
  // at the call.
  open('/a/b/next')
  logger.logPage('/pages/index/cart?code=1234', 'x')
  pages.splice(0)
  logger.logPage()
  expect((await records()).map(({ page }) => page)).toEqual([
    '/a/b/c?id=3',
    '/pages/index/cart',
    'pages/index/index',
  ])
})

test('a record that cannot be built or sent fails silently', async () => {
  vi.spyOn(http, 'request').mockRejectedValueOnce(new Error('no address'))
  logger.logPage()
  const endless: Record<string, unknown> = {}
  // JSON.stringify throws on an object that contains itself, so this record fails while being
  // built, the one before while being sent.
  endless.self = endless
  logger.logEvent({ event: 'x', endless })
  await settle()
  expect(consoleError).toHaveBeenCalledTimes(2)
  expect(feedback.toast).toBeNull()
})

test('an uncaught error is logged once, a cancellation never', async () => {
  const failures = [new TypeError('oops'), { code: 3, token: 'T1' }, quietFailure, '']
  expectError('oops')
  const { root } = mount({
    render: () =>
      failures.flatMap((failure) => [
        h('button', { onClick: () => Promise.reject(failure) }),
        h('button', {
          onClick() {
            throw failure
          },
        }),
      ]),
  })
  root.querySelectorAll('button').forEach((button) => button.click())
  const reports = (await records()).map(({ type, data }) => ({ type, ...JSON.parse(`${data}`) }))
  const info = expect.any(String)
  // An Error has no enumerable fields of its own, so err is empty and the message survives only in
  // errStr.
  const script = { type: 'jsError', info, err: {}, errStr: 'TypeError: oops' }
  expect(reports.filter(({ errStr }) => errStr === script.errStr)).toEqual([script, script])
  expect(reports.filter(({ err }) => err.code === 3)).toMatchObject([
    { err: { token: '***' } },
    { err: { token: '***' } },
  ])
  // Four failures, each rejected and thrown, make eight clicks; the two kinds of cancellation are
  // dropped both ways, which leaves four.
  expect(reports).toHaveLength(4)
  expect(consoleError).toHaveBeenCalledTimes(4)
})
