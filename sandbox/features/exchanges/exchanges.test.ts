/*
 * Checks both kinds of exchange through the gateway: the allowance earned by paid orders, and the
 * picks attached to a cart line. The first test uses the order book directly to pay and cancel,
 * and the second changes a cart line's quantity before confirming it.
 */
import { expect, it } from 'vitest'
import type { OrderDiscountProgress } from '@/service/cart'
import { home, marketing, startShopping } from '../../gateway/test-shopper.ts'
import { cancelOrder, markPaid } from '../orders/book.ts'

it('grows the allowance with paid orders, and shrinks it with exchange purchases', () => {
  const { send, logIn, request, order, world } = startShopping()
  logIn('10000006021')
  const addressId = 602101
  const remaining = () =>
    (send('GET /pym-activity/api/auth/full_amount_discount/token/1').data as OrderDiscountProgress)
      .remainQty
  const refusal = (nums: number) =>
    send(`${marketing}/confirm_order`, { skuId: 132401, nums, promotionId: 1 }).msg

  const [counted] = order({ ...request(131301, { addressId }), totalAmt: '359' })
  // The order exists but is unpaid, so it earns nothing yet.
  expect(refusal(1)).toBe('未达换购条件')
  markPaid(world, counted!)
  expect(counted!.offers).toEqual({ orderDiscountId: 1 })
  // The 359 yuan paid reach the 300-yuan step once, so one piece is allowed and two are refused.
  expect(refusal(2)).toBe('当前最多可换购1件')

  const exchange = { addressId, promotionId: 1 }
  const [bought] = order({ ...request(132401, exchange), engine: 'promotion', totalAmt: '45' })
  // The exchange order was never paid, yet it already uses up the piece; cancelling it gives the
  // piece back.
  expect(remaining()).toBe(0)
  cancelOrder(world, bought!)
  expect(remaining()).toBe(1)
})

// In order: four pieces exceed the cap of three, the pick belongs to the other campaign, the line
// does not take part in campaign 1, and one piece of the line stays below 299 yuan.
it.each([
  [
    2,
    [
      [112701, 2],
      [140801, 2],
    ],
    2,
    '最多只能换购3件商品',
  ],
  [2, [[102401, 1]], 2, '该商品不在换购范围内'],
  [1, [[102401, 1]], 2, '该商品未参加换购'],
  [2, [[112701, 1]], 1, '满299元才能换购'],
])(
  'refuses exchange %i of %j for %i pieces of the line: %s',
  (promotionId, picks, nums, message) => {
    const { send } = startShopping()
    send(`${marketing}/shopping_cart/change_num`, { shoppingCartId: 2, nums })
    const promotionSkuList = picks.map(([skuId, nums]) => ({ skuId, nums }))
    const shoppingCartList = [{ cartId: 2, promotionId, promotionSkuList }]
    expect(
      send(`${marketing}/shopping_cart_confirm_order`, { shoppingCartList, addressId: home }).msg,
    ).toBe(message)
  },
)
