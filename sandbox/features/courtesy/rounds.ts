/*
 * Holds the sample rounds of the campaign that rewards the first buyers. Each says which goods
 * count, how places are counted, how many are already taken and which prizes the places earn.
 * Together they cover ended, running and upcoming rounds, with one tier or several. The ids are
 * fixed because sample orders, panel links and tests refer to them.
 */
import { JOIN_TYPE } from '@/service/campaign-codes'
import type { PurchaseCampaign } from '../campaigns/purchases.ts'
import { running, upcoming } from '../campaigns/schedule.ts'
import type { Product } from '../catalogue/products.ts'
import type { Prize } from '../prizes/prize.ts'
import { coupon, gift, points } from '../prizes/samples.ts'

/** A campaign for the first buyers. With one tier, it has one prize. */
export interface Round extends PurchaseCampaign {
  /**
   * Decides what takes a place: a buyer's first order (BUYERS), each order (ORDERS) or each piece
   * (PIECES).
   */
  joinType: number
  /** The places that shoppers without an account took in the first minutes. */
  rivals: number
  /**
   * Must be in ascending order and not empty: a place gets the first tier whose `lastPlace`
   * reaches it, and the last tier's `lastPlace` is the number of places.
   */
  tiers: { lastPlace: number; prizes: Prize[] }[]
}

const { BUYERS, ORDERS, PIECES } = JOIN_TYPE

/**
 * Makes the test for `counts`, which matches products by id.
 */
const goods =
  (...ids: number[]) =>
  ({ id }: Product) =>
    ids.includes(id)

const first = (lastPlace: number, prize: Prize) => [{ lastPlace, prizes: [prize] }]

/**
 * Places 1 to 3 get the gift and the points, places 4 to 10 the coupon. Rounds 3 and 6 share this
 * one array, so a change here affects both.
 */
const tiers = [
  { lastPlace: 3, prizes: [gift(140101), points(300)] },
  { lastPlace: 10, prizes: [coupon(2)] },
]

/** One a day for twelve days, which fills two pages of the product's list. */
const dailyRounds = Array.from({ length: 12 }, (_, index): Round => ({
  id: 11 + index,
  title: `唇釉上新第 ${index + 1} 天，前 20 名有礼`,
  days: [index, index + 1],
  counts: goods(1315),
  joinType: BUYERS,
  rivals: 6,
  tiers: first(20, index % 2 ? coupon() : points(100)),
}))

/** The sample orders name the first four. */
export const rounds: Round[] = [
  {
    id: 1,
    title: '前 100 名送发圈',
    days: [-1, -0.25],
    counts: goods(1202),
    joinType: BUYERS,
    rivals: 22,
    tiers: first(100, gift(112601)),
  },
  {
    id: 2,
    title: '前 500 名送积分',
    days: [-1, -0.25],
    counts: goods(1202),
    joinType: BUYERS,
    rivals: 2,
    tiers: first(500, points(200)),
  },
  {
    id: 3,
    title: '前 10 单送好礼',
    days: [-10, -5],
    counts: goods(1328, 1331),
    joinType: ORDERS,
    rivals: 10,
    tiers,
  },
  {
    id: 4,
    title: '前 30 件送优惠券',
    days: [-30, -5],
    counts: goods(1328, 1331, 1410),
    joinType: PIECES,
    rivals: 30,
    tiers: first(30, coupon()),
  },
  {
    id: 5,
    title: '春日新包有礼',
    ...running,
    counts: goods(1001),
    joinType: BUYERS,
    rivals: 37,
    tiers: first(100, gift(112501)),
  },
  {
    id: 6,
    title: '玫瑰香水首发礼',
    days: [-1, 1],
    counts: goods(1304),
    joinType: ORDERS,
    rivals: 2,
    tiers,
  },
  {
    id: 7,
    title: '前 30 件加赠优惠券',
    days: [-1, 1],
    counts: goods(1304),
    joinType: PIECES,
    rivals: 28,
    tiers: first(30, coupon()),
  },
  {
    id: 8,
    title: '返场送积分',
    ...upcoming,
    counts: goods(1304),
    joinType: BUYERS,
    rivals: 5,
    tiers: first(50, points(200)),
  },
  ...dailyRounds,
]
