import { day } from '../../durations.ts'
import { clockTick } from '../../events.ts'
import { sum } from '../../money.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { orderPaid, orderReceived, orderRefunded } from '../orders/order-events.ts'
import type { Order } from '../orders/order.ts'
import { addEntry, addPoints, countEntry, isSettling, pointsEntries } from './book.ts'
import type { PointsEntry } from './entry.ts'

const TIME_TO_SETTLE = 7 * day

/** One point for each whole yuan that stays paid, without the freight. */
function pointsFor({ total, refunded = 0, costs }: Order) {
  const freight = sum(costs, ({ type, amount }) => (type === 'freight' ? amount : 0))
  return Math.max(0, Math.floor((total - freight - refunded) / 100))
}

const entryOf = (world: World, { orderNo }: Order) =>
  pointsEntries(world).find((entry) => entry.orderNo === orderNo && entry.settlement)

function amend(world: World, entry: PointsEntry, changes: Partial<PointsEntry>) {
  countEntry(world, entry, -1)
  countEntry(world, Object.assign(entry, changes))
}

orderPaid.on((world, order) => {
  const { uid, orderNo } = order
  const points = pointsFor(order)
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
  if (isSettling(entry)) return amend(world, entry, { points: pointsFor(order) })
  const lost = pointsFor({ ...order, refunded: order.refunded! - cents }) - pointsFor(order)
  if (lost) addPoints(world, order.uid, -lost, '退款收回', order.orderNo)
})

clockTick.on((world, time) => {
  for (const entry of pointsEntries(world).filter(isSettling)) {
    const { dueTime = Infinity } = entry.settlement!
    if (dueTime <= time) amend(world, entry, { time: dueTime, settlement: { isBooked: true } })
  }
})
