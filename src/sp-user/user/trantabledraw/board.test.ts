/*
 * Pins down the plain functions behind the draw page with tables of inputs and results: how prizes
 * fill the eight cells of the ring, how long the light rests on each next cell, and how a rule for
 * earning chances is worded. No page is opened and no answer is stubbed.
 */
import { expect, test } from 'vitest'
import { JOIN_TYPE } from '@/service/lottery'
import type { ChanceRule } from '@/service/lottery'
import { layRing, nextStep } from './board'
import { describeChance } from './chance-texts'

// The cell without a prize is added last, then the list repeats. AB becomes three items that run
// through eight cells; seven prizes and the miss fit exactly; nine prizes are cut to eight and
// leave no room for the miss.
test.each([
  ['AB', 'AB-AB-AB'],
  ['ABCDEFG', 'ABCDEFG-'],
  ['ABCDEFGHI', 'ABCDEFGH'],
  ['', '--------'],
])('the prizes "%s" fill the ring as %s', (names, ring) => {
  const awardList = [...names].map((awardTitle, id) => ({ id, awardTitle }))
  const lottery = { id: 1, title: '', status: 1, bgColor: 1, unlessInfo: [{ prizelessTitle: '-' }] }
  const titles = layRing({ ...lottery, awardList }).map(({ title }) => title)
  expect(titles.join('')).toBe(ring)
})

// Up to 3200 ms a step loses 31 ms but never falls below 50, so 59 gives 50 rather than 28. From
// 3201 it gains 37.2, from 3801 it gains 62: 100 becomes 162.
test.each([
  [400, 400, 369],
  [59, 2600, 50],
  [50, 3200, 50],
  [50, 3201, 87.2],
  [100, 3801, 162],
  [400, 6500, 462],
])('a step of %i ms after %i ms is followed by one of %d ms', (step, elapsed, next) => {
  expect(nextStep(step, elapsed)).toBeCloseTo(next)
})

const { GOODS, AMOUNT, POINTS, RECEIPT, BROWSE } = JOIN_TYPE

test.each<[Partial<ChanceRule>, object | undefined]>([
  [
    { joinType: GOODS, productType: 1, orderGainNum: 3, productDayGainNum: 2 },
    { note: '（0/3）', description: '购买下列商品均可以获得抽奖机会' },
  ],
  [
    { joinType: GOODS, productType: 2, productAmt: 99, orderDayGainNum: 5, productDayGainNum: 2 },
    { description: '购买下列商品单笔订单满¥99可以获得抽奖机会，每日最多获得2次抽奖机会' },
  ],
  [
    { joinType: GOODS, productType: 2, productAmt: null, productDayGainNum: '0' } as never,
    { description: '购买下列商品单笔订单满¥0可以获得抽奖机会' },
  ],
  [{ joinType: AMOUNT, orderAmt: 199 }, { description: '订单实付累计满￥199，可获得一次抽奖机会' }],
  [
    { joinType: AMOUNT, orderAmt: 199, orderDayGainNum: 1 },
    { description: '今日实付累计满￥199，今日可获得一次抽奖机会' },
  ],
  [
    { joinType: POINTS, userCreditNum: 0, creditNum: 3 },
    { button: '兑换0/3', isDone: false },
  ],
  [
    { joinType: POINTS, userCreditNum: '9', creditNum: '10' } as never,
    { button: '兑换9/10', isDone: false },
  ],
  [
    { joinType: POINTS, userCreditNum: null, creditNum: 3 },
    { button: '兑换0/3', isDone: true },
  ],
  [
    { joinType: POINTS, userCreditNum: 3, creditNum: 3, isComplete: 1 },
    { button: '已完成', isDone: true },
  ],
  [{ joinType: RECEIPT, orderConfirmDayGainNum: 1, orderConfirmGainNum: 5 }, { note: '（0/1）' }],
  [{ joinType: RECEIPT, orderConfirmDayGainNum: 0, orderConfirmGainNum: 5 }, { note: '（0/5）' }],
  [
    { joinType: BROWSE, isComplete: 1 },
    { button: '已完成', isDone: true },
  ],
  [{ joinType: 4 }, undefined],
])('the rule %o reads %o', (fields, text) => {
  // Only the fields named in a row are compared. A row with undefined demands that there is no
  // text at all.
  expect(describeChance({ id: 1, lotteryId: 1, joinType: 0, ...fields })).toEqual(
    text && expect.objectContaining(text),
  )
})
