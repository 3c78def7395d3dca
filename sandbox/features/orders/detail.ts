/*
 * Answers the order detail request: it checks the caller's access to the order, describes it, and
 * lets listeners extend the answer for an after-sale application.
 */
import type { requestOrderDetail } from '@/service/order'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { describeDetail } from './detail-fields.ts'
import { orderOfferedForAftersale } from './order-events.ts'
import { requireFollowedOrder, requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/detail': (
    call: OrderCall<{ flag?: string; pageSource?: string }>,
  ): Answer<typeof requestOrderDetail> => {
    const isFollowing = call.fields.pageSource === 'giveGifts'
    // Which check applies depends on the page that asks. Both throw or yield the order, so nothing
    // below handles a missing one.
    const order = isFollowing ? requireFollowedOrder(call) : requireOrder(call)
    const answer = describeDetail(call.world, order)
    if (call.fields.flag === 'aftersale') orderOfferedForAftersale.emit(call.world, order, answer)
    return answer
  },
}
