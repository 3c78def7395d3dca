/*
 * Answers the app's calls for purchase rewards: whether a product belongs to a running reward, the
 * details of a reward, its ranking, and how far the user has come. Most calls find the reward by
 * fullGiveId and then ask standings.ts for places and scores, so nothing about progress is stored
 * here. These calls describe prizes but don't pay them. Scores stay plain numbers, in cents for
 * amounts, until they are turned into text for display.
 */
import type {
  finishPlan,
  getDetail,
  getRank,
  requestMyIndex,
  requestMyRank,
} from '@/service/buy-reward'
import { CAMPAIGN_STATUS, indexUnit, STEP_KIND } from '@/service/campaign-codes'
import type { getBuyReward } from '@/service/product'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import type { World } from '../../world.ts'
import { countsGoods } from '../campaigns/purchases.ts'
import { phaseOf, requireCampaign, timeTexts } from '../campaigns/schedule.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { describePrize } from '../prizes/prize.ts'
import type { Prize } from '../prizes/prize.ts'
import { hasReached, rewards } from './rewards.ts'
import type { Reward } from './rewards.ts'
import { placeOf, plainScore, standingsOf } from './standings.ts'

type RewardCall = Call<{ fullGiveId: string }>

/**
 * Looks only among the rewards, so the id of a sprint ranking doesn't lead to that ranking here.
 */
const rewardOf = ({ fields }: RewardCall) => requireCampaign(rewards, fields.fullGiveId)

const ownPlace = (call: RewardCall) => placeOf(call.world, rewardOf(call), call.account.uid)

/** The app writes "*" and the count after the name, which holds the number of points or yuan already. */
function rewardText(world: World, prize: Prize) {
  // For points(300) the name already says 300, and a num of 300 would show the number twice. With
  // num set to 1 the app has no count to add. Other prizes keep what describePrize gives.
  const isCountInName = prize.type === 'points' || prize.type === 'amount'
  return JSON.stringify({ ...describePrize(world, prize), ...(isCountInName && { num: 1 }) })
}

/**
 * Builds the rules from the same two flags that control the paying, so the text follows when a
 * reward is changed.
 */
const rulesOf = ({ paysAtOnce, paysEveryStep }: Reward) =>
  '<p>1. 活动期间付款的活动商品计入累计，退款不计入。</p>' +
  `<p>2. 奖励${paysAtOnce ? '在达到档位后即时' : '在活动结束后'}发放，${paysEveryStep ? '各档可叠加' : '只发最高一档'}。</p>`

export const endpoints: Endpoints = {
  'POST /pym-activity/api/cycle_full_give/get'(call: ProductCall): Answer<typeof getBuyReward> {
    const product = requireProduct(call)
    // The first match in the order of the list wins: a product that counts for both reward 1 and
    // reward 2 leads to reward 1.
    const reward = rewards.find(
      (one) => phaseOf(call.world, one) === 'RUNNING' && countsGoods(one, product),
    )
    return reward ? { id: reward.id, status: CAMPAIGN_STATUS.RUNNING } : null
  },

  'POST /pym-activity/api/cycle_full_give/getbyid'(call: RewardCall): Answer<typeof getDetail> {
    const { world } = call
    const reward = rewardOf(call)
    const { id, title, indexType, steps, tiers } = reward
    // One step with a place is enough to make the whole reward WITH_PLACE, as in reward 3. That
    // reward has no tiers either, so its rankReward is 0 and its rankStepRewards are empty. The
    // first prize of a tier is enough, as each has exactly one.
    return {
      id,
      title,
      indexType,
      status: CAMPAIGN_STATUS[phaseOf(world, reward)],
      ...timeTexts(world, reward),
      actType: steps.some(({ lastPlace }) => lastPlace) ? STEP_KIND.WITH_PLACE : STEP_KIND.PLAIN,
      stepRewards: steps.map(({ total, lastPlace, prize }) => ({
        reachCondition: total,
        reachSecondCondition: lastPlace,
        rewardContent: rewardText(world, prize),
      })),
      rankReward: Number(tiers.length > 0),
      rankStepRewards: tiers.map(({ lastPlace, prizes }) => ({
        reachCondition: lastPlace,
        rewardContent: rewardText(world, prizes[0]!),
      })),
      rankDisplay: 1,
      rewardGrant: reward.paysAtOnce ? 1 : 0,
      rewardWay: reward.paysEveryStep ? 1 : 0,
      content: rulesOf(reward),
    }
  },

  'POST /pym-activity/api/auth/cycle_full_give/get/ranking_list': (
    call: RewardCall,
  ): Answer<typeof getRank> =>
    standingsOf(call.world, rewardOf(call)).map(({ ranking, userName, userPhoto }) => ({
      ranking,
      userName,
      userPhoto,
    })),

  'POST /pym-activity/api/auth/cycle_full_give/get/my_ranking'(
    call: RewardCall,
  ): Answer<typeof requestMyRank> {
    // gapAbove is missing when there is no gap to report, and then shows as 0.
    const { ranking, score, gapAbove = 0 } = ownPlace(call)
    const { userName, userPhoto } = call.account
    return {
      ranking,
      userName,
      userPhoto,
      lastIndexValuePlain: plainScore(rewardOf(call), score),
      overPreIndexValuePlain: plainScore(rewardOf(call), gapAbove),
    }
  },

  'POST /pym-activity/api/auth/cycle_full_give/get/my_index': (
    call: RewardCall,
  ): Answer<typeof requestMyIndex> => ({
    lastIndexValuePlain: plainScore(rewardOf(call), ownPlace(call).score),
  }),

  'POST /pym-activity/api/auth/cycle_full_give/get/finish_plan'(
    call: RewardCall,
  ): Answer<typeof finishPlan> {
    const reward = rewardOf(call)
    const place = ownPlace(call)
    // The unit follows the reward's index type, so targets and missing amounts read alike.
    const withUnit = (score: number) => plainScore(reward, score) + indexUnit(reward.indexType)
    return {
      ranking: place.ranking,
      stepRewardResponses: reward.steps.map((step) => {
        // Zero or less means that the total is reached, though the step may still lack its place.
        const missing = step.total - place.score
        const places = step.lastPlace ? `前${step.lastPlace}名` : ''
        // The message names the missing score first and the place only once the score is there.
        // For the step of 4 pieces and place 3, a score of 3 gives the one missing piece, and a
        // score of 4 on place 4 gives 冲进前3名. A reached total without a required place gives an
        // empty message. The trim removes the line break that a target without a place would end
        // with.
        return {
          rewardContent: rewardText(call.world, step.prize),
          isFinish: hasReached(step, place),
          rewardTarget: `满${withUnit(step.total)}\n${places}`.trim(),
          finishPlanMsg: missing > 0 ? withUnit(missing) : places && `冲进${places}`,
        }
      }),
    }
  },
}
