/*
 * Checks that odd ids, even "..", stay one segment below the detail folder.
 */
import { expect, test } from 'vitest'
import { pathSegment } from './path-segment'

// URL parsing treats "%2e%2e" like "..", so its percent signs have to be encoded again.
test.each(['../list?a=1', '..', '.', '', '%2e%2e', undefined])('%j stays in its folder', (id) => {
  expect(new URL(`http://shop/detail/${pathSegment(id)}`).href).toMatch(/\/detail\/[^/?]+$/)
})
