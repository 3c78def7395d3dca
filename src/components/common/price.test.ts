import { createApp } from 'vue'
import { expect, test } from 'vitest'
import Price from './price.vue'

test.each<[number | string, string, object?]>([
  [0, '¥0.00'],
  ['', '¥0.00'],
  ['面议', '¥0.00'],
  [1999, '¥1999.00'],
  [0.5, '¥0.5'],
  ['12.50', '¥12.5'],
  [99.95, '¥99.95起', { showStart: true }],
])('%s is written %s', (price, text, looks) => {
  const root = document.createElement('div')
  createApp(Price, { price, ...looks }).mount(root)
  expect(root.textContent).toBe(text)
})
