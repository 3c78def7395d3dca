import type { CreateOrderResult } from '@/service/cart'
import type { Order } from '../orders/order.ts'

/** The `fromType` of the orders that checkout makes, other than ordinary ones. */
export const FROM_TYPE = { GIFT: 4, POINTS: 7, GROUP_BUY: 9, EXCHANGE: 10, GROUP_RELAY: 52 }

export const describeNewOrder = (order: Order): CreateOrderResult => ({
  mainOrderNo: order.mainOrderNo,
  orderNo: order.orderNo,
  autoCancelTime: order.autoCancelTime,
  wxFriendPay: Number(order.fromType !== FROM_TYPE.POINTS && order.total > 0),
})
