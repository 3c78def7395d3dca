/*
 * Answers the requests around cancelling an order: what to warn of beforehand, whether a payment
 * was begun, and the cancellation itself. Each handler gets its order from requireOrder first.
 * Related orders come from three searches, for child orders, take-along orders and later exchange
 * purchases, and those that can still be cancelled go together with the order.
 */
import { STATE_WAIT_PAYMENT } from '@/constants/order'
import type {
  activityCheck,
  activityPostageCheck,
  requestCancel,
  cancelOrderValid,
  checkHasPay,
  fixOrderState,
} from '@/service/order'
import { ORDER_FROM_TYPE } from '@/service/order/line-types'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import type { World } from '../../world.ts'
import { hasStartedPayment, paymentOf } from '../payment/payments.ts'
import { cancelOrder, childrenOf, markPaid, ordersOf, takeAlongsOf } from './book.ts'
import type { Order } from './order.ts'
import { requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'
import { canCancel } from './terms.ts'

const PROMPT = { WITH_EXCHANGE_GOODS: 1, WITH_TAKE_ALONG: 2, SERVICE_ONLY: 3 }

/** The exchange purchases that this order has made possible and that can still be cancelled. */
const exchangesOf = (world: World, order: Order) =>
  ordersOf(world, order.uid).filter(
    (other) =>
      order.offers?.orderDiscountId &&
      other.fromType === ORDER_FROM_TYPE.EXCHANGE_PURCHASE &&
      other.createTime > order.createTime &&
      canCancel(other),
  )

export const endpoints: Endpoints = {
  'POST /pym-order-app/api/auth/order/cancel/precheck'(
    call: OrderCall,
  ): Answer<typeof activityPostageCheck> {
    const order = requireOrder(call)
    // A prompt set on the order itself takes precedence over those worked out from related orders.
    const prompt = order.offers?.cancelPrompt
    if (prompt) {
      const { type, html, freeShippingId } = prompt
      return { promptType: type, promptContent: html, freeShippingId }
    }
    const related = (promptType: number, goods: string) => ({
      promptType,
      promptContent: `<p>该订单含有<b>${goods}</b>，取消后关联订单将一并取消。</p>`,
      orderNo: order.orderNo,
      mainOrderNo: order.mainOrderNo,
    })
    // Child orders are reported before take-along ones, since the answer has room for one prompt.
    // They count in any state, take-along orders only while they can be cancelled.
    if (childrenOf(call.world, order).length) return related(PROMPT.WITH_EXCHANGE_GOODS, '换购商品')
    const hasTakeAlong = takeAlongsOf(call.world, order).some(canCancel)
    return hasTakeAlong ? related(PROMPT.WITH_TAKE_ALONG, '顺手带商品') : {}
  },

  'POST /pym-order-app/api/auth/order/cancel/activity_check': (
    call: OrderCall,
  ): Answer<typeof activityCheck> => !exchangesOf(call.world, requireOrder(call)).length,

  'GET /pym-activity/api/auth/activity/cancel_order/valid': (
    call: OrderCall,
  ): Answer<typeof cancelOrderValid> => requireOrder(call).offers?.cancelWarning ?? '',

  'POST /pym-order-app/api/auth/order/confirm_cancel'(call: OrderCall): Answer<typeof checkHasPay> {
    // Succeeds without a body; the refusal is the only other outcome.
    if (!hasStartedPayment(call.world, requireOrder(call).orderNo)) {
      throw new Refusal('该订单未发起过支付')
    }
  },

  'POST /pym-order-app/api/auth/order/correct_order_state'(
    call: OrderCall,
  ): Answer<typeof fixOrderState> {
    const order = requireOrder(call)
    // Catches up when a payment is recorded but the order still waits for it. In any other state
    // the request changes nothing, so it can be repeated.
    if (order.state === STATE_WAIT_PAYMENT && paymentOf(call.world, order.orderNo)) {
      markPaid(call.world, order)
    }
  },

  /** What was bought on the strength of the order is cancelled with it. */
  'POST /pym-pay-trade/api/auth/trade/order/cancel'(
    call: OrderCall<{ reason: string }>,
  ): Answer<typeof requestCancel> {
    const { world, fields } = call
    const order = requireOrder(call)
    if (!canCancel(order)) throw new Refusal('当前订单状态不可取消')
    // Checked here as well as in the precheck, because a client can send this request without
    // asking first.
    if (order.offers?.cancelPrompt?.type === PROMPT.SERVICE_ONLY) {
      throw new Refusal('该订单请联系客服取消')
    }
    // The related orders are collected and filtered before the first one is cancelled, while the
    // states are still unchanged. An order found by two searches is cancelled once, as cancelOrder
    // ignores the second call.
    const related = [childrenOf, takeAlongsOf, exchangesOf].flatMap((find) => find(world, order))
    for (const one of [order, ...related.filter(canCancel)]) {
      // An empty reason is stored as undefined.
      cancelOrder(world, one, fields.reason || undefined)
    }
    // Names the points of the requested order alone; related orders get theirs back without being
    // mentioned.
    return order.points ? { tips: `已退回 ${order.points} 积分` } : {}
  },
}
