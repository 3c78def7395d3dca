/*
 * Makes up a points history for each sample account that has points. Fixed earnings and the points
 * spent on sample orders come first, and one carried-over entry then fills the gap to the balance.
 */
import { day } from '../../durations.ts'
import { sum } from '../../money.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { sampleOrders } from '../orders/order-samples.ts'
import type { PointsEntry } from './entry.ts'

/** The reason of the entry that stands for all the earlier ones. */
export const CARRIED_OVER = '往期积分结转'

const earned = [
  [5, '每日签到'],
  [5, '每日签到'],
  [10, '完成任务：每日逛逛新品'],
  [20, '签到赢好礼'],
  [50, '幸运抽奖'],
] as const

/** A history that adds up to the balances of the sample accounts. */
export function sampleEntries(world: World): PointsEntry[] {
  const daysAgo = (days: number) => now(world) - days * day
  const orders = sampleOrders(world)

  return accounts(world).flatMap(({ uid, points: { bonusPoints, transitBonusPoints } }) => {
    if (!bonusPoints) return []
    const booked: PointsEntry[] = [
      ...earned.map(([points, reason], index) => ({ points, reason, time: daysAgo(index + 1) })),
      ...orders
        .filter((order) => order.uid === uid && order.points)
        .map(({ points, orderNo, createTime }) => ({
          points: -points!,
          reason: '下单使用',
          orderNo,
          time: createTime,
        })),
    ].map((entry) => ({ ...entry, uid }))
    // The fixed earnings make 90, so a balance of 5200 leaves 5110 to carry over. Had an order
    // used 100 points, it would be 5210.
    const rest = bonusPoints - sum(booked, ({ points }) => points)
    // Negative days lie ahead, so these points are booked in five days. They have no order whose
    // receipt could set the date.
    const settlement = { isBooked: false, dueTime: daysAgo(-5) }
    return [
      ...booked,
      { uid, points: rest, reason: CARRIED_OVER, time: daysAgo(30) },
      { uid, points: transitBonusPoints, reason: '好友下单奖励', time: daysAgo(2), settlement },
    ].filter(({ points }) => points)
  })
}
