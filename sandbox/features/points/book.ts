import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'

export interface PointsEntry {
  uid: number
  /** Negative when points were spent. */
  points: number
  reason: string
  time: number
}

/** Every change of anybody's points, the newest first. The balances are on the accounts. */
export const pointsEntries = table('pointsEntries', (): PointsEntry[] => [])

export const pointsOf = (world: World, uid: number) =>
  accounts(world).find((account) => account.uid === uid)!.points

export function addPoints(world: World, uid: number, points: number, reason: string) {
  const balance = pointsOf(world, uid)
  // Points have four decimals.
  balance.bonusPoints = Number(((balance.bonusPoints ?? 0) + points).toFixed(4))
  pointsEntries(world).unshift({ uid, points, reason, time: now(world) })
}

export function spendPoints(world: World, uid: number, points: number, reason: string) {
  if ((pointsOf(world, uid).bonusPoints ?? 0) < points) throw new Refusal('积分不足')
  addPoints(world, uid, -points, reason)
}
