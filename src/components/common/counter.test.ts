/*
 * Fixes the device clock and the server clock at one instant, mounts `Counter` with a period
 * relative to it, and reads the text and the `onFinish` calls as time is advanced. The table
 * covers the wording, the tests after it the timing: finishes, hidden pages and changed periods.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { back } from '@/kit/pages/stack'
import { $updateServerTime } from '@/utils/server-time'
import { mount, openPage, settle } from '@tests/support'
import type { Period } from './use-count-down'
import Counter from './counter.vue'

const now = Date.UTC(2024, 4, 6, 12)
const [second, hour, day] = [1000, 3_600_000, 86_400_000]

const onFinish = vi.fn()
const otherPage = { render: () => null }

const later = (start: number, end: number): Period => ({
  startTime: now + start,
  endTime: now + end,
})

const show = (timeInfo: Period | undefined, props = {}) =>
  mount(Counter, { props: { ...props, timeInfo, onFinish } })

// The tests share one `onFinish`, so its calls are cleared; with both clocks at `now`, the offsets
// passed to `later` are exact.
beforeEach(() => {
  vi.setSystemTime(now)
  $updateServerTime(now)
  onFinish.mockClear()
})

const twoDays = 2 * day + 3 * hour + 245 * second

// 245 seconds are 4 min 5 s, hence 03:04:05. `now` is 20:00 at UTC+8, so the text 21:00 leaves one
// hour. A null start counts as begun; a period without an end shows nothing.
test.each<[string, Period | undefined, object?]>([
  ['距开始2天03:04:05', later(twoDays, 3 * day)],
  ['2天03:04:05', later(twoDays, 3 * day), { outTime: true }],
  ['距结束00:00:09', later(-hour, 9 * second), { outTime: true, showLable: true }],
  ['仅剩00:00:09', later(9 * second, hour), { label: '仅剩', styleType: '1' }],
  ['距结束00:00:00', later(-hour, -second)],
  ['距开始01:00:00', { startTime: '2024-05-06 21:00:00', endTime: '2024-05-07 21:00:00' }],
  ['距结束01:00:00', { startTime: null, endTime: '2024-05-06 21:00:00' }],
  ['', { endTime: null }],
  ['', undefined],
])('shows %s', (shown, period, props) => {
  expect(show(period, props).root.textContent).toBe(shown)
})

test('emits `finish` at the start and at the end, then stops ticking', async () => {
  // At 1000 ms 400 ms are left, shown as zero, and the finish comes at 1400, between two ticks.
  // The tick at 2000 turns to the end, 1400 ms away; the second finish comes at 3400.
  const { root } = show(later(1400, 3400))
  await settle(1000)
  expect(root.textContent).toBe('距开始00:00:00')
  await settle(399)
  expect(onFinish).not.toHaveBeenCalled()
  await settle(1)
  expect(onFinish).toHaveBeenCalledTimes(1)
  await settle(600)
  expect(root.textContent).toBe('距结束00:00:01')
  await settle(1400)
  expect(onFinish).toHaveBeenCalledTimes(2)
  await settle(9000)
  expect(root.textContent).toBe('距结束00:00:00')
  expect(onFinish).toHaveBeenCalledTimes(2)
  expect(vi.getTimerCount()).toBe(1) // the server clock
})

test('pauses on a hidden page, and emits a missed `finish` when the page shows again', async () => {
  const { root, unmount } = show(later(2000, hour))
  await openPage(otherPage)
  await settle(second)
  expect(vi.getTimerCount()).toBe(1)
  await settle(9 * second)
  expect(onFinish).not.toHaveBeenCalled()
  // The start passed at 2 s while the page was hidden. After 10 s the return reports it once and
  // shows one hour less 10 s.
  back()
  await settle()
  expect(root.textContent).toBe('距结束00:59:50')
  expect(onFinish).toHaveBeenCalledTimes(1)
  unmount()
  await settle(second)
  expect(vi.getTimerCount()).toBe(1)
})

test('restarts only when the times of the period change', async () => {
  const { root, props } = show(later(-hour, 10 * second))
  await settle(500)
  // A new object with equal times, which must not count as a change. The later end is shown
  // without waiting for a tick: 20 s less the one that has passed.
  props.timeInfo = later(-hour, 10 * second)
  await settle(500)
  expect(root.textContent).toBe('距结束00:00:09')
  props.timeInfo = later(-hour, 20 * second)
  await settle()
  expect(root.textContent).toBe('距结束00:00:19')
})
