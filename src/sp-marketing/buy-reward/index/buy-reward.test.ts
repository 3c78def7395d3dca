/*
 * Checks the rule functions with small tables and then the page itself, in a case where the
 * ranking can't be loaded. The tables share one campaign with place tiers 1, 3 and 10.
 */
import {
  answer,
  logIn,
  networkError,
  openPage,
  sent,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import { expect, test } from 'vitest'
import { callHook } from '@/kit/pages/hooks'
import { topPage } from '@/kit/pages/stack'
import BuyReward from '../index.vue'
import { splitSteps, splitTiers, stepRows, tierRows } from './rules'

/**
 * The reward has no number, which is why the expected prizes end in "*1".
 */
const steps = (...conditions: number[]) =>
  conditions.map((reachCondition) => ({
    reachCondition,
    reachSecondCondition: 10,
    rewardContent: '{"desc":"券"}',
  }))

/**
 * A null place, which the type forbids, must leave the place out of the text.
 */
const noPlace = { ...steps(3)[0]!, reachSecondCondition: null as never }

const campaign = { id: 1, stepRewards: steps(990, 9900), rankStepRewards: steps(1, 3, 10) }

// Amounts are given in hundredths, so 990 reads as 9.9. The tiers 1, 3 and 10 become the ranges 1,
// 2 to 3 and 4 to 10.
test.each([
  [stepRows({ ...campaign, indexType: 2 }), ['满9.9元', '满99元']],
  [stepRows({ id: 1, stepRewards: steps(3), indexType: 0, actType: 2 }), ['满3单且满足前10名']],
  [stepRows({ id: 1, stepRewards: [noPlace], actType: 2 }), ['满3单']],
  [tierRows(campaign), ['第1名', '2~3名', '4~10名']],
])('overview %#', (rows, conditions) => {
  expect(rows).toEqual(conditions.map((condition) => ({ condition, prize: '券*1' })))
})

// Place 5 lies in the tier up to 10 and below the one up to 3. Place 12 and "-" are in no tier, so
// only the last one remains to aim for. A place may also arrive as a string.
test.each([
  [1, 1, undefined],
  [5, 10, 3],
  [12, undefined, 10],
  ['-' as const, undefined, 10],
  ['5' as never, 10, 3],
])('place %s holds the tier up to %s, below that up to %s', (ranking, held, above) => {
  const tiers = splitTiers(campaign, ranking)
  expect([tiers.held?.reachCondition, tiers.above?.reachCondition]).toEqual([held, above])
})

// Steps a and b are reached, and c is the first that isn't. Way 0 pays only the last reached step,
// way 1 both.
test.each([
  [0, 'b'],
  [1, 'ab'],
])('with rewardWay %i the steps %s pay', (rewardWay, paying) => {
  const stepRewardResponses = [...'abcd'].map((rewardTarget) => ({
    rewardTarget,
    isFinish: rewardTarget < 'c',
  }))
  const { won, next } = splitSteps({ id: 1, rewardWay }, { stepRewardResponses })
  expect([won.map((step) => step.rewardTarget).join(''), next?.rewardTarget]).toEqual([paying, 'c'])
})

test('a pull on the ranking tab wins no step whose place is missed', async () => {
  logIn()
  answer('/getbyid', { ...campaign, indexType: 0, actType: 2, rankReward: 1, rewardGrant: 1 })
  // With this request failing, the tab shows dashes for the place and the distance.
  answer('/my_ranking', networkError)
  answer('/my_index', { lastIndexValuePlain: '1000' })
  // The step lacks `isFinish`, so it must be offered as the next one even though the index stands
  // at 1000.
  answer('/finish_plan', { stepRewardResponses: [{ finishPlanMsg: '冲进前10名' }] })
  await openPage(BuyReward, '/sp-marketing/buy-reward/index?id=1')
  await tap('排名奖励')
  expect(text('.reward-place-prize')).toContain('您当前排名 -，再累计-单 可获得：')
  await Promise.all([...callHook(topPage()!.view, 'onPullDownRefresh'), settle(1000)])
  await tap('活动奖励')
  // One request from opening and one from the pull, although the ranking tab was in front.
  expect(sent('/finish_plan')).toHaveLength(2)
  expect(texts('.reward-step-prizes h3').join()).toMatch(/^再完成\s*冲进前10名\s*可获得如下奖励$/)
})
