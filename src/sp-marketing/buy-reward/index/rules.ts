/*
 * Turns a campaign's rules and the user's progress into the steps, tiers and text rows to display.
 * Missing lists count as empty. Nothing is sorted here, so steps and tiers must arrive in
 * ascending order.
 */
import type { BuyReward, BuyRewardStep, FinishPlan, MyRank } from '@/service/buy-reward'
import { INDEX_TYPE, indexUnit, STEP_KIND } from '@/service/campaign-codes'
import { readReward } from '@/service/reward'
import { toYuan } from '@/utils/amount'

/** The steps that pay, and the next one. Only the back end knows whether a step is reached. */
export function splitSteps({ rewardWay }: BuyReward, plan: FinishPlan) {
  const steps = plan.stepRewardResponses ?? []
  // Without a `rewardWay` only the last of these pays; if none is reached, `won` stays empty.
  const reached = steps.filter(({ isFinish }) => isFinish)
  return {
    won: rewardWay ? reached : reached.slice(-1),
    next: steps.find(({ isFinish }) => !isFinish),
  }
}

/** The tier that holds the user's place, and the nearest one above it. */
export function splitTiers({ rankStepRewards }: BuyReward, ranking: MyRank['ranking']) {
  const tiers = rankStepRewards ?? []
  // A place of "-", 0 or undefined becomes Infinity: no tier holds it, and the last tier is the
  // nearest above.
  const place = Number(ranking) || Infinity
  // With tiers up to 1, 3 and 10, place 5 is held by 10 and has 3 above it.
  return {
    held: tiers.find(({ reachCondition }) => Number(reachCondition) >= place),
    above: tiers.findLast(({ reachCondition }) => Number(reachCondition) < place),
  }
}

/**
 * A reward without a number counts as one.
 */
function prizeText({ rewardContent }: BuyRewardStep) {
  const { desc, num } = readReward(rewardContent)
  return `${desc ?? ''}*${num ?? 1}`
}

export const stepRows = ({ stepRewards, indexType, actType }: BuyReward) =>
  (stepRewards ?? []).map((step) => {
    // Amounts are stored in hundredths: 9900 becomes 99.
    const total =
      indexType === INDEX_TYPE.AMOUNT ? toYuan(step.reachCondition) : step.reachCondition
    // A null or zero place adds no text, even for a step kind that has places.
    const lastPlace = actType === STEP_KIND.WITH_PLACE && step.reachSecondCondition
    const place = lastPlace ? `且满足前${lastPlace}名` : ''
    return { condition: `满${total}${indexUnit(indexType)}${place}`, prize: prizeText(step) }
  })

export const tierRows = ({ rankStepRewards }: BuyReward) =>
  (rankStepRewards ?? []).map((tier, index, tiers) => {
    // A tier begins one after the end of the tier before it: after 3, the tier up to 10 reads 4 to
    // 10. The first begins at 1.
    const first = Number(tiers[index - 1]?.reachCondition ?? 0) + 1
    const last = Number(tier.reachCondition)
    return {
      condition: first === last ? `第${first}名` : `${first}~${last}名`,
      prize: prizeText(tier),
    }
  })
