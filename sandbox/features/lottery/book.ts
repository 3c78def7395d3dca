/*
 * Keeps a ledger of lottery chances and derives each balance from it. bookChances adds gains, uses
 * and lapses as separate entries at the front, and chancesLeft sums a player's entries afresh on
 * each call, so no stored balance can drift. Two listeners also write to the ledger: a credited
 * lottery prize adds chances, and a clock tick lapses what is left once a lottery has ended.
 */
import { CHANCE_STATE } from '@/service/lottery/codes'
import { day, hour } from '../../durations.ts'
import { clockTick } from '../../events.ts'
import { sum } from '../../money.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { prizeCredited } from '../prizes/credit.ts'
import { lotteries } from './lotteries.ts'

export interface Player {
  uid: number
  lotteryId: number
}

export interface ChanceEntry extends Player {
  title: string
  /** A `CHANCE_STATE`. */
  state: number
  /**
   * The state decides whether this adds or subtracts, so a use of 12 chances is stored as 12, not
   * -12.
   */
  num: number
  time: number
  /** The rule and the order that earned it. */
  ruleId?: number
  orderNo?: string
}

const { GAINED, USED, LAPSED } = CHANCE_STATE

function sampleEntries(world: World): ChanceEntry[] {
  const entry = (uid: number, lotteryId: number, title: string, num: number, age: number) => ({
    uid,
    lotteryId,
    title,
    num,
    state: GAINED,
    time: now(world) - age,
  })
  // The beauty orders that took part in other campaigns too.
  const purchase = (uid: number) => ({
    ...entry(uid, 1, '购买商品', 1, 6 * day),
    ruleId: 1,
    orderNo: ordersOf(world, uid).find(({ offers }) => offers?.freebies)?.orderNo,
  })
  // For user 6022 in lottery 1 the balance is 1 + 15 - 12 - 1 = 3, and the 12 used match the 12
  // sample draws in draws.ts.
  return [
    { ...entry(6022, 1, '参与抽奖', 12, 5 * hour), state: USED },
    { ...entry(6022, 1, '赠送的机会已过期', 1, 2 * day), state: LAPSED },
    purchase(6022),
    purchase(6020),
    entry(6022, 1, '会员赠送', 15, 9 * day),
    ...[2, 3, 4].map((lotteryId) => entry(6022, lotteryId, '会员赠送', 3, 9 * day)),
    entry(6021, 1, '新人赠送', 1, 9 * day),
  ]
}

/** Every change of anybody's chances, the newest first. */
const entries = table('lotteryChances', sampleEntries)

export const entriesOf = (world: World, { uid, lotteryId }: Player) =>
  entries(world).filter((entry) => entry.uid === uid && entry.lotteryId === lotteryId)

export const entriesOfOrder = (world: World, orderNo: string) =>
  entries(world).filter((entry) => entry.orderNo === orderNo)

export const chancesLeft = (world: World, player: Player) =>
  sum(entriesOf(world, player), ({ state, num }) => (state === GAINED ? num : -num))

/** Without further fields, the player gains one chance. */
export function bookChances(
  world: World,
  { uid, lotteryId }: Player,
  title: string,
  more?: Partial<ChanceEntry>,
) {
  entries(world).unshift({
    uid,
    lotteryId,
    title,
    num: 1,
    state: GAINED,
    time: now(world),
    ...more,
  })
}

prizeCredited.on((world, uid, prize) => {
  if (prize.type !== 'lottery') return
  // An undefined num would override the default of 1 in bookChances, hence the fallback here.
  bookChances(world, { uid, lotteryId: prize.id }, '活动奖励', { num: prize.num ?? 1 })
})

clockTick.on((world, time) => {
  for (const { id, endTime } of lotteries(world).filter((one) => one.endTime <= time)) {
    // filter returns a new array, so the entries booked inside the loop are not visited.
    for (const entry of entries(world).filter(({ lotteryId }) => lotteryId === id)) {
      // The balance is read again for each entry: a player's first entry lapses all that is left,
      // so the later ones, and later ticks, find 0 and book nothing.
      const num = chancesLeft(world, entry)
      if (num) bookChances(world, entry, '活动已结束', { num, state: LAPSED, time: endTime })
    }
  }
})
