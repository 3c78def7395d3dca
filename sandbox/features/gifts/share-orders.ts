import type { World } from '../../world.ts'
import { FROM_TYPE } from '../checkout/order-kinds.ts'
import type { OrderDraft } from '../orders/book.ts'
import type { Consignee, Order } from '../orders/order.ts'
import type { GiftPackage, Share } from './package.ts'
import { grantGift } from './won-gifts.ts'

export interface Receiver {
  uid: number
  consignee: Consignee
}

/** The receiver owns the orders, which cost them nothing. Each SKU travels by itself. */
export const shareDrafts = (sent: GiftPackage, share: Share, receiver: Receiver): OrderDraft[] =>
  share.lines.map(({ goodsId, skuId, qty }) => ({
    ...receiver,
    fromType: FROM_TYPE.GIFT,
    lines: [{ goodsId, skuId, qty, price: 0, paid: 0, isMysterious: sent.isMysterious }],
    costs: [{ type: 'goods', name: '商品金额', amount: 0 }],
    total: 0,
    options: { giverUid: sent.uid },
  }))

/** Marks the share as received, and lists it among the receiver's gifts. */
export function recordReceipt(world: World, sent: GiftPackage, share: Share, placed: Order[]) {
  const { uid, orderNo, createTime } = placed[0]!
  const gift = grantGift(world, uid, { giveGiftsNo: sent.giveGiftsNo }, { allotTime: createTime })
  gift.claim = { time: createTime, orderNo }
  share.receipt = { uid, giftId: gift.id, orderNos: placed.map((order) => order.orderNo) }
}
