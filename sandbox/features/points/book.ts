import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import type { PointsEntry } from './entry.ts'
import { CARRIED_OVER, sampleEntries } from './samples.ts'

/** Every change of anybody's points. The balances are on the accounts. */
export const pointsEntries = table('pointsEntries', sampleEntries)

export const isSettling = ({ settlement }: PointsEntry) => settlement?.isBooked === false

export const pointsOf = (world: World, uid: number) =>
  accounts(world).find((account) => account.uid === uid)!.points

/** Adds an entry's points to its balance, or with `sign` -1 takes them out again. */
export function countEntry(world: World, entry: PointsEntry, sign: 1 | -1 = 1) {
  const balances = pointsOf(world, entry.uid)
  const name = isSettling(entry) ? 'transitBonusPoints' : 'bonusPoints'
  // Points have four decimals.
  balances[name] = Number((balances[name] + sign * entry.points).toFixed(4))
}

export function addEntry(world: World, entry: PointsEntry) {
  pointsEntries(world).unshift(entry)
  countEntry(world, entry)
}

/** A sample balance includes its past, so the points come out of what was carried over. */
export function addPastPoints(world: World, entry: PointsEntry) {
  const carriedOver = pointsEntries(world).find(
    ({ uid, reason, points }) =>
      uid === entry.uid && reason === CARRIED_OVER && points > entry.points,
  )
  if (!carriedOver) return addEntry(world, entry)
  carriedOver.points -= entry.points
  pointsEntries(world).push(entry)
}

export const addPoints = (
  world: World,
  uid: number,
  points: number,
  reason: string,
  orderNo?: string,
) => addEntry(world, { uid, points, reason, orderNo, time: now(world) })

export const spendPoints: typeof addPoints = (world, uid, points, reason, orderNo) => {
  if (pointsOf(world, uid).bonusPoints < points) throw new Refusal('积分不足')
  addPoints(world, uid, -points, reason, orderNo)
}
