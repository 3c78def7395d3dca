/*
 * Keeps the lucky numbers of all bags, from the samples over newly taken ones to the draw and the
 * payout. On each clock tick, a bag whose time has come is drawn once, and prizes that are due are
 * credited to their owners. The numbers are changed in place, so handlers that read the table see
 * the results. New numbers go to the end, which keeps those of one bag in the order they were
 * taken.
 */
import { randomInt } from 'node:crypto'
import { day, hour } from '../../durations.ts'
import { clockTick } from '../../events.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { creditPrize } from '../prizes/credit.ts'
import type { Prize } from '../prizes/prize.ts'
import { bags, prizePool } from './bags.ts'
import type { Bag } from './bags.ts'

export interface LuckyNumber {
  id: number
  bagId: number
  /** Missing for the numbers of shoppers without an account. */
  uid?: number
  luckyNo: string
  time: number
  prize?: Prize
  isPaid?: boolean
  /** The user has acknowledged its result. */
  isSeen?: boolean
}

const NEIGHBOURS = 14

/** By bag: the account of each of its first numbers. In a drawn bag they win in this order. */
const sampleOwners: Record<number, number[]> = {
  3: [6022],
  4: [6020, 6020, 6022, 6022, 6022, 6023, 6023, 6023],
}

function sampleNumbers(bag: Bag): LuckyNumber[] {
  // Spreading the empty array turns its holes into real `undefined` entries, which `map` would
  // otherwise skip.
  const owners = [...(sampleOwners[bag.id] ?? []), ...Array<undefined>(NEIGHBOURS)]
  // The last of these lose.
  if (bag.isDrawn) owners.push(6021, 6020)
  // Owners and pool are matched by index. In bag 4 the pool has 11 entries: the first 8 go to the
  // named accounts, 3 to neighbours, and the rest lose.
  const pool = bag.isDrawn ? prizePool(bag) : []
  return owners.map((uid, index) => ({
    id: bag.id * 100 + index,
    bagId: bag.id,
    uid,
    luckyNo: String(20_481_573 + (((bag.id * 20 + index) * 7_654_321) % 79_000_000)),
    time: bag.startTime + index * hour,
    prize: pool[index],
    isSeen: bag.isDrawn && uid !== 6020,
  }))
}

/**
 * Bags that haven't started or were cancelled get no sample numbers.
 */
export const numbers = table('luckyNumbers', (world) =>
  bags(world)
    .filter(({ startTime, isCancelled }) => startTime < now(world) && !isCancelled)
    .flatMap(sampleNumbers),
)

export const numbersIn = (world: World, { id }: Bag) =>
  numbers(world).filter(({ bagId }) => bagId === id)

/**
 * Without the check of `uid`, a visitor who isn't logged in would match all the neighbours'
 * numbers, whose `uid` is undefined too.
 */
export const numbersOf = (world: World, bag: Bag, uid?: number) =>
  numbersIn(world, bag).filter((number) => uid && number.uid === uid)

export function drawNumber(world: World, bag: Bag, uid: number): string {
  // Padding keeps eight digits, so 42 becomes 00000042.
  const luckyNo = String(randomInt(100_000_000)).padStart(8, '0')
  // Draws again if any bag already has this number.
  if (numbers(world).some((one) => one.luckyNo === luckyNo)) return drawNumber(world, bag, uid)
  // Continues after the highest id: with the samples ending at 613, the first new one is 614.
  const id = Math.max(...numbers(world).map((one) => one.id)) + 1
  numbers(world).push({ id, bagId: bag.id, uid, luckyNo, time: now(world) })
  return luckyNo
}

/** Cash takes fifteen working days, and coupons are issued on the next day. */
const payoutDelays: Partial<Record<Prize['type'], number>> = { amount: 21 * day, coupon: day }

export const payoutTime = ({ lotteryTime }: Bag, { type }: Prize) =>
  lotteryTime + (payoutDelays[type] ?? 0)

function drawWinners(world: World, bag: Bag) {
  const pool = prizePool(bag)
  // Random ranks are at least 0, so -1 puts the favoured user's numbers first.
  const rankOf = ({ uid }: LuckyNumber) => (uid && uid === bag.favouredUid ? -1 : Math.random())
  // Each rank is fixed before sorting, as a comparison that draws anew each time would give no
  // consistent order. Places beyond the pool get `undefined`, which means no prize.
  numbersIn(world, bag)
    .map((number) => ({ number, rank: rankOf(number) }))
    .sort((one, other) => one.rank - other.rank)
    .forEach(({ number }, place) => (number.prize = pool[place]))
  bag.isDrawn = true
}

clockTick.on((world, time) => {
  for (const bag of bags(world)) {
    if (bag.isCancelled || time < bag.lotteryTime) continue
    // Comes before the payout loop, so prizes without a delay are credited in the same tick.
    if (!bag.isDrawn) drawWinners(world, bag)
    for (const number of numbersIn(world, bag)) {
      const { uid, prize, isPaid } = number
      if (!uid || !prize || isPaid || time < payoutTime(bag, prize)) continue
      // Later ticks visit this number again, and the mark keeps them from crediting the prize
      // twice.
      number.isPaid = true
      creditPrize(world, uid, prize, bag.title)
    }
  }
})
