/*
 * Handles what a buyer can ask for between payment and receipt: a reminder, priority, another
 * delivery day, more time to receive, and the confirmation of receipt. Wishes are kept on the
 * order and replaced by a new object that carries over the earlier ones. Each handler makes its
 * checks before it writes, so a refusal leaves the order as it was.
 */
import { STATE_WAIT_RECEIVE } from '@/constants/order'
import type {
  confirmOrder,
  delayOrder,
  getExpectDeliverTime,
  modifyExpectDeliverTimetDeliverTime,
  setPriorityDelivery,
  urgeOrder,
} from '@/service/order'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { markReceived } from './book.ts'
import type { Order } from './order.ts'
import { requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'
import { awaitsShipment, isOffered, MAX_RECEIPT_DELAYS } from './terms.ts'

const MAX_DAY_CHANGES = 2

/**
 * An order that is not offered delayed delivery has 0 left; one that is offered it and has used
 * one change has 1.
 */
export const dayChangesLeft = (order: Order) =>
  isOffered(order, 'delayedDelivery')
    ? MAX_DAY_CHANGES - (order.wishes?.deliveryDayChanges ?? 0)
    : 0

/**
 * Keeps only the first ten characters, the date. On the 1st of a month the range runs from the 3rd
 * to the 21st.
 */
const dayRange = (now: number) => [2, 20].map((days) => shopTime(now + days * day).slice(0, 10))

function requireShipped(call: OrderCall) {
  const order = requireOrder(call)
  if (order.state !== STATE_WAIT_RECEIVE) throw new Refusal('订单不在待收货状态')
  return order
}

export const endpoints: Endpoints = {
  'POST /pym-order-app/api/auth/order/urge_order'(call: OrderCall): Answer<typeof urgeOrder> {
    const order = requireOrder(call)
    if (!awaitsShipment(order)) throw new Refusal('订单不在待发货状态')
    // One reminder per order; the flag is not reset in these handlers.
    if (order.wishes?.hasReminded) throw new Refusal('已为您催促发货，请耐心等待')
    order.wishes = { ...order.wishes, hasReminded: true }
  },

  'POST /pym-order-app/api/auth/order/priority_delivery'(
    call: OrderCall,
  ): Answer<typeof setPriorityDelivery> {
    const order = requireOrder(call)
    if (!isOffered(order, 'priorityDelivery')) throw new Refusal('该订单不支持优先备货')
    // Priority drops the chosen day, but the changes already used stay counted.
    order.wishes = { ...order.wishes, hasPriority: true, deliveryDay: undefined }
  },

  'GET /pym-order-app/api/auth/order/query/expect_deliver_time'(
    call: OrderCall,
  ): Answer<typeof getExpectDeliverTime> {
    const order = requireOrder(call)
    return {
      userExpectDeliverTime: order.wishes?.deliveryDay,
      optionalDateRange: dayRange(call.now),
      tips: '仓库将在所选日期开始备货，48 小时内发出',
      userExpectEditCount: MAX_DAY_CHANGES,
      userExpectRemainCount: dayChangesLeft(order),
    }
  },

  'GET /pym-order-app/api/auth/order/modify_expect_deliver_time'(
    call: OrderCall<{ userExpectDeliverTime: string }>,
  ): Answer<typeof modifyExpectDeliverTimetDeliverTime> {
    const order = requireOrder(call)
    const deliveryDay = call.fields.userExpectDeliverTime
    const [first, last] = dayRange(call.now) as [string, string]
    if (!dayChangesLeft(order)) throw new Refusal('发货日期已不可修改')
    // Dates are compared as strings, which needs the same year-first, zero-padded form on both
    // sides. The negated condition also refuses an absent date, because comparing with undefined
    // gives false.
    if (!(deliveryDay >= first && deliveryDay <= last)) throw new Refusal('请选择可发货的日期')
    const deliveryDayChanges = (order.wishes?.deliveryDayChanges ?? 0) + 1
    order.wishes = { ...order.wishes, deliveryDay, deliveryDayChanges }
  },

  'GET /pym-order-app/api/auth/order/extend_order_receiveing'(
    call: OrderCall,
  ): Answer<typeof delayOrder> {
    const order = requireShipped(call)
    const receiptDelays = (order.wishes?.receiptDelays ?? 0) + 1
    // The count includes the current request, so the last permitted delay still passes.
    if (receiptDelays > MAX_RECEIPT_DELAYS) throw new Refusal('延长次数已用完')
    order.wishes = { ...order.wishes, receiptDelays }
    // Extends the existing deadline, not the present time, so two delays add six days whenever
    // they are made.
    order.autoReceiveTime! += 3 * day
    return '已延长 3 天'
  },

  'POST /pym-pay-trade/api/auth/trade/order/submit_receiving'(
    call: OrderCall,
  ): Answer<typeof confirmOrder> {
    // markReceived would silently ignore an order in another state; requireShipped turns that case
    // into a refusal.
    markReceived(call.world, requireShipped(call))
  },
}
