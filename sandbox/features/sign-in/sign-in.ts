import type { queryStartActivity } from '@/service/integral'
import type { requestSignIn, requestSignInInfo } from '@/service/sign-in'
import { PRIZE_RESULT, RULE_TYPE } from '@/service/sign-in/codes'
import type { getSignList } from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { shopTime } from '../../shop-time.ts'
import { creditPrize } from '../prizes/credit.ts'
import { recordSignIn, userProgress } from './book.ts'
import { describePromotion, describeStrip, describeWin, prizeFields, resultOf } from './describe.ts'
import { isRunning, promotions } from './promotions.ts'

function requirePromotion({ world, fields }: Call) {
  const promotion = promotions(world).find(({ id }) => id === Number(fields.signInPromotionId))
  if (!promotion) throw new Refusal('签到活动不存在')
  return promotion
}

export const endpoints: Endpoints = {
  'GET /pym-moments/api/auth/sign_in_promotion/in_progress': ({
    world,
    now,
  }: Call): Answer<typeof getSignList> =>
    promotions(world)
      .filter((promotion) => isRunning(promotion, now))
      .map(({ id, name, start, end }) => ({
        id,
        name,
        startTime: shopTime(start),
        endTime: shopTime(end),
      })),

  'GET /pym-moments/api/auth/sign_in_promotion/current/start/activity'({
    world,
    account,
  }: Call): Answer<typeof queryStartActivity> {
    const promotion = promotions(world).find(({ isStanding }) => isStanding)!
    const { isSigned, days } = userProgress(world, promotion, account.uid)
    return {
      signInPromotionId: promotion.id,
      type: promotion.count,
      todaySignIn: isSigned,
      signInDayNum: days,
      signInDays: describeStrip(world, promotion, account.uid),
    }
  },

  'GET /pym-moments/api/auth/sign_in_promotion/page_data'(
    call: Call,
  ): Answer<typeof requestSignInInfo> {
    const promotion = requirePromotion(call)
    const { own } = userProgress(call.world, promotion, call.account.uid)
    return {
      signInPromotion: describePromotion(call.world, promotion),
      signInRecord: own.map(({ time }) => ({ createTime: shopTime(time) })),
      rewardCollectionRecord: own.flatMap(({ time, ruleIds }) =>
        promotion.rules
          .filter(({ id }) => ruleIds.includes(id))
          .map((rule) => ({
            ...prizeFields(rule),
            ruleId: rule.id,
            result: resultOf(rule),
            createTime: shopTime(time),
          })),
      ),
    }
  },

  'GET /pym-moments/api/auth/sign_in_promotion/sign_in'(call: Call): Answer<typeof requestSignIn> {
    const { world, now, account } = call
    const promotion = requirePromotion(call)
    if (!isRunning(promotion, now)) throw new Refusal('不在活动时间内')
    if (userProgress(world, promotion, account.uid).isSigned) throw new Refusal('今天已经签到过了')

    const { name, everydayPoints: num } = promotion
    const rules = recordSignIn(world, promotion, account.uid)
    for (const { prize, isSoldOut } of rules) {
      if (!isSoldOut) creditPrize(world, account.uid, prize, name)
    }
    const wins = rules.map((rule) => describeWin(world, rule))
    if (!num) return wins
    creditPrize(world, account.uid, { type: 'points', num }, name)
    const result = PRIZE_RESULT.PAID
    return [{ type: '积分', value: num, ruleType: RULE_TYPE.EVERY_DAY, result }, ...wins]
  },
}
