/*
 * Defines the sample purchase rewards and the test for whether a step is reached. A reward is a
 * contest with rivals and tiers, extended by steps that depend on the buyer's own score. The
 * paying code and the pages both read this list and share hasReached, so what is shown as finished
 * is also what gets paid.
 */
import { INDEX_TYPE } from '@/service/campaign-codes'
import { inCategory } from '../campaigns/purchases.ts'
import { ended, running, upcoming } from '../campaigns/schedule.ts'
import type { Prize } from '../prizes/prize.ts'
import { certificate, chances, coupon, frame, gift, points } from '../prizes/samples.ts'
import type { Contest } from './standings.ts'

export interface Step {
  /** Amounts are in cents. */
  total: number
  /** The step also requires this place or a better one. */
  lastPlace?: number
  prize: Prize
}

/** A purchase reward. Its tiers have one prize each. */
export interface Reward extends Contest {
  /**
   * In rising order of total, because the paying code takes the last reached step as the highest.
   * Each total may occur once per reward, as it is part of the key that marks a step as paid.
   */
  steps: Step[]
  /**
   * Pays as soon as an order is paid, instead of at the end of the campaign.
   */
  paysAtOnce?: boolean
  /**
   * Without it only the highest reached step pays: 20000 cents in reward 2 bring the prize of the
   * 19900 step and none of the lower ones.
   */
  paysEveryStep?: boolean
}

const tiers = [
  { lastPlace: 1, prizes: [gift(110101)] },
  { lastPlace: 3, prizes: [gift(130501)] },
  { lastPlace: 10, prizes: [points(300)] },
]

const orderSteps = [
  { total: 2, prize: points(100) },
  { total: 3, prize: gift(141001) },
  { total: 5, prize: chances(2) },
  { total: 8, prize: coupon() },
  { total: 12, prize: gift(130401) },
]

/**
 * In cents, so the first step is reached at 9.90 yuan.
 */
const amountSteps: Step[] = [
  { total: 990, prize: points(20) },
  { total: 4900, prize: { type: 'amount', num: 2 } },
  { total: 9900, prize: chances(1) },
  { total: 14_900, prize: certificate(1, '购物达人证书') },
  { total: 19_900, prize: gift(132401, 2) },
  { total: 999_900, prize: gift(110101) },
]

/**
 * The rivals' scores in cents, from 2960 yuan down to 249.
 */
const amounts = [
  296_000, 188_800, 139_900, 98_800, 71_800, 59_800, 45_800, 38_900, 35_900, 28_800, 24_900,
]

const byOrders = {
  indexType: INDEX_TYPE.ORDERS,
  rivals: [14, 9, 6, 4, 2, 2, 1],
  steps: orderSteps,
  tiers,
}
const byAmount = { indexType: INDEX_TYPE.AMOUNT, rivals: amounts, steps: amountSteps, tiers }

/**
 * Fields after a spread replace the shared ones: reward 4 has its own steps but keeps the rivals
 * and tiers of byAmount. Ids are part of the paid keys too, so they must be unique.
 */
export const rewards: Reward[] = [
  {
    id: 1,
    title: '热卖满单礼',
    ...running,
    ...byOrders,
    counts: ({ labels }) => labels.includes('热卖'),
    paysAtOnce: true,
    paysEveryStep: true,
  },
  { id: 2, title: '鞋履满额礼', ...running, ...byAmount, counts: inCategory('鞋履') },
  {
    id: 3,
    title: '美妆囤货礼',
    ...running,
    indexType: INDEX_TYPE.PIECES,
    counts: inCategory('美妆'),
    rivals: [15, 11, 8, 3, 1],
    tiers: [],
    steps: [
      { total: 3, lastPlace: 10, prize: coupon(2) },
      { total: 4, lastPlace: 3, prize: gift(130501) },
    ],
  },
  {
    id: 4,
    title: '上期满额礼',
    ...ended,
    ...byAmount,
    paysEveryStep: true,
    steps: [
      { total: 990, prize: points(20) },
      { total: 19_900, prize: frame(2, '金色桂冠头像框') },
      { total: 49_900, prize: certificate(1, '购物达人证书') },
      { total: 999_900, prize: gift(110101) },
    ],
  },
  { id: 5, title: '下期满单礼', ...upcoming, ...byOrders, paysEveryStep: true },
]

/**
 * A step without lastPlace accepts every place, but a buyer without a ranking reaches none, since
 * comparing undefined is false even against Infinity. The step of 4 pieces and place 3 isn't
 * reached by 4 pieces on place 4.
 */
export const hasReached = (
  { total, lastPlace = Infinity }: Step,
  place: { score: number; ranking?: number },
) => place.score >= total && place.ranking! <= lastPlace
