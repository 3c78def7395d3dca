/*
 * Lets a buyer move an ended order into the recycle bin, take it out again or remove it for good.
 * Nothing is erased: the handlers only rewrite `state`, and `stateBeforeDeletion` carries the old
 * state from removal to restoring. After STATE_DELETED2, `requireOrder` refuses the order as if it
 * did not exist.
 */
import {
  STATE_CANCELED,
  STATE_CLOSED,
  STATE_DELETED,
  STATE_DELETED2,
  STATE_END,
  STATE_FINISH,
} from '@/constants/order'
import type { deleteOrder, deleteOrder2, restoreOrder } from '@/service/order'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'
import { isGift, isPoints } from './terms.ts'

const endedStates = [STATE_FINISH, STATE_END, STATE_CLOSED, STATE_CANCELED]

function requireDeleted(call: OrderCall) {
  const order = requireOrder(call)
  if (order.state !== STATE_DELETED) throw new Refusal('订单不在回收站中')
  return order
}

export const endpoints: Endpoints = {
  'POST /pym-pay-trade/api/auth/trade/order/remove'(call: OrderCall): Answer<typeof deleteOrder> {
    const order = requireOrder(call)
    // A deleted order is not among the ended states, so a second removal cannot overwrite the
    // saved state with STATE_DELETED.
    if (!endedStates.includes(order.state)) throw new Refusal('当前订单状态不可删除')
    order.stateBeforeDeletion = order.state
    order.state = STATE_DELETED
  },

  'POST /pym-pay-trade/api/auth/trade/order/remove_ever'(
    call: OrderCall,
  ): Answer<typeof deleteOrder2> {
    requireDeleted(call).state = STATE_DELETED2
  },

  'GET /pym-order-app/api/auth/order/restore'(call: OrderCall): Answer<typeof restoreOrder> {
    const order = requireDeleted(call)
    // Gifts and points orders can enter the bin, but leave it only by permanent removal.
    if (isGift(order) || isPoints(order)) throw new Refusal('礼品订单和积分订单不可恢复')
    order.state = order.stateBeforeDeletion!
    delete order.stateBeforeDeletion
  },
}
