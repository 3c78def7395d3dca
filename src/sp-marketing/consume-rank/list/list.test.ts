/*
 * Checks which requests the ranking list sends, by their type and goods, and when tabs appear.
 */
import { answer, elements, logIn, openPage, sentData, tap } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import List from '../list.vue'

const list = '/consum_full_give/list'

beforeEach(() => logIn())

test('with only live rankings there are no tabs, and only the list itself names the goods', async () => {
  // Nothing is found until more than one request was sent, which leaves the first type without
  // rankings.
  answer(list, () => (sentData(list).length > 1 ? [{ id: 5, title: '陪伴榜', status: 20 }] : []))
  await openPage(List, '/sp-marketing/consume-rank/list?goodsId=7')
  expect(elements('[role=tab]')).toEqual([])
  // The first two requests probe one type each, without the goods; the third loads the list for
  // goods 7.
  expect(sentData(list).map(({ activityType, goodsId }) => `${activityType} ${goodsId}`)).toEqual([
    '1 undefined',
    '2 undefined',
    '2 7',
  ])
})

test('the live tab loads the list again', async () => {
  answer(list, [{ id: 5, title: '榜', status: 20 }])
  await openPage(List, '/sp-marketing/consume-rank/list')
  await tap('直播榜')
  // Two probes and the first list come from opening the page; the tap adds the last request, of
  // type 2.
  expect(sentData(list).map(({ activityType }) => Number(activityType))).toEqual([1, 2, 1, 2])
})
