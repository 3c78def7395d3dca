/*
 * Turns order, after-sales and coupon events into messages for the user concerned. Importing the
 * module is enough to register the listeners, and each of them builds a draft and passes it to
 * writeMessage with the uid of the owner.
 */
import { AFTERSALE_CANCEL } from '@/constants/order'
import { MESSAGE_EVENT } from '@/service/message/codes'
import { yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { saleAccepted, saleEnded } from '../aftersale/sale-events.ts'
import { couponGranted } from '../coupons/book.ts'
import { orderCancelled, orderPaid, orderRefunded, orderShipped } from '../orders/order-events.ts'
import type { Order } from '../orders/order.ts'
import { writeMessage } from './book.ts'
import { aboutOrder, messageTime, saleNotice, shippingNotice } from './message.ts'

const tellBuyer = (world: World, order: Order, title: string, text: string) =>
  writeMessage(world, order.uid, aboutOrder(world, order, title, text))

orderPaid.on((world, order) => tellBuyer(world, order, '支付成功', '我们会尽快为您发货。'))

orderShipped.on((world, order) => writeMessage(world, order.uid, shippingNotice(world, order)))

orderCancelled.on((world, order) => tellBuyer(world, order, '订单已取消', '您的订单已取消。'))

// The amount is that of this one refund, not the running total in order.refunded. When a paid
// order is cancelled, cancelOrder emits this event before the cancellation.
orderRefunded.on((world, order, cents) =>
  tellBuyer(world, order, '退款到账', `退款${yuan(cents).toFixed(2)}元已原路退回。`),
)

saleAccepted.on((world, sale) => writeMessage(world, sale.uid, saleNotice(world, sale)))

// A request that ends as cancelled gets no message; the other endings report their latest step.
saleEnded.on((world, sale) => {
  if (sale.state !== AFTERSALE_CANCEL) writeMessage(world, sale.uid, saleNotice(world, sale))
})

couponGranted.on((world, { uid, name, endTime }) =>
  writeMessage(world, uid, {
    eventType: MESSAGE_EVENT.COUPON,
    title: '优惠券到账',
    content: `一张“${name}”已放入您的账户，请在${messageTime(endTime)}前使用。`,
  }),
)
