/*
 * Turns a gift that the shopper holds into an order with a total of 0. The gift is looked up among
 * the account's own, has to be one with goods, and must be neither claimed, expired nor invalid.
 * Only then is the order made and the claim written on the gift.
 */
import type { CreateOrderBody, CreateOrderResult } from '@/service/cart'
import { GIFT_STATE } from '@/service/gift-codes'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { orderWithFreeDelivery } from '../checkout/free-delivery.ts'
import { describeNewOrder, FROM_TYPE } from '../checkout/order-kinds.ts'
import { giftNoOf, giftsOf, giftState } from './won-gifts.ts'

export function requireGift({ world, account }: Call<unknown>, giftNo?: number | string) {
  // Compared as text, since the number may arrive as a number or a string.
  const gift = giftsOf(world, account.uid).find((one) => giftNoOf(one) === String(giftNo))
  if (!gift) throw new Refusal('礼品不存在')
  return gift
}

export function requireGoodsGift(call: Call<unknown>, giftNo?: number | string) {
  const gift = requireGift(call, giftNo)
  // Having a `skuId` is what tells goods from gifts that need no order.
  if (!('skuId' in gift)) throw new Refusal('该礼品无需下单')
  return gift
}

/** The quantity is the gift's own, whatever the request says. */
export function claimGift(call: Call<CreateOrderBody>): CreateOrderResult {
  const { products, addressId, overseaPackageChannel } = call.fields
  const [line] = products
  const gift = requireGoodsGift(call, line?.productId)
  const state = giftState(gift, call.now)
  if (state === GIFT_STATE.CLAIMED) throw new Refusal('礼品已领取，请在订单列表查看')
  if (state === GIFT_STATE.EXPIRED) throw new Refusal('礼品已过期')
  if (state === GIFT_STATE.INVALID) throw new Refusal('礼品已失效')

  const order = orderWithFreeDelivery(call, {
    addressId,
    skuId: gift.skuId,
    qty: gift.qty,
    fromType: FROM_TYPE.GIFT,
    total: 0,
    options: { giftRecordId: gift.id, remark: line?.remark ?? undefined, overseaPackageChannel },
  })
  // Recorded after the order is made, so a refusal while ordering leaves the gift unclaimed.
  gift.claim = { time: call.now, orderNo: order.orderNo }
  return describeNewOrder(order)
}
