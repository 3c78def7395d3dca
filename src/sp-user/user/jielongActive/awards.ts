import { AWARD_RULE, CAMPAIGN_STATUS, DISCHARGE } from '@/service/campaign-codes'
import { PRIZE_TYPE_POINT } from '@/service/jielong'
import type { JielongActivity, JielongStep } from '@/service/jielong'

export const hasEnded = ({ state }: JielongActivity) => state === CAMPAIGN_STATUS.ENDED

/** The steps that pay the user. At the end, the action is performed for those who haven't done it. */
export function awardsOf(relay: JielongActivity): JielongStep[] {
  if (relay.discharge !== DISCHARGE.HELD || !(relay.userBurn || hasEnded(relay))) return []
  return relay.stepRewardList.filter((step, index) =>
    relay.awardRule === AWARD_RULE.UPGRADE ? index === relay.maxIdex : step.isAward,
  )
}

export function awardsHeading(relay: JielongActivity) {
  const { activeText, userBurn } = relay
  if (!hasEnded(relay)) return `您已成功${activeText}，活动结束预计可获得`
  return `${userBurn ? '您已成功' : '已为您自动'}${activeText}，已获得如下奖励`
}

export const awardName = ({ type = '' }: JielongStep) => PRIZE_TYPE_POINT[type]?.awardName

export const awardCount = ({ type = '', num }: JielongStep) =>
  `${num ?? ''}${PRIZE_TYPE_POINT[type]?.point ?? ''}`
