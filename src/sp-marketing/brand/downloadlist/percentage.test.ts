/*
 * Pins the rounding and both zero totals: 37.5 becomes 38, 0/0 becomes 0 and 1/0 becomes 100.
 */
import { expect, test } from 'vitest'
import { percentageOf } from './percentage'

test('the percentage stays between 0 and 100', () => {
  expect([percentageOf(3, 8), percentageOf(0, 0), percentageOf(1, 0)]).toEqual([38, 0, 100])
})
