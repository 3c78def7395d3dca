/*
 * Checks the helpers that campaign pages share: time left by the server clock, the count-down's
 * text and end event, and share links. The time tests first set the server clock to a fixed noon,
 * so the results don't depend on the day they run.
 */
import { logIn, mount, settle } from '@tests/support'
import { expect, test, vi } from 'vitest'
import { $updateServerTime } from '@/utils/server-time'
import CountDown from './count-down.vue'
import { secondsLeft } from './seconds-left'
import { campaignShare } from './share'

const noon = Date.parse('2040-05-01T12:00:00+08:00')

// The first end has no time zone and must be read as +08:00 to be 90 seconds after noon.
// Unreadable and missing ends both give 0.
test.each([
  ['2040-05-01 12:01:30', 90],
  [noon - 1500, -1.5],
  ['soon', 0],
  [null, 0],
])('by the server clock, %j is %d seconds away', (end, seconds) => {
  $updateServerTime(noon)
  expect(secondsLeft(end)).toBe(seconds)
})

// From noon on 1 May to 13:00:05 on 3 May is 2 days, 1 hour and 5 seconds; without days, 2 × 24 +
// 1 = 49 hours.
test.each([
  [false, '2天01:00:05'],
  [true, '49:00:05'],
])('a count-down with hoursOnly %j reads %s', (hoursOnly, text) => {
  $updateServerTime(noon)
  const { root } = mount(CountDown, { props: { endTime: '2040-05-03 13:00:05', hoursOnly } })
  expect(root.textContent).toBe(text)
})

test('a count-down reports its end once', async () => {
  $updateServerTime(noon)
  const onFinish = vi.fn()
  mount(CountDown, { props: { endTime: noon + 2000, onFinish } })
  await settle(1000)
  expect(onFinish).not.toHaveBeenCalled()
  // Runs well past the end, where a repeated call would show.
  await settle(5000)
  expect(onFinish).toHaveBeenCalledOnce()
})

test('a share encodes its query and names the sharer', () => {
  // A function, because the `uid` is read when the share is built: empty before the login, 7 after
  // it.
  const share = () => campaignShare({ path: '/a', query: { id: '1&b' } }).miniPath
  expect(share()).toBe('/a?id=1%26b&uid=')
  logIn({ uid: 7 })
  expect(share()).toBe('/a?id=1%26b&uid=7')
})
