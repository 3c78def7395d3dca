/*
 * Takes a logged-in shopper through a checkout in tests: price, create the order, pay. The steps
 * can be used singly or together through buy, and all of them work on the one world of the client.
 * The points are read for user 6022, even if a test logs in as someone else later.
 */
import type { ConfirmAnswer, CreateOrderResult } from '@/service/cart'
import { createClient } from './test-client.ts'
import { findItem } from '../features/checkout/items.ts'
import { markPaid, ordersOfMain } from '../features/orders/book.ts'
import { pointsOf } from '../features/points/book.ts'

export const marketing = 'POST /pym-marketing/api/auth'

/** The addresses of the shopper. */
export const [home, chengdu, xinjiang, tibet] = [602201, 602202, 602204, 602205]

/** A logged-in client for tests, with the steps of a checkout. */
export function startShopping() {
  const { send, logIn, world } = createClient()
  logIn('10000006022')

  const price = (skuId: number, fields = {}) =>
    send(`${marketing}/confirm_order`, { skuId, nums: 1, addressId: home, ...fields })
      .data as ConfirmAnswer

  // Returns the raw answer, so that a test can look at a refusal; order is the variant that
  // throws.
  const create = (fields: object) =>
    send('POST /pym-order-engine/api/auth/order/trade/create', {
      engine: 'ec',
      addressId: home,
      ...fields,
    })

  /** Prices one SKU and returns the request that orders it. */
  function request(skuId: number, { nums = 1, addressId = home, ...fields } = {}) {
    const {
      token,
      goodsList = [],
      mergeGoodList = [],
    } = price(skuId, { nums, addressId, ...fields })
    // Merged goods are added to the single ones. Each entry lists its SKUs under one of two names,
    // and the order needs them as one flat list.
    const skus = [...goodsList, ...mergeGoodList].flatMap((one) => one.skus ?? one.multGoodsList!)
    return { token, addressId, products: skus.map((sku) => ({ skuId: sku.skuId, qty: sku.nums })) }
  }

  function order(fields: object) {
    const { data, msg } = create(fields)
    // Fails with the gateway's own message instead of at a later step that misses the order.
    if (!data) throw new Error(msg)
    return ordersOfMain(world, (data as CreateOrderResult).mainOrderNo)
  }

  /** Orders one SKU without coupons, and pays for it. */
  function buy(skuId: number, nums = 1) {
    // The goods' id is the SKU's without the last two digits: 100102 gives 1001.
    const goodsId = Math.floor(skuId / 100)
    const fields = {
      nums,
      selectCoupons: [{ goodsId, couponId: -1 }],
      selectLuckyRedEnvelopes: [{ goodsId, redEnvelopeCode: -1 }],
    }
    const { actualTotalPrice, goodsList } = price(skuId, fields)
    // The reduction of the first goods is taken off the total: 5000 with a reduction of 300 is
    // ordered for 4700.
    const totalAmt = actualTotalPrice! - (goodsList![0]!.reducePriceAmt ?? 0)
    // This prices the SKU a second time, with the same choices, to get the token for the order.
    const [placed] = order({ ...request(skuId, fields), totalAmt })
    markPaid(world, placed!)
    return placed!
  }

  return {
    buy,
    send,
    logIn,
    world,
    price,
    create,
    request,
    order,
    // Looked up on each call, so a test can compare the stock before and after an order.
    stockOf: (skuId: number) => findItem(world, skuId, 1).sku.stock,
    points: () => pointsOf(world, 6022).bonusPoints,
  }
}
