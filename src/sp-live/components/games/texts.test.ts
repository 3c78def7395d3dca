/*
 * Pins the wording of the live room's games by feeding bare objects to the functions that write
 * their hints, counts and order chances.
 */
import { expect, test } from 'vitest'
import type { LuckyBagDetail } from '@/service/live'
import { countsLine, hintLine } from '../live-gift-pack/bag-texts'
import { conditionTexts } from '../live-lottery/conditions'
import { shortComment } from '../live-red-packet/waiting-texts'

const signs = (count: number) => '好'.repeat(count)

// A comment of 12 signs is shown whole, one of 13 as its first 12 with dots.
test.each([
  [{ condition: 1, specifiedComment: signs(12) }, `参与条件：发表评论【${signs(12)}】`],
  [{ condition: 1, specifiedComment: signs(13) }, `参与条件：发表评论【${signs(12)}...】`],
  [{ condition: 3, invitationNumber: 2 }, '邀请0/2好友观看可参与抽奖'],
  [{ condition: 3, isJoin: true, qualification: 1 }, '开奖时请勿离开直播间，否则中奖资格失效'],
])("a bag's hint for %j", (bag, hint) => expect(hintLine(bag as LuckyBagDetail)).toBe(hint))

// A missing `totalQty` and a missing number of participants both read as 0.
test.each([
  [{ totalQtyShow: 1, totalQty: 5, joinPeopleShow: 0 }, '共5份'],
  [{ totalQtyShow: 1, joinPeopleShow: 1 }, '共0份 | 0人已参与'],
])("a bag's counts for %j", (bag, line) => expect(countsLine(bag as LuckyBagDetail)).toBe(line))

// At 20 signs all 20 remain, and the dots are added to them.
test("the rain's comment is cut from its twentieth sign on", () => {
  expect([19, 20].map((count) => shortComment(signs(count)))).toEqual([
    signs(19),
    `${signs(20)}...`,
  ])
})

// Undefined and the text "0" both mean no limit, so only 3 brings the "/3" and the maximum in the
// subtitle.
test.each([
  [undefined, '去下单(2)', false],
  ['0', '去下单(2)', false],
  [3, '去下单(2/3)', true],
])('orders that earn at most %s chances', (maxChance, button, namesLimit) => {
  const texts = conditionTexts({
    conditionType: 'pay_order',
    totalChance: 2,
    maxChance: maxChance as number,
  })!
  expect([texts.button, texts.subtitle.join('').includes('最多')]).toEqual([button, namesLimit])
})
