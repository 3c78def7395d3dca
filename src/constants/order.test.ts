/*
 * Guards the order of the two after-sale types that share the value 6.
 */
import { expect, test } from 'vitest'
import { AFTERSALE_TYPES } from './order'

test('a lookup by value finds the refusal; a lost parcel needs its extended type', () => {
  const refusals = AFTERSALE_TYPES.filter(({ value }) => value === 6)
  expect(refusals.map(({ name, rejectExtendType }) => [name, rejectExtendType])).toEqual([
    ['拒收', 0],
    ['物流异常', 1],
  ])
})
