/*
 * Checks the picking of exchange goods for a cart line: the cap on pieces, what is kept for the
 * cart and what settling hands to the confirmation. Picks live in the module-level
 * `cartPromotionGoods`, so they are reset before each test, and a test with earlier picks must
 * fill them before `open`, because the page reads them while loading.
 */
import { addresses, answer, logIn, openPage, settle, tap, text, toast } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { readConfirmQuery } from '@/components/order/confirm-query'
import { topPage } from '@/kit/pages/stack'
import { cartPromotionGoods } from '@/service/product'
import type { PromotionPick } from '@/service/product'
import PromotionGoods from '../promotion-goods.vue'
import type { ExchangeLine } from './cart-line'

const goods = [1, 2, 3].map((goodsId) => ({ goodsId, title: `换购${goodsId}` }))

const pick = (goodsId: number, nums: number): PromotionPick => ({
  goodsId,
  title: `换购${goodsId}`,
  skuId: goodsId * 100,
  properties: '1',
  propertiesName: '标准',
  price: 19.9,
  stock: 9,
  nums,
})

beforeEach(() => {
  logIn()
  cartPromotionGoods[5] = null
})

function open(line: ExchangeLine = {}) {
  answer('/goods_promotion_list/2', { promotionQuantity: 3, promotionGoodsList: goods })
  const sku = encodeURIComponent(JSON.stringify({ nums: 3, status: 30, ...line }))
  return openPage(PromotionGoods, `/sp-marketing/product/promotion-goods?id=2&cartId=5&sku=${sku}`)
}

const stored = () => cartPromotionGoods[5]!.map(({ goodsId, nums }) => [goodsId, nums])
/**
 * Reads the page on top, so it makes sense only after settling has opened the confirmation.
 */
const settled = () => JSON.parse(readConfirmQuery(topPage()!.query).shoppingCartList!)

test('the cap counts pieces, and a new quantity takes the place of the old', async () => {
  cartPromotionGoods[5] = [pick(2, 2), pick(1, 1)]
  const { picks } = await open()
  // Stored are 2 + 1 pieces. Replacing the 2 by 3 would give 3 - 2 + 3 = 4, above the cap of 3, so
  // nothing changes.
  picks.choose(goods[1]!, pick(2, 0), 3)
  expect(toast()).toBe('最多只能换购3件商品')
  expect(stored()).toEqual([
    [2, 2],
    [1, 1],
  ])

  picks.choose(goods[1]!, pick(2, 0), 1)
  picks.choose(goods[2]!, pick(3, 0), 1)
  await settle()
  expect(stored()).toEqual([
    [2, 1],
    [1, 1],
    [3, 1],
  ])
  expect(text('.fix-bar')).toMatch(/59\.70.*已选3件/)

  await tap('选择换购1')
  expect(stored()).toEqual([
    [2, 1],
    [3, 1],
  ])
})

test('settling sends the picks that are still offered, in the order of the list', async () => {
  // Goods 9 are not in the offer and are left out. The others follow the offer, 1 before 3, not
  // the order of picking.
  cartPromotionGoods[5] = [pick(9, 1), pick(3, 1), pick(1, 2)]
  await open()
  await tap('去结算')
  const promotionSkuList = [
    { nums: 2, skuId: 100 },
    { nums: 1, skuId: 300 },
  ]
  expect(settled()).toEqual([{ cartId: 5, promotionId: '2', promotionSkuList }])
  // One address is left, so the confirmation replaced this page instead of being stacked on it.
  expect(addresses()).toHaveLength(1)
})

test('a line without picks and without a multiple is settled alone', async () => {
  await open({ multipleNum: null })
  await tap('去结算')
  expect(settled()).toEqual([{ cartId: 5 }])
})

// The second row breaks both rules, as 3 is no multiple of 2 and exceeds the limit of 2, and the
// multiple is reported. The last row passes strings: 10 exceeds 9 only when compared as numbers.
test.each([
  [{ status: 20, multipleNum: 2 }, '该商品未开售'],
  [{ multipleNum: 2, singleLimit: 2 }, '该商品 2倍起卖。请返回购物车修改数量'],
  [{ singleLimit: 2 }, '该商品单次限购2个，请返回购物车修改数量'],
  [{ nums: '10', singleLimit: '9' } as never, '该商品单次限购9个，请返回购物车修改数量'],
])('the line %j is not settled', async (line, refusal) => {
  await open(line)
  await tap('去结算')
  expect(toast()).toBe(refusal)
  expect(addresses()[0]).toMatch('promotion-goods')
})
