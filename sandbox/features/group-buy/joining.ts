/*
 * Ties group-buys to the course of an order through event handlers. A purchase is checked when
 * priced, a paid order waits for its group, and the wait finishes either when the group fills or
 * when a clock tick finds that it ended unfilled. The group's `fullTimes` decide which of the two
 * applies.
 */
import { STATE_GROUP_WAIT, STATE_WAIT_PAYMENT, STATE_WAIT_SEND } from '@/constants/order'
import { clockTick } from '../../events.ts'
import { Refusal } from '../../gateway/call.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { findItem } from '../checkout/items.ts'
import { purchasePriced } from '../checkout/purchase.ts'
import { cancelOrder, orders } from '../orders/book.ts'
import { orderDetailed, orderPaid } from '../orders/order-events.ts'
import { fullTime, hasEnded, hasFailed, openIndex, requireGroup } from './groups.ts'
import type { Group } from './groups.ts'
import { groupOrders, holdsPlace, membersOf } from './members.ts'

/** The `groupState` of an order's detail. */
const ORDER_GROUP = { FAILED: 1, FORMING: 2 }

export function checkSubGroup(world: World, id: number, subGroupIndex = 0) {
  // The open group is the highest index allowed: with two full groups in an untimed one, 1 to 3
  // pass. A missing index becomes 0 and is refused.
  const exists = subGroupIndex >= 1 && subGroupIndex <= openIndex(requireGroup(world, id))
  if (!exists) throw new Refusal('该团不存在，请返回重新参团')
}

/** Once a group is full, its orders may be shipped. */
export function releaseIfFull(world: World, group: Group, subGroupIndex: number) {
  // This counts members, not orders, so a buyer's second order doesn't bring the group nearer to
  // full.
  if (membersOf(world, group, subGroupIndex).length < group.size) return
  // Only the first time is kept. A timed group goes on taking buyers, and holdsPlace compares
  // cancellations with this moment, so it must not move.
  group.fullTimes[subGroupIndex - 1] ??= now(world)
  for (const order of groupOrders(world, group, subGroupIndex)) {
    // Only waiting orders move on, so unpaid or cancelled ones keep their state when the group
    // fills.
    if (order.state === STATE_GROUP_WAIT) order.state = STATE_WAIT_SEND
  }
}

purchasePriced.on((world, _buyer, purchase) => {
  if (purchase.kind !== 'direct' || !purchase.groupBuyActId) return
  const group = requireGroup(world, purchase.groupBuyActId)
  const { product } = findItem(world, purchase.skuId, purchase.nums)
  if (!group.goodsIds.includes(product.id)) throw new Refusal('该商品未参加拼团')
  if (now(world) < group.startTime) throw new Refusal('拼团活动未开始')
  if (hasEnded(world, group)) throw new Refusal('拼团活动已结束')
})

orderPaid.on((world, order) => {
  const { groupBuyActId, subGroupIndex } = order.options
  if (!groupBuyActId) return
  // Must come before releaseIfFull, which passes over orders in any other state. In a group that
  // is already full, the order is then released at once.
  order.state = STATE_GROUP_WAIT
  releaseIfFull(world, requireGroup(world, groupBuyActId), subGroupIndex!)
})

clockTick.on((world) => {
  for (const order of orders(world)) {
    const { groupBuyActId, subGroupIndex } = order.options
    // Unpaid orders count too, as they can no longer join a group that has ended unfilled.
    const isWaiting = order.state === STATE_GROUP_WAIT || order.state === STATE_WAIT_PAYMENT
    if (!groupBuyActId || !isWaiting) continue
    if (hasFailed(world, requireGroup(world, groupBuyActId), subGroupIndex!)) {
      cancelOrder(world, order, '拼团未成功')
    }
  }
})

orderDetailed.on((world, order, answer) => {
  const { groupBuyActId, subGroupIndex } = order.options
  if (!groupBuyActId) return
  const group = requireGroup(world, groupBuyActId)
  Object.assign(answer, { groupId: group.id, groupName: group.name })
  // An order cancelled at or after the end of an unfilled group still holds its place, so it can
  // show the failure. Unpaid orders and those withdrawn earlier get no `groupState`.
  if (fullTime(group, subGroupIndex!) || !holdsPlace(group, order)) return
  answer.groupState = hasEnded(world, group) ? ORDER_GROUP.FAILED : ORDER_GROUP.FORMING
})
