/*
 * Compares md5 with Node's own digest of the same text.
 */
import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { md5 } from './md5'

// Padding takes at least 9 bytes: 55 + 9 fill one block of 64, while 56 need a second.
test.each([0, 1, 55, 56, 63, 64, 119, 120, 1000])('a text of %i bytes', (length) => {
  const text = Array.from({ length }, (_, place) => String.fromCharCode(33 + (place % 90))).join('')
  expect(md5(text)).toBe(createHash('md5').update(text).digest('hex'))
})

test('a text that is not in latin letters', () => {
  expect(md5('轻盈通勤小包👜')).toBe(createHash('md5').update('轻盈通勤小包👜').digest('hex'))
})
