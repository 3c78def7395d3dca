/*
 * Turns a chance rule and the player's progress into the reply of more_chance. describeRule fills
 * the common fields, and ownFields adds those of the rule's join type. Counts and limits come from
 * the same functions that earn relies on, so the progress shown agrees with what will be granted.
 */
import type { ChanceRule } from '@/service/lottery'
import { JOIN_TYPE } from '@/service/lottery/codes'
import { topicLink } from '../../links.ts'
import { yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import type { Player } from './book.ts'
import { amountToGo, canEarn, earnedBy } from './earning.ts'
import type { Rule } from './lottery.ts'

function ownFields(world: World, player: Player, rule: Rule): Partial<ChanceRule> {
  const { limit } = rule
  // The limit is repeated as a daily one only for daily rules: a limit of 5 without isDaily gives
  // orderGainNum 5 and no daily number.
  const dayLimit = rule.isDaily ? limit : undefined
  const earned = earnedBy(world, player, rule)
  const orders = { orderUserDayGainNum: earned, orderGainNum: limit, orderDayGainNum: dayLimit }
  switch (rule.joinType) {
    case JOIN_TYPE.GOODS:
      return rule.amount
        ? { ...orders, productType: 2, productAmt: yuan(rule.amount), productDayGainNum: dayLimit }
        : { ...orders, productType: 1 }
    case JOIN_TYPE.AMOUNT: {
      // Used only while the limit leaves room, since amountToGo would otherwise name a price for a
      // chance that cannot be earned.
      const hint = `再支付 <b>￥${yuan(amountToGo(world, player, rule))}</b> 可得下一次机会`
      return {
        ...orders,
        orderAmt: yuan(rule.amount),
        userOrderAmtDesc: earned < limit ? hint : undefined,
      }
    }
    case JOIN_TYPE.POINTS:
      return { creditPoint: rule.points, userCreditNum: earned, creditNum: limit }
    case JOIN_TYPE.GUESS:
      return { goldMedalNum: rule.medals }
    case JOIN_TYPE.RECEIPT:
      return {
        orderConfirmProductType: rule.category ? 0 : 1,
        orderConfirmUserDayGainNum: earned,
        orderConfirmGainNum: limit,
        orderConfirmDayGainNum: dayLimit,
      }
    case JOIN_TYPE.BROWSE:
      // page_click expects this id back and compares it with the rule's.
      return {
        viewPageId: rule.id,
        viewPageTitle: rule.title,
        viewPageJump: topicLink(rule.topic),
        viewPageDayUserGainNum: earned,
        viewPageDayGainNum: limit,
      }
  }
}

/**
 * isComplete is 1 when the limit is used up, and also when the lottery is giving no chances, as
 * canEarn covers both.
 */
export const describeRule = (world: World, player: Player, rule: Rule): ChanceRule => ({
  id: rule.id,
  lotteryId: player.lotteryId,
  joinType: rule.joinType,
  isComplete: Number(!canEarn(world, player, rule)),
  ...ownFields(world, player, rule),
})
