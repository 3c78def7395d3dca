/*
 * Checks the award rows on the campaign cards: one for each prize of a tier, or a single one
 * without tiers.
 */
import { answer, logIn, openPage, sentData, texts } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import FromOrder from '../courtesyfrom-order.vue'

const rewardList = [
  { topNum: 3, rewardContents: [{ desc: '蜡烛' }, { desc: '发圈', num: 2 }] },
  { topNum: 10, rewardContents: [{ desc: '券' }] },
]

const rows = () => texts('.courtesy-award-row').map((row) => row.replace(/\s/g, ''))

beforeEach(() => logIn())

test('a card lists the prizes of each tier, or the one award', async () => {
  const list = [{ rewardList }, { freebieType: 1, awardTitle: '200积分' }, { freebieType: 2 }]
  answer('/freebie/list', { list: list.map((award, id) => ({ id, ...award })) })
  await openPage(FromOrder, '/sp-marketing/courtesy/courtesyfrom-order?productId=5')
  // The second tier begins where the first ends, hence 4-10. A missing number reads x1 for a
  // tier's prize but x0 for a single coupon, and points show none.
  expect(rows()).toEqual(['蜡烛前3x1', '发圈前3x2', '券前4-10x1', '200积分', '--x0'])
  expect(sentData('/freebie/list')).toEqual([{ pk: '', productId: '5', orderNo: '' }])
})
