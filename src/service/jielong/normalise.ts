/*
 * Turns a relay's raw answer into display data: which steps are reached, their tips and line ends,
 * and the heading of the goods. Amounts are read as numbers first, and the highest reached
 * threshold then gives `maxIdex`, on which tips and line ends depend. The answer is copied, not
 * changed.
 */
import { readAmount } from '@/utils/amount'
import { AWARD_RULE, CAMPAIGN_STATUS, DISCHARGE } from '../campaign-codes'
import type { JielongActivity, JielongAnswer, JielongStep } from './records'

function lineEnds(index: number, count: number, maxIdex: number): JielongStep['stepClass'] {
  if (index === maxIdex) return index ? 'border-right' : 'border-all'
  if (index === count - 1) return 'border-right'
  return index ? undefined : 'border-left'
}

function productTips({ state, discharge, topicName }: JielongAnswer, activeText: string) {
  const thing = topicName ?? ''
  if (discharge === DISCHARGE.EXPIRED) return `您的${thing}已失效，您可以重新${activeText}`
  return `${state === CAMPAIGN_STATUS.UPCOMING ? '活动开始后' : ''}购买商品有概率获得 ${thing}`
}

export function normaliseJielong(answer: JielongAnswer): JielongActivity {
  const steps = answer.stepRewardList ?? []
  const verb = answer.topicClap ?? ''
  const activeText = verb + (answer.topicName ?? '')

  // The -1 keeps a missing total below even a threshold of 0.
  const total = readAmount(answer.solitaireNum) ?? -1
  // A step without a readable threshold gets Infinity, which no finite total reaches.
  const thresholds = steps.map(({ reachCondition }) => readAmount(reachCondition) ?? Infinity)
  const isReached = (index: number) => thresholds[index]! <= total
  // With nothing reached, `Math.max()` gives -Infinity, which `indexOf` doesn't find, so `maxIdex`
  // is -1. A total of 600 against 100, 500 and 1000 gives 500, at index 1.
  const highest = Math.max(...thresholds.filter((threshold) => threshold <= total))
  const maxIdex = thresholds.indexOf(highest)

  function tipsOf(index: number) {
    if (!isReached(index)) return '未达成'
    return answer.awardRule === AWARD_RULE.UPGRADE && index !== maxIdex ? '已升级' : '已达成'
  }

  // `id` is set after the spreads because `rewardContent` may carry an id of its own.
  const stepRewardList = steps.map((step, index) => ({
    ...step,
    ...step.rewardContent,
    id: step.id,
    isAward: isReached(index),
    tips: tipsOf(index),
    midText: `${verb} ${step.reachCondition ?? 0}`,
    stepClass: lineEnds(index, steps.length, maxIdex),
  }))
  return {
    ...answer,
    stepRewardList,
    maxIdex,
    activeText,
    productTips: productTips(answer, activeText),
  }
}
