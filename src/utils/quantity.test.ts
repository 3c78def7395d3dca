/*
 * Checks that a quantity is read from plain digits only.
 */
import { expect, test } from 'vitest'
import { readQuantity } from './quantity'

test('reads a positive whole number', () => {
  expect(readQuantity('12')).toBe(12)
})

// `Number` would accept "1e3" and "0x10", but the digits pattern does not; twenty nines pass the
// pattern and exceed the safe integers.
test.each(['-5', '0', '1.5', '1e3', '0x10', '2件', '9'.repeat(20), '', undefined])(
  'refuses %j',
  (text) => expect(readQuantity(text)).toBeUndefined(),
)
