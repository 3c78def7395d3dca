/*
 * Adds display texts to tiers and ranking rows, and keeps their other fields.
 */
import { readRewards } from '../reward'
import type { RewardContent } from '../reward'
import type { RankStepReward } from './records'

const units: Record<string, string> = { coupon: '张', lottery: '次' }

function prizeText({ type, desc, num }: RewardContent) {
  // `||` also turns a `num` of 0 into an empty text, so such a prize reads as its bare name.
  const [name, count] = [desc ?? '', num || '']
  if (type === 'points') return `${count}${name}`
  return type === 'gift' ? name : `${name}${count}${units[type] ?? ''}`
}

export const withPrizeText = <Row extends { rewardContent?: string }>(row: Row) => ({
  ...row,
  rewardContentStr: readRewards(row.rewardContent).map(prizeText).join('、'),
})

export const describeTiers = (tiers: RankStepReward[]) =>
  tiers.map((tier, index) => {
    // A tier starts one place after the previous one ends, so tiers must come in ascending order:
    // ends 1, 3, 10 give 1, 2-3, 4-10.
    const first = Number(tiers[index - 1]?.reachCondition ?? 0) + 1
    const last = Number(tier.reachCondition)
    const places = last === first ? first : `${first}-${last}`
    return { ...withPrizeText(tier), reachConditionStrNum: `${places}名` }
  })
