/*
 * Checks the wording of place tiers and of prizes, including places that arrive as text and prizes
 * without a count.
 */
import { expect, test } from 'vitest'
import { describeTiers, withPrizeText } from './texts'

// The row of texts guards the conversion to numbers: without it, "1" + 1 would start the second
// tier at "11".
test.each([
  [[1, 3, 10], '1名 2-3名 4-10名'],
  [[3, 4], '1-3名 4名'],
  [['1', '2', '10'] as never[], '1名 2名 3-10名'],
])('tiers that end at %j read %s', (places, text) => {
  const tiers = describeTiers(places.map((reachCondition, id) => ({ id, reachCondition })))
  expect(tiers.map((tier) => tier.reachConditionStrNum).join(' ')).toBe(text)
})

test.each([
  [[{ type: 'points', desc: '积分', num: 100 }], '100积分'],
  [
    [
      { type: 'coupon', desc: '满减券', num: 2 },
      { type: 'lottery', desc: '抽奖', num: 1 },
    ],
    '满减券2张、抽奖1次',
  ],
  [
    [
      { type: 'gift', desc: '腕表', num: 2 },
      { type: 'amount', desc: '奖励金', num: 0 },
    ],
    '腕表、奖励金',
  ],
  [undefined, ''],
])('the prizes %j read "%s"', (prizes, text) => {
  expect(withPrizeText({ rewardContent: JSON.stringify(prizes) }).rewardContentStr).toBe(text)
})
