/*
 * Covers what happens between the selection and the order: the reasons to refuse it, its total,
 * and the data handed to the order page. The functions take plain lines, so no page or back end is
 * involved.
 */
import { expect, test } from 'vitest'
import type { CartLine } from '@/service/cart'
import { totalOf } from './amounts'
import { settleEntries, settleQuery, settleRefusal } from './settling'
import { line, pick } from '@tests/support/fixtures/cart'

const crossBorder = { isHaitao: 1 }

test.each<[string | undefined, CartLine[]]>([
  [undefined, [line(1, crossBorder), line(2)]],
  ['请先勾选商品', []],
  ['多个跨境商品不可合并付款', [line(1, crossBorder), line(2, { ...crossBorder, status: 20 })]],
  ['包含未开售商品无法结算', [line(1, { status: 20 }), line(2)]],
])('%s', (refusal, lines) => expect(settleRefusal(lines)).toBe(refusal))

// The amounts are chosen for their rounding: in floating point 3 × 0.1 is slightly more than 0.3,
// and 1.15 × 100 slightly less than 115. A price may be text, and a missing one counts as 0. Picks
// are added to their line: 100 + 2 × 9.90 = 119.80.
test.each<[string, CartLine[]]>([
  ['0.00', []],
  ['0.30', [line(1, { price: 0.1, nums: 3 })]],
  ['1.15', [line(1, { price: 1.15 })]],
  ['25.00', [line(1, { price: '12.50' as never, nums: 2 }), line(2, { price: undefined })]],
  ['119.80', [line(1, { promotionGoods: [pick] })]],
  ['30000000.03', [line(1, { price: 10000000.01, nums: 3 })]],
])('the total %s', (total, lines) => expect(totalOf(lines)).toBe(total))

test('the order query lists the lines and their picks', () => {
  const ids = { cartIds: '1,2', goodIds: '10,20', skuIds: '100,200' }
  // An empty list of picks counts as none, so the order gets no entries at all.
  const empty = line(2, { promotionGoods: [] })
  expect(settleQuery([line(1), empty])).toEqual({ ...ids, shoppingCartList: '[]' })

  const lines = [line(1, { promotionGoods: [pick], promotionActivityVo: { id: 7 } }), line(2)]
  const entries = [
    { cartId: 1, promotionId: 7, promotionSkuList: [{ nums: 2, skuId: 91 }] },
    { cartId: 2 },
  ]
  expect(settleEntries(lines)).toEqual(entries)
  expect(settleQuery(lines)).toEqual({ ...ids, shoppingCartList: JSON.stringify(entries) })
})
