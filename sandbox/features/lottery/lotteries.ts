/*
 * Defines the sample lotteries with their awards and rules, and finds the one a request names.
 * Dates are counted from the start of the shop day, so the set holds running, upcoming and ended
 * lotteries. requireLottery refuses an unknown id and playerOf builds on it, while findLottery
 * leaves the missing case to its caller.
 */
import { JOIN_TYPE } from '@/service/lottery/codes'
import { day } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { startOfShopDay } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import type { Award, Lottery, Rule } from './lottery.ts'

const { GOODS, AMOUNT, POINTS, GUESS, RECEIPT, BROWSE } = JOIN_TYPE

/**
 * The odds are percentages and add up to 75, which leaves 25 for a miss. Ids must not be 0, which
 * stands for a miss in draws.
 */
const sevenAwards = (otherLotteryId: number): Award[] => [
  { id: 1, title: '玫瑰淡香水', odds: 5, prize: { type: 'gift', skuId: 130501 } },
  { id: 2, title: '200积分', odds: 25, prize: { type: 'points', num: 200 } },
  { id: 3, title: '20元优惠券', odds: 20, prize: { type: 'coupon', coupon: COUPONS.newcomer } },
  { id: 4, title: '免单一次', odds: 2, prize: { type: 'freeOrder' } },
  {
    id: 5,
    title: '新春头像框',
    odds: 8,
    prize: { type: 'avatarFrame', id: 3, name: '新春头像框' },
  },
  { id: 6, title: '抽奖机会', odds: 10, prize: { type: 'lottery', id: otherLotteryId } },
  { id: 7, title: '花艺课名额', odds: 5, prize: { type: 'other' } },
]

/**
 * The odds add up to 60, so 40 in 100 draws miss on average.
 */
const twoAwards: Award[] = [
  { id: 1, title: '香薰蜡烛', odds: 15, prize: { type: 'gift', skuId: 140101 } },
  { id: 2, title: '20积分', odds: 45, prize: { type: 'points', num: 20 } },
]

/**
 * Each list holds at most one rule per join type, since ruleOf is asked by type alone. Ids matter
 * beyond the list: ledger entries store them as ruleId, and the browsing task sends its id back.
 */
const everyRule: Rule[] = [
  { id: 1, joinType: GOODS, limit: 3, isDaily: true, category: '美妆' },
  { id: 2, joinType: AMOUNT, limit: 2, isDaily: true, amount: cents(500) },
  { id: 3, joinType: POINTS, limit: 3, points: 20 },
  { id: 5, joinType: GUESS, limit: 1, medals: 3 },
  { id: 6, joinType: RECEIPT, limit: 2, category: '包袋' },
  { id: 7, joinType: BROWSE, limit: 1, isDaily: true, title: '春日出游', topic: 'trip' },
]

/**
 * No rule here has a category, so any goods qualify. On the GOODS rule, amount is the least total
 * of one order; on the AMOUNT rule, it is the step for each chance.
 */
const rulesForAllGoods: Rule[] = [
  { id: 11, joinType: GOODS, limit: 5, amount: cents(2000) },
  { id: 12, joinType: AMOUNT, limit: 2, amount: cents(3000) },
  { id: 16, joinType: RECEIPT, limit: 1, isDaily: true },
]

/**
 * Lotteries 3 to 8 share this list. Their counts stay apart because earnedBy looks only at entries
 * of the player's lottery.
 */
const pointsRules: Rule[] = [{ id: 23, joinType: POINTS, limit: 5, points: 500 }]

export const lotteries = table('lotteries', (world): Lottery[] => {
  const today = startOfShopDay(now(world))
  // Offsets are in days from the start of today. days(5, 15, -1) gives chances from yesterday on
  // for a lottery that begins in five days.
  const days = (start: number, end: number, ruleStart = start) => ({
    startTime: today + start * day,
    endTime: today + end * day,
    ruleStartTime: today + ruleStart * day,
  })
  const running = days(-10, 50)
  // The chances won in these lotteries are for lottery 2, whose own awards include no chances.
  const large = { ...running, awards: sevenAwards(2), rules: pointsRules }
  const small = { ...running, awards: twoAwards, rules: pointsRules }
  // Later properties win, so lotteries 1 and 2 replace the rules of the base they spread, and 5 to
  // 8 replace its dates.
  return [
    { ...large, id: 1, theme: 1, title: '周年庆抽奖', rules: everyRule, consolation: 'beauty' },
    { ...small, id: 2, theme: 2, title: '下单抽好礼', rules: rulesForAllGoods, hidesWinners: true },
    { ...large, id: 3, theme: 3, title: '新春大转运' },
    { ...large, id: 4, theme: 4, title: '会员日抽奖' },
    { ...small, id: 5, theme: 1, title: '下月会员抽奖', ...days(20, 30) },
    { ...large, id: 6, theme: 3, title: '预热中的抽奖', ...days(5, 15, -1) },
    { ...small, id: 7, theme: 2, title: '上月感恩抽奖', ...days(-60, -35) },
    { ...large, id: 8, theme: 4, title: '上月会员夜', ...days(-60, -35) },
  ]
})

/**
 * Number lets the string id of a request match; text that is no number becomes NaN and matches
 * nothing.
 */
export const findLottery = (world: World, id: number | string) =>
  lotteries(world).find((lottery) => lottery.id === Number(id))

export type LotteryCall<Fields = unknown> = Call<{ lotteryId: string } & Fields>

export function requireLottery({ world, fields }: LotteryCall) {
  const lottery = findLottery(world, fields.lotteryId)
  if (!lottery) throw new Refusal('抽奖活动不存在')
  return lottery
}

/**
 * The id is taken from the lottery found, so it is a number, as the ledger's strict comparison
 * needs.
 */
export const playerOf = (call: LotteryCall) => ({
  uid: call.account.uid,
  lotteryId: requireLottery(call).id,
})
