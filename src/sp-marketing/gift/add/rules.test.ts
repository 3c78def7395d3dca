import { expect, test } from 'vitest'
import { additionRefusal, packageSums, readSkus } from './rules'
import type { Line } from './rules'

test('every amount is one share times the receivers', () => {
  const lines = [
    { price: 10, tradePrice: 9.9, goodsQty: 1 },
    { price: 5.5, tradePrice: 5.15, goodsQty: 2 },
  ] as Line[]
  expect(packageSums(lines, { economizePrice: 0.1, platformPrice: 0.7 }, 3)).toEqual({
    totalAmt: 63,
    payAmt: 60.6,
    economizePrice: 0.3,
    platformPrice: 2.1,
  })
})

test.each([
  [{ goodsId: 1, nums: 4, stock: 3 }, undefined, '库存不足'],
  [{ goodsId: 1, nums: 3, stock: 9 }, 5, '超出限购数量'],
  [{ goodsId: 1, nums: 2, stock: 2 }, 5, undefined],
  [{ goodsId: 2, nums: 5, stock: 9 }, 5, undefined],
  [{ goodsId: 1, nums: 3, stock: 9 }, '0' as never, undefined],
])('adding %j to three pieces of goods 1, with a limit of %s: %s', (sku, limit, refusal) => {
  const selection = [
    { skuId: 11, goodsId: 1, goodsQty: 1 },
    { skuId: 12, goodsId: 1, goodsQty: 2 },
  ]
  expect(additionRefusal(selection, { skuId: 13, ...sku }, limit)).toBe(refusal)
})

test.each([undefined, '[{', 'null', '{"skuId":1,"nums":1}', '[null]', '[7]'])(
  'the query %s names no SKUs',
  (text) => expect(readSkus(text)).toEqual([]),
)
