/*
 * Checks that an order query survives the way through `confirmUrl`, `readAddress` and
 * `readConfirmQuery`.
 */
import { expect, test } from 'vitest'
import { readAddress } from '@/kit/pages/address'
import { confirmUrl, readConfirmQuery } from './confirm-query'
import type { BuyNowQuery } from './confirm-query'

test('every value arrives as it was sent', () => {
  // The literal "%20" would turn into a space if the text were decoded once too often.
  const note = '红"茶" & 100% =#?+\\\'<包>%20'
  const sent = { skuId: 7, materialId: NaN, note, empty: '', lines: [{ 名: note }] }
  // A caller's `jumpParam` may add fields of any kind to the query.
  const { path, query } = readAddress(confirmUrl(sent as unknown as BuyNowQuery))
  expect(path).toBe('/pages/order/confirm')
  const { lines, ...fields } = readConfirmQuery(query)
  // Numbers return as text, NaN is left out and an empty string is kept.
  expect(fields).toEqual({ skuId: '7', note, empty: '' })
  expect(JSON.parse(lines!)).toEqual([{ 名: note }])
})
