/*
 * Defines the sign-in promotions and the rules by which they pay prizes. Their dates are offsets
 * in shop days from the world's clock at the time the table is filled, so running, coming and
 * ended promotions are all at hand whatever the day. Sign-ins record the ids of promotions and
 * rules, so these ids must not change once sign-ins exist.
 */
import { PRIZE_LISTING, SIGN_IN_COUNT } from '@/service/sign-in/codes'
import { day } from '../../durations.ts'
import { shopDay, startOfShopDay } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import type { Prize } from '../prizes/prize.ts'

/**
 * A type added here also needs an entry in `prizeCodes`, which is looked up by the prize's type.
 */
export type SignInPrize = Prize & { type: 'points' | 'gift' | 'coupon' | 'lottery' | 'avatarFrame' }

/** Met on reaching `days`, or by signing in on `date`. Each pays a user once. */
export interface Rule {
  id: number
  /**
   * Matched exactly, not as a minimum: the eleventh sign-in meets a rule for 11 days, but not an
   * open one for 9.
   */
  days?: number
  /**
   * Compared as text with the result of `shopDay`, so it must have the same format.
   */
  date?: string
  prize: SignInPrize
  /**
   * A sold-out rule is still met and recorded, but its result reads 发放失败.
   */
  isSoldOut?: boolean
}

export interface Promotion {
  id: number
  name: string
  /** A `SIGN_IN_COUNT` and a `PRIZE_LISTING`. */
  count: number
  listing: number
  /** It runs whatever its dates, and is the one on the points home. */
  isStanding?: boolean
  start: number
  end: number
  everydayPoints?: number
  rules: Rule[]
  cover?: string
}

const points = (num: number) => ({ type: 'points' as const, num })
const gift = (skuId: number) => ({ type: 'gift' as const, skuId })

export const promotions = table('signInPromotions', (world): Promotion[] => {
  const dayAt = (offset: number) => startOfShopDay(now(world)) + offset * day
  const date = (offset: number) => shopDay(dayAt(offset))
  // Both days are included. `period(-1, 5)` covers seven days, from the start of yesterday; taking
  // 1000 off the start of day 6 keeps `end` on day 5, so that `shopDay(end)` names the last day.
  const period = (first: number, last: number) => ({
    start: dayAt(first),
    end: dayAt(last + 1) - 1000,
  })
  const ordinary = { count: SIGN_IN_COUNT.CUMULATIVE, listing: PRIZE_LISTING.ALL }
  const coupon = { type: 'coupon' as const, coupon: COUPONS.signIn }

  return [
    {
      id: 1,
      name: '每日签到',
      count: SIGN_IN_COUNT.CONSECUTIVE,
      listing: PRIZE_LISTING.BY_MONTH,
      isStanding: true,
      ...period(-60, 3650),
      everydayPoints: 5,
      rules: [
        { id: 11, days: 3, prize: points(20) },
        { id: 12, days: 6, prize: gift(132601) },
        { id: 13, days: 30, prize: coupon },
        { id: 14, date: date(31), prize: points(88) },
      ],
    },
    {
      id: 2,
      name: '签到赢好礼',
      ...ordinary,
      ...period(-13, 12),
      rules: [
        { id: 21, days: 3, prize: points(20) },
        { id: 22, days: 5, prize: gift(130801), isSoldOut: true },
        { id: 23, days: 7, prize: gift(132401) },
        { id: 24, days: 11, prize: { ...coupon, num: 2 } },
        { id: 25, days: 15, prize: { type: 'lottery', id: 1 } },
        { id: 26, days: 18, prize: { type: 'avatarFrame', id: 3, name: '新春头像框' } },
        { id: 27, date: date(-8), prize: gift(140101) },
        { id: 28, date: date(0), prize: gift(140701), isSoldOut: true },
        { id: 29, date: date(9), prize: points(100) },
      ],
    },
    { id: 3, name: '七日打卡', ...ordinary, ...period(-1, 5), rules: [] },
    {
      id: 4,
      name: '会员月签到',
      ...ordinary,
      ...period(5, 35),
      cover: 'scenes/dressing-table.webp',
      rules: [{ id: 41, days: 7, prize: points(70) }],
    },
    {
      id: 5,
      name: '上新签到周',
      ...ordinary,
      ...period(-45, -35),
      rules: [{ id: 51, days: 2, prize: points(10) }],
    },
  ]
})

/**
 * The start counts as running, the end does not. On the day the table is filled, promotions 1, 2
 * and 3 run, 4 is still to come and 5 is over.
 */
export const isRunning = ({ isStanding, start, end }: Promotion, time: number) =>
  isStanding || (start <= time && time < end)
