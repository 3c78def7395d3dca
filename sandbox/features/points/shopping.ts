/*
 * Gives points for shopping by listening to orders and the clock. Payment adds a settling entry,
 * receipt sets its due time, and a clock tick books it once that has come. A refund lowers an
 * unsettled entry, but answers a booked one with a new negative entry.
 */
import { day } from '../../durations.ts'
import { clockTick } from '../../events.ts'
import { sum } from '../../money.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { orderPaid, orderReceived, orderRefunded } from '../orders/order-events.ts'
import type { Order, OrderLine } from '../orders/order.ts'
import { addEntry, addPoints, countEntry, isSettling, pointsEntries } from './book.ts'
import type { PointsEntry } from './entry.ts'

const TIME_TO_SETTLE = 7 * day

function earnsDouble(world: World, { goodsId }: OrderLine) {
  const { traits = [], labels = [] } = findProduct(world, goodsId) ?? {}
  return traits.includes('doublePoints') || labels.includes('会员双倍积分')
}

/**
 * One point for each whole yuan that stays paid, without the freight, and two for double-points
 * goods. A refund is spread over all goods of the order.
 */
function pointsFor(world: World, { total, refunded = 0, costs, lines }: Order) {
  const paid = total - sum(costs, ({ type, amount }) => (type === 'freight' ? amount : 0))
  // Also keeps the division below from meeting a paid amount of 0.
  if (paid <= refunded) return 0
  const doubled = sum(lines, (line) => (earnsDouble(world, line) ? line.paid : 0))
  // With 20000 cents paid, 5000 of them for double-points goods, and 5000 refunded, 25000 * 15000
  // / 20000 / 100 is 187.5, so 187 points.
  return Math.floor(((paid + doubled) * (paid - refunded)) / paid / 100)
}

/**
 * Entries for spent or withdrawn points can bear the same order number, but have no settlement.
 */
const entryOf = (world: World, { orderNo }: Order) =>
  pointsEntries(world).find((entry) => entry.orderNo === orderNo && entry.settlement)

/**
 * Taken out before the change and counted again after it, since the settlement decides which
 * balance is meant. Booking 193 points thus moves them from one balance to the other.
 */
function amend(world: World, entry: PointsEntry, changes: Partial<PointsEntry>) {
  countEntry(world, entry, -1)
  countEntry(world, Object.assign(entry, changes))
}

orderPaid.on((world, order) => {
  const { uid, orderNo } = order
  const points = pointsFor(world, order)
  if (!points) return
  const settlement = { isBooked: false }
  addEntry(world, { uid, points, orderNo, reason: '购物得积分', time: now(world), settlement })
})

orderReceived.on((world, order) => {
  const settlement = entryOf(world, order)?.settlement
  if (settlement) settlement.dueTime = order.completeTime! + TIME_TO_SETTLE
})

orderRefunded.on((world, order, cents) => {
  const entry = entryOf(world, order)
  if (!entry) return
  if (isSettling(entry)) return amend(world, entry, { points: pointsFor(world, order) })
  // `refunded` already includes this refund, so it is taken off again to get the points before it.
  const before = pointsFor(world, { ...order, refunded: order.refunded! - cents })
  const lost = before - pointsFor(world, order)
  if (lost) addPoints(world, order.uid, -lost, '退款收回', order.orderNo)
})

clockTick.on((world, time) => {
  for (const entry of pointsEntries(world).filter(isSettling)) {
    const { dueTime = Infinity } = entry.settlement!
    // Dated to the due time, even if the clock jumped far past it.
    if (dueTime <= time) amend(world, entry, { time: dueTime, settlement: { isBooked: true } })
  }
})
