/*
 * Checks how `Price` writes an amount. Missing or non-numeric prices become ¥0.00, whole amounts
 * get two decimals, and fractions lose trailing zeros (12.50 gives 12.5) unless `padded` is set.
 */
import { expect, test } from 'vitest'
import { mount } from '@tests/support'
import Price from './price.vue'

test.each<[number | string | null, string, object?]>([
  [0, '¥0.00'],
  ['', '¥0.00'],
  [null, '¥0.00'],
  ['面议', '¥0.00'],
  [1999, '¥1999.00'],
  [0.5, '¥0.5'],
  ['12.50', '¥12.5'],
  [12.5, '¥12.50', { padded: true }],
  [99.95, '¥99.95起', { showStart: true }],
])('%s is written %s', (price, text, props) => {
  const { root } = mount(Price, { props: { price, ...props } })
  expect(root.textContent).toBe(text)
})
