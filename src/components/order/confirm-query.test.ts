import { expect, test } from 'vitest'
import { readAddress } from '@/kit/pages/address'
import { confirmUrl, readConfirmQuery } from './confirm-query'

test('every value arrives as it was sent', () => {
  const note = '红"茶" & 100% =#?+\\\'<包>%20'
  const { path, query } = readAddress(
    confirmUrl({ skuId: 7, materialId: NaN, note, empty: '', lines: [{ 名: note }] }),
  )
  expect(path).toBe('/pages/order/confirm')
  const { lines, ...fields } = readConfirmQuery(query)
  expect(fields).toEqual({ skuId: '7', note, empty: '' })
  expect(JSON.parse(lines!)).toEqual([{ 名: note }])
})
