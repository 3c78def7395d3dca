/*
 * Joins several unpaid orders under one new number, so that a single payment can settle them. The
 * request is checked in full first: the state of the orders, the mix of kinds and the total that
 * the buyer saw. Only then is a number made and noted on each order, so a refusal changes nothing.
 */
import { STATE_WAIT_PAYMENT } from '@/constants/order'
import type { requestMerge } from '@/service/order'
import { TAKE_ALONG_DEPENDENT } from '@/service/order/line-types'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { cents, sum } from '../../money.ts'
import { childrenOf, newMainOrderNo } from './book.ts'
import { takeAlongState } from './describe.ts'
import { requireOrder } from './own-order.ts'
import type { OrderCall } from './own-order.ts'
import { isPoints } from './terms.ts'

const NOT_ALLOWED = 100001
const OUTDATED = 908001

export const endpoints: Endpoints = {
  /** The new number is paid like a main order's. Each order can still be paid under its own. */
  'POST /pym-order-engine/api/auth/order/trade/merge_order'(
    call: OrderCall<{ mergeOrders?: string[]; totalAmt: number | string }>,
  ): Answer<typeof requestMerge> {
    const { world, fields } = call
    const named = (fields.mergeOrders ?? []).map((orderNo) => requireOrder(call, orderNo))
    // Child orders are paid along with their main order. The set drops repeats, such as an order
    // named twice or a child named beside its main order, which would otherwise count double in
    // the total.
    const merged = [...new Set(named.flatMap((order) => [order, ...childrenOf(world, order)]))]
    if (!merged.length) throw new Refusal('请选择要支付的订单')
    if (merged.some(({ state }) => state !== STATE_WAIT_PAYMENT)) {
      throw new Refusal('订单状态已变化，请重新选择', OUTDATED)
    }
    // A points order may still come alone; it is refused only beside others.
    if (named.length > 1 && named.some(isPoints)) {
      throw new Refusal('积分订单不支持合并支付，请单独支付', NOT_ALLOWED)
    }
    if (named.some((order) => takeAlongState(world, order) === TAKE_ALONG_DEPENDENT)) {
      throw new Refusal('请先支付顺手带商品的主订单', NOT_ALLOWED)
    }
    // Compared in whole cents, which avoids rounding trouble with decimal amounts. The sum
    // includes the child orders.
    if (cents(fields.totalAmt) !== sum(merged, ({ total }) => total)) {
      throw new Refusal('订单金额已变化，请重新选择', OUTDATED)
    }
    const mainOrderNo = newMainOrderNo(world)
    for (const order of merged) (order.mergedNos ??= []).push(mainOrderNo)
    return {
      mainOrderNo,
      autoCancelTime: Math.min(...merged.map(({ autoCancelTime }) => autoCancelTime!)),
      wxFriendPay: Number(!named.some(isPoints)),
    }
  },
}
