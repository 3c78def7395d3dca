import { expect, test } from 'vitest'
import { AFTERSALE_TYPES } from './order'

test('a refusal is found by its value, a lost parcel only by its further type', () => {
  const refusals = AFTERSALE_TYPES.filter(({ value }) => value === 6)
  expect(refusals.map(({ name, rejectExtendType }) => [name, rejectExtendType])).toEqual([
    ['拒收', 0],
    ['物流异常', 1],
  ])
})
