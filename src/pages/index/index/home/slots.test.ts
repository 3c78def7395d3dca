/*
 * Checks which slot is shown first and when the slots next change, both against a fixed noon.
 */
import { expect, test } from 'vitest'
import type { SeckillTag } from '@/service/home'
import { initialSlot, nextSlotChange } from './slots'

/** Noon in the app's time zone. */
const now = Date.UTC(2030, 4, 1, 4)

const slot = (status: number, startTime = '', endTime = ''): SeckillTag => ({
  id: 1,
  tagName: '',
  status,
  startTime: startTime && `2030-05-01 ${startTime}`,
  endTime: endTime && `2030-05-01 ${endTime}`,
})

// The lead of ten minutes is exclusive: 12:05 qualifies, 12:10 doesn't. When no slot qualifies,
// index 0 is used.
test.each([
  [
    'the last one that is on sale or begins in ten minutes',
    1,
    [slot(30), slot(20, '12:05:00'), slot(20, '14:00:00')],
  ],
  ['one that should have begun', 1, [slot(30), slot(20, '11:00:00'), slot(20, '12:10:00')]],
  ['not one that has ended', 0, [slot(30), slot(10, '09:00:00')]],
  ['the first one when all are far away', 0, [slot(20, '12:20:00'), slot(20, '12:30:00')]],
])('the initial slot is %s', (_, index, slots) => {
  expect(initialSlot(slots, now)).toBe(index)
})

// Asked at exactly 12:30, it skips that start and gives 13:00. The slot without times adds
// nothing, and no slots at all give `Infinity`.
test('the next change is the earliest start or end to come', () => {
  const slots = [slot(30, '10:00:00', '13:00:00'), slot(20, '12:30:00', '14:00:00'), slot(20)]
  expect(nextSlotChange(slots, now)).toBe(now + 30 * 60_000)
  expect(nextSlotChange(slots, now + 30 * 60_000)).toBe(now + 60 * 60_000)
  expect(nextSlotChange([], now)).toBe(Infinity)
})
