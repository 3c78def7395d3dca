/*
 * Pins down that parts compare as numbers, so 10 beats 9, and that lengths may differ.
 */
import { expect, test } from 'vitest'
import { compareVersions } from './compare-versions'

test.each([
  ['1.10.0', '1.9.0', 1],
  ['1.9.9', '2.0', -1],
  ['1.2', '1.2.0', 0],
  ['1.2.0.1', '1.2', 1],
  ['', '1.0.0', -1],
])('%j against %j is %i', (first, second, result) => {
  expect(compareVersions(first, second)).toBe(result)
})
