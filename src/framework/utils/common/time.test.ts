/*
 * Checks the count-down fields and the reminder interval against a frozen clock, so results can be
 * compared to the millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { $cacheTime, $checkCacheTimeGap, $getTimeGaps } from './time'

const fourHours = 14_400_000
const now = Date.UTC(2024, 4, 20, 2)
const over = { finish: true, gap: 0, day: 0, hour: '00', minute: '00', second: '00' }

beforeEach(() => {
  localStorage.clear()
  vi.useFakeTimers({ now })
})
afterEach(() => vi.useRealTimers())

// 90,061,999 ms is one day, hour, minute and second plus 999 ms, which the fields drop. An end
// before the start counts as finished.
test.each([
  [
    0,
    90_061_999,
    { finish: false, gap: 90_061_999, day: 1, hour: '01', minute: '01', second: '01' },
  ],
  [now, '2024-05-21 09:59:59', { day: 0, hour: '23', minute: '59', second: '59' }],
  [now, now, over],
  [now, 0, over],
  [now, '', over],
])('from %s to %s', (start, end, gaps) => {
  expect($getTimeGaps(start, end)).toMatchObject(gaps)
})

test('a reminder is due again after its interval', () => {
  expect($checkCacheTimeGap('key', fourHours)).toBe(now)
  $cacheTime('key')
  vi.setSystemTime(now + fourHours - 1)
  expect($checkCacheTimeGap('key', fourHours)).toBeUndefined()
  vi.setSystemTime(now + fourHours)
  expect($checkCacheTimeGap('key', fourHours)).toBe(now + fourHours)
})

// 'tomorrow' becomes NaN, which is never below the gap, so the reminder is due. A time 1 ms ahead
// gives -1 and isn't.
test.each([
  ['tomorrow', now],
  [String(now + 1), undefined],
])('the stored time "%s"', (stored, due) => {
  localStorage.setItem('key', stored)
  expect($checkCacheTimeGap('key', fourHours)).toBe(due)
})
