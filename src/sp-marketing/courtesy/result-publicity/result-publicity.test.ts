/*
 * Checks what the result page tells winners and losers, and that it gives no verdict before it
 * knows one. The prizes are read from the award rows with all white space removed, which makes
 * them short texts such as 券x3.
 */
import { answer, holdAnswer, logIn, networkError, openPage, tap, text, texts } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Result from '../result-publicity.vue'

const rewardList = [
  { topNum: 3, rewardContents: [{ desc: '蜡烛' }, { desc: '发圈', num: 2 }] },
  { topNum: 10, rewardContents: [{ desc: '券' }] },
]

const rows = () => texts('.courtesy-award-row').map((row) => row.replace(/\s/g, ''))
const openResult = () => openPage(Result, '/sp-marketing/courtesy/result-publicity?freebieId=1')

beforeEach(() => logIn())

// The winner's own prizes come first, and an empty list falls back to those of all tiers. Without
// tiers the title stands alone, while a coupon without a number counts as one.
test.each([
  [
    { freebieType: 0, rewardList, freebieStepAwardList: [{ desc: '券', rewardQuantity: 3 }] },
    ['券x3'],
  ],
  [{ freebieType: 0, rewardList, freebieStepAwardList: [] }, ['蜡烛x1', '发圈x2', '券x1']],
  [{ freebieType: 0, awardTitle: '好礼' }, ['好礼']],
  [{ freebieType: 2, awardTitle: '券' }, ['券x1']],
])('a winner sees the prizes %#', async (award, prizes) => {
  answer('/promulgate', { list: [], userAward: { haveAward: 1, ...award } })
  await openResult()
  expect(rows()).toEqual(prizes)
})

test('there is no verdict after a failure, nor while the result loads', async () => {
  answer('/promulgate', networkError)
  await openResult()
  // The verdict for a loser contains 赠品, so its absence shows that a failure is not taken for a
  // loss.
  expect(text('.result-publicity')).not.toContain('赠品')
  // Holding the answer back lets the test read the page between the retry and its result.
  const release = holdAnswer('/promulgate')
  await tap(/出错啦/)
  expect(text('.result-publicity')).not.toContain('赠品')
  await release({ list: [], userAward: { haveAward: 0, endTime: '10:00' } })
  expect(text('.courtesy-outcome')).toMatch(/很遗憾，这次未获得赠品.*10:00前 支付可获得赠品/)
})
