/*
 * Pins down what `normaliseJielong` derives from a raw answer, and that an odd id can't change the
 * path requested.
 */
import { sent } from '@tests/support'
import { expect, test } from 'vitest'
import { getJielongInfo } from '.'
import { normaliseJielong } from './normalise'

/**
 * The reward's id 77 must not replace the step's own id, and the last step, having no condition,
 * must stay unreached.
 */
const stepRewardList = [100, 500, 1000, undefined].map((reachCondition, id) => ({
  id,
  reachCondition,
  rewardContent: { id: 77 },
}))

test.each([
  [600, 0, 1, '已达成 已达成 未达成 未达成'],
  [500, 1, 1, '已升级 已达成 未达成 未达成'],
  [50, 1, -1, '未达成 未达成 未达成 未达成'],
  [undefined, 0, -1, '未达成 未达成 未达成 未达成'],
])('a total of %s under rule %i reaches step %i: %s', (solitaireNum, awardRule, maxIdex, tips) => {
  const relay = normaliseJielong({ stepRewardList, solitaireNum, awardRule })
  expect(relay.maxIdex).toBe(maxIdex)
  expect(relay.stepRewardList.map((step) => step.tips).join(' ')).toBe(tips)
  expect(relay.stepRewardList.map(({ id }) => id)).toEqual([0, 1, 2, 3])
})

// Compared as text, "1000" would sort before "600" and count as reached, so both have to be read
// as numbers.
test('a total of "600" does not reach a step at "1000"', () => {
  const steps = [{ id: 1, reachCondition: '1000' }]
  const relay = normaliseJielong({ solitaireNum: '600', stepRewardList: steps } as never)
  expect(relay.maxIdex).toBe(-1)
})

// The last row is in state 10 like the second, yet expiry takes precedence over the not-started
// wording.
test.each([
  [20, 0, '购买商品有概率获得 爆竹'],
  [10, 0, '活动开始后购买商品有概率获得 爆竹'],
  [10, 2, '您的爆竹已失效，您可以重新燃放爆竹'],
])('in state %i with holding %i the goods are headed %s', (state, discharge, tips) => {
  expect(
    normaliseJielong({ state, discharge, topicClap: '燃放', topicName: '爆竹' }).productTips,
  ).toBe(tips)
})

test('an id from a link stays one segment of the path, and an empty answer has no steps', async () => {
  expect(await getJielongInfo('../burn/1')).toMatchObject({ stepRewardList: [], maxIdex: -1 })
  expect(sent('/solitaire/detail/..%2Fburn%2F1')).toHaveLength(1)
})
