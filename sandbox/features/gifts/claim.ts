import type { CreateOrderBody, CreateOrderResult } from '@/service/cart'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { orderWithFreeDelivery } from '../checkout/free-delivery.ts'
import { describeNewOrder, FROM_TYPE } from '../checkout/order-kinds.ts'
import { GIFT_STATE, giftNoOf, giftsOf, giftState } from './won-gifts.ts'

export function requireGift({ world, account }: Call<unknown>, giftNo?: number | string) {
  const gift = giftsOf(world, account.uid).find((one) => giftNoOf(one) === String(giftNo))
  if (!gift) throw new Refusal('礼品不存在')
  return gift
}

/** The quantity is the gift's own, whatever the request says. */
export function claimGift(call: Call<CreateOrderBody>): CreateOrderResult {
  const { products, addressId, overseaPackageChannel } = call.fields
  const [line] = products
  const gift = requireGift(call, line?.productId)
  const state = giftState(gift, call.now)
  if (state === GIFT_STATE.CLAIMED) throw new Refusal('礼品已领取，请在订单列表查看')
  if (state === GIFT_STATE.EXPIRED) throw new Refusal('礼品已过期')

  const order = orderWithFreeDelivery(call, {
    addressId,
    skuId: gift.skuId,
    qty: gift.qty,
    fromType: FROM_TYPE.GIFT,
    total: 0,
    options: { giftRecordId: gift.id, remark: line?.remark ?? undefined, overseaPackageChannel },
  })
  gift.claim = { time: call.now, orderNo: order.orderNo }
  return describeNewOrder(order)
}
