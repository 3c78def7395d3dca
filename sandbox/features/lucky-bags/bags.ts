/*
 * Holds the lucky bags of a world and the rules that depend on a bag alone: its status and the
 * prizes it hands out. The sample times are relative to the world's clock, so each stage of a bag
 * can be seen whenever the world is created. Other modules change the bags in place, for example
 * to set `isDrawn` or an earlier draw time.
 */
import { BAG_STATUS } from '@/service/blessing-bag/codes'
import { day, hour } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import type { Prize } from '../prizes/prize.ts'

/** Each of its prizes goes to `winners` numbers. */
export interface Tier {
  name: string
  prizes: Prize[]
  winners: number
}

export interface Bag {
  id: number
  title: string
  groupName?: string
  /** A file of the picture host. */
  cover?: string
  startTime: number
  endTime: number
  lotteryTime: number
  tiers: Tier[]
  isCancelled?: boolean
  isDrawn?: boolean
  /** The user whose numbers the panel lets win. */
  favouredUid?: number
}

export const NUMBERS_PER_USER = 3

const watch: Tier = { name: '一等奖', prizes: [{ type: 'gift', skuId: 110101 }], winners: 1 }
const cash: Prize = { type: 'amount', num: 8.8, isCompensation: true }

const twoPrizes: Tier[] = [watch, { name: '二等奖', prizes: [cash], winners: 3 }]

/**
 * Makes a pool of 11 entries: 1 watch, 2 × 2 from the second tier and 2 × 3 from the third.
 */
const manyPrizes: Tier[] = [
  watch,
  {
    name: '二等奖',
    prizes: [cash, { type: 'coupon', coupon: COUPONS.beauty }],
    winners: 2,
  },
  {
    name: '三等奖',
    prizes: [
      { type: 'points', num: 100 },
      { type: 'lottery', id: 1 },
      { type: 'achievement', id: 1, name: '锦鲤证书' },
    ],
    winners: 2,
  },
]

export const bags = table('luckyBags', (world): Bag[] => {
  // Rounds down to the full hour, so 14:37 becomes 14:00.
  const thisHour = now(world) - (now(world) % hour)
  // Offsets are in days from this hour. Negative ones lie in the past, and fractions work too.
  const days = (start: number, end: number, lottery: number) => ({
    startTime: thisHour + start * day,
    endTime: thisHour + end * day,
    lotteryTime: thisHour + lottery * day,
  })
  const weekly = (issue: number) => ({
    title: `每周福袋 第${issue}期`,
    groupName: '每周福袋',
    tiers: manyPrizes,
  })
  const single = { tiers: twoPrizes, ...days(-1, 6, 7) }
  // Later properties win, so the `tiers` of bag 2 replace those from `weekly`. Bag 3 has ended but
  // is drawn only in a day. Bag 4 was drawn half a day ago, which leaves its coupons and cash
  // still to be paid.
  return [
    { id: 1, ...weekly(12), ...days(-4, 3, 4) },
    { id: 2, ...weekly(13), ...days(3, 10, 11), tiers: twoPrizes },
    { id: 3, ...weekly(11), ...days(-11, -4, 1) },
    { id: 4, ...weekly(10), ...days(-18, -11, -0.5), isDrawn: true },
    { id: 5, ...single, title: '周末加场福袋', isCancelled: true },
    { id: 6, ...single, title: '新年福袋', cover: 'scenes/new-year.webp' },
  ]
})

/**
 * A missing id becomes `NaN`, which equals no id, and so ends in the same refusal as an unknown
 * one.
 */
export function requireBag(world: World, id?: number | string) {
  const bag = bags(world).find((one) => one.id === Number(id))
  if (!bag) throw new Refusal('活动不存在')
  return bag
}

/**
 * The flags go before the times, since a cancelled bag may still be within its period. The end
 * itself no longer counts as running, and a bag past its draw time is awaiting until `isDrawn` is
 * set.
 */
export function statusOf({ isCancelled, isDrawn, startTime, endTime }: Bag, time: number) {
  if (isCancelled) return BAG_STATUS.CANCELLED
  if (isDrawn) return BAG_STATUS.DRAWN
  if (time < startTime) return BAG_STATUS.NOT_STARTED
  return time < endTime ? BAG_STATUS.RUNNING : BAG_STATUS.AWAITING_DRAW
}

/** One entry for each number that wins, the best prize first. */
export const prizePool = ({ tiers }: Bag) =>
  tiers.flatMap(({ prizes, winners }) => Array.from({ length: winners }, () => prizes).flat())
