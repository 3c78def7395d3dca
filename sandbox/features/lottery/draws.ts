/*
 * Runs a draw and keeps the results. makeDraw checks the lottery's status and the player's
 * balance, uses one chance, picks an award, pays it and records the draw. The steps share the
 * chance ledger in book.ts and the outcomes fixed by the panel. payAward has the last word on the
 * outcome, as a free order can still turn into a miss.
 */
import { CHANCE_STATE, LOTTERY_STATUS } from '@/service/lottery/codes'
import { day, hour } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { creditPrize } from '../prizes/credit.ts'
import { bookChances, chancesLeft } from './book.ts'
import type { Player } from './book.ts'
import { orderToMakeFree } from './free-orders.ts'
import { statusOf } from './lottery.ts'
import type { Award, Lottery } from './lottery.ts'

export interface Draw extends Player {
  time: number
  /** `MISS` for no prize. */
  awardId: number
  freeOrderNo?: string
  isExpired?: boolean
  liveName?: string
}

export const MISS = 0

/** The newest first. */
export const draws = table('lotteryDraws', (world): Draw[] => {
  const freeOrderNo = ordersOf(world, 6022).find(
    ({ offers }) => offers?.freeOrder === 'won',
  )?.orderNo
  // Ages run from 5 to 60 hours in steps of 5, which keeps the list newest first.
  const recent = [1, MISS, 2, 3, 4, 5, MISS, 6, 7, MISS, 2, MISS].map((awardId, index) => ({
    uid: 6022,
    lotteryId: 1,
    time: now(world) - (index + 1) * 5 * hour,
    awardId,
    freeOrderNo: awardId === 4 ? freeOrderNo : undefined,
  }))
  // 45 days ago falls inside lottery 7's run, which lasted from 60 to 35 days before today.
  const old = { uid: 6022, lotteryId: 7, awardId: 1, time: now(world) - 45 * day }
  return [...recent, { ...old, isExpired: true, liveName: '居家好物专场' }]
})

/** The outcomes that the panel has fixed, by lottery. Each holds for one draw. */
export const nextAwardIds = table('lotteryNextAwards', (): Record<number, number> => ({}))

function pickAward(world: World, { id, awards }: Lottery): Award | undefined {
  const fixedId = nextAwardIds(world)[id]
  delete nextAwardIds(world)[id]
  // Compared with undefined because a fixed miss is 0; find then matches no award and the draw
  // misses.
  if (fixedId !== undefined) return awards.find((award) => award.id === fixedId)
  let roll = Math.random() * 100
  // Each award takes its odds off the roll until it drops below 0. With odds of 5, 25 and 20, a
  // roll of 28 goes to 23, then to -2, and picks the second award. The seven awards add up to 75,
  // so a roll of 75 or more misses.
  return awards.find(({ odds }) => (roll -= odds) < 0)
}

/** Pays the award, and returns what the draw's record says about it. */
function payAward(world: World, uid: number, { id, prize }: Award, source: string) {
  switch (prize.type) {
    case 'other':
      return { awardId: id }
    case 'freeOrder': {
      const order = orderToMakeFree(world, uid)
      // With no order to make free, the draw is recorded as a miss and the chance stays used.
      if (!order) return { awardId: MISS }
      // This only marks the order; the money is credited on receipt, in free-orders.ts.
      order.offers = { ...order.offers, freeOrder: 'won' }
      return { awardId: id, freeOrderNo: order.orderNo }
    }
    default:
      creditPrize(world, uid, prize, source)
      return { awardId: id }
  }
}

export function makeDraw(world: World, lottery: Lottery, uid: number): Draw {
  const player = { uid, lotteryId: lottery.id }
  const status = statusOf(lottery, now(world))
  if (status === LOTTERY_STATUS.NOT_STARTED) throw new Refusal('抽奖尚未开始')
  if (status === LOTTERY_STATUS.ENDED) throw new Refusal('抽奖已结束')
  if (!chancesLeft(world, player)) throw new Refusal('您的抽奖次数不足！')

  // The refusals above come before this first change, so a refused draw costs no chance.
  bookChances(world, player, '参与抽奖', { state: CHANCE_STATE.USED })
  const award = pickAward(world, lottery)
  const outcome = award ? payAward(world, uid, award, lottery.title) : { awardId: MISS }
  const draw = { ...player, ...outcome, time: now(world) }
  draws(world).unshift(draw)
  return draw
}
