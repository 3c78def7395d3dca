/*
 * Turns promotions, their rules and a user's sign-ins into the answers for the app: the data of a
 * promotion, the record of a prize won, and a strip of seven days. The texts and pictures of
 * prizes come from `describePrize`, and a user's standing comes from `userProgress`. A rule with a
 * `date` is treated as a fixed-date rule throughout, any other as a day-count rule.
 */
import type { SignInStripDay } from '@/service/integral'
import { STRIP_DAY } from '@/service/integral/codes'
import type { SignInPrizeAnswer, SignInPromotion, SignInRuleAnswer } from '@/service/sign-in'
import { PRIZE_RESULT, RULE_TYPE, SIGN_IN_COUNT, SIGN_IN_PRIZE } from '@/service/sign-in/codes'
import { day } from '../../durations.ts'
import { sum } from '../../money.ts'
import { picture } from '../../pictures.ts'
import { shopDay, shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { describePrize } from '../prizes/prize.ts'
import { userProgress } from './book.ts'
import type { Promotion, Rule } from './promotions.ts'

/**
 * The `ruleType` of a rule without a date; dated rules use `RULE_TYPE.FIXED_DATE`.
 */
const DAY_COUNT_RULE = 1

const prizeCodes = {
  points: SIGN_IN_PRIZE.POINTS,
  gift: SIGN_IN_PRIZE.GIFT,
  coupon: SIGN_IN_PRIZE.COUPON,
  lottery: SIGN_IN_PRIZE.LOTTERY,
  avatarFrame: SIGN_IN_PRIZE.AVATAR_FRAME,
}

/**
 * Other prizes count as 0, so this can be summed over a mix of rules.
 */
const pointsOfRule = ({ prize }: Rule) => (prize.type === 'points' ? prize.num : 0)

/** What the page data and the record of a met rule both say about its prize. */
export const prizeFields = (rule: Rule) => ({
  activityType: prizeCodes[rule.prize.type],
  points: pointsOfRule(rule),
})

export const resultOf = ({ isSoldOut }: Rule) => (isSoldOut ? '发放失败' : PRIZE_RESULT.PAID)

/**
 * For points, the amount is already in `points`, so the quantity is 1: a prize of 20 points is
 * granted once, not 20 times.
 */
function describeRule(world: World, rule: Rule): SignInRuleAnswer {
  const { type, id, desc, img, num } = describePrize(world, rule.prize)
  return {
    ...prizeFields(rule),
    id: rule.id,
    condition: rule.days,
    specifyDate: rule.date,
    activityPrizeName: desc,
    activityPrizeImg: img,
    activityGrantQty: type === 'points' ? 1 : num,
    activityId: type === 'lottery' ? id : undefined,
  }
}

const ruleText = ({ count, start, end, isStanding }: Promotion) => `
  <h3>活动时间</h3><p>${isStanding ? '长期有效' : `${shopDay(start)} 至 ${shopDay(end)}`}</p>
  <h3>如何参与</h3><ol><li>每天可签到一次，漏签不可补签。</li>
  <li>${count === SIGN_IN_COUNT.CONSECUTIVE ? '漏签后，连续天数重新计算' : '签到天数在活动期间累计'}。</li>
  <li>达到指定天数即可获得对应奖品，每项奖品限得一次。</li></ol>
  <h3>奖品发放</h3><ol><li>积分与优惠券即时到账。</li><li>实物礼品数量有限，请到「我的礼物」领取。</li></ol>`

export function describePromotion(world: World, promotion: Promotion): SignInPromotion {
  const { everydayPoints, cover } = promotion
  // The described rules are split by date below. Promotion 1 gives three in `ruleList` and one in
  // `specifyDateList`.
  const rules = promotion.rules.map((rule) => describeRule(world, rule))
  return {
    name: promotion.name,
    type: promotion.count,
    signInType: promotion.listing,
    isDefault: promotion.isStanding ? 1 : 0,
    startTime: shopTime(promotion.start),
    endTime: shopTime(promotion.end),
    ruleList: rules.filter(({ specifyDate }) => !specifyDate),
    specifyDateList: rules.filter(({ specifyDate }) => specifyDate),
    everydayEnable: everydayPoints ? 1 : 0,
    activityType: SIGN_IN_PRIZE.POINTS,
    everydayPoints,
    everydayGiftCover: picture('things/coin.webp'),
    ruleDescription: ruleText(promotion),
    bgImg: cover && picture(cover),
  }
}

export function describeWin(world: World, rule: Rule): SignInPrizeAnswer {
  const { type, desc, img, num } = describePrize(world, rule.prize)
  const outcome = {
    result: resultOf(rule),
    ruleType: rule.date ? RULE_TYPE.FIXED_DATE : DAY_COUNT_RULE,
    specifyDate: rule.date,
    condition: rule.days,
  }
  if (type === 'points') return { ...outcome, type: '积分', value: num }
  if (type !== 'coupon') return { ...outcome, type: '礼品', value: desc, giftCover: img, qty: num }
  // The trailing 优惠券 is cut off because `type` already says it.
  return { ...outcome, type: '优惠券', value: desc.replace(/优惠券$/, ''), qty: num }
}

/** Three days back, today and three days ahead. */
export function describeStrip(world: World, promotion: Promotion, uid: number): SignInStripDay[] {
  const { signInOn, rulesDue } = userProgress(world, promotion, uid)
  return [-3, -2, -1, 0, 1, 2, 3].map((offset) => {
    const time = now(world) + offset * day
    const signIn = signInOn(time)
    // A past day without a sign-in can still have rules due, such as one with that date, so
    // `isRewards` has to be switched off for it separately.
    const isMissed = offset < 0 && !signIn
    // A signed day shows the rules recorded with its sign-in, any other day those that would be
    // due. For user 6022 in promotion 2, ten sample sign-ins make today the eleventh, so until
    // that sign-in today shows rule 24, for 11 days, and rule 28, dated today.
    const rules = signIn
      ? promotion.rules.filter(({ id }) => signIn.ruleIds.includes(id))
      : rulesDue(offset)
    const hasGift = rules.some(({ prize }) => prize.type !== 'points')
    // In promotion 1, a day that meets rule 11 totals 5 + 20 = 25 points. If any rule of the day
    // pays something other than points, `activityType` says gift, but the total stays.
    const totalPoints = (promotion.everydayPoints ?? 0) + sum(rules, pointsOfRule)
    // `Number` drops leading zeros, so month 03 and day 05 show as 3.5.
    const [, month, date] = shopDay(time).split('-').map(Number)
    return {
      dayType: offset < 0 ? STRIP_DAY.PAST : offset ? STRIP_DAY.FUTURE : STRIP_DAY.TODAY,
      isSignIn: signIn ? 1 : 0,
      isRewards: !isMissed && (hasGift || totalPoints > 0),
      totalPoints,
      activityType: hasGift ? SIGN_IN_PRIZE.GIFT : SIGN_IN_PRIZE.POINTS,
      showTitle: offset ? `${month}.${date}` : '今天',
    }
  })
}
