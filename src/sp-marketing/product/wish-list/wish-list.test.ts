/*
 * Checks which filter the wish list sends as the user moves between categories, tabs and the
 * search. Each change of filter starts again at page 1. Category 2 has no tabs, so its request
 * carries no `cateId3`.
 */
import {
  answer,
  answerOnce,
  element,
  fill,
  holdAnswer,
  networkError,
  openPage,
  sentData,
  settle,
  tap,
  texts,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import WishList from '../wish-list.vue'

const category = (id: number, cateName: string) => ({ id, cateName })
const firstPage = { pageNum: 1, pageSize: 10 }

beforeEach(() => {
  answer('wish/cate2', [category(1, '包袋'), category(2, '鞋履')])
  answer('cate2/sub', ({ data }) =>
    data.cateId2 === '1' ? [category(11, '托特'), category(12, '钱包')] : [],
  )
})

test('categories, tabs and the search each replace the filter', async () => {
  await openPage(WishList)
  await tap('钱包')
  await fill({ 输入产品名称搜索: '草帽' })
  element('form').dispatchEvent(new Event('submit'))
  await settle()
  expect(texts('[role=tab], [aria-current=true]')).toEqual([])
  // Clearing searches with an empty keyword instead of returning to the category, which gives the
  // fourth request.
  await tap('清空')
  await tap('鞋履')
  expect(sentData('cate/goods')).toEqual([
    { cateId2: 1, cateId3: 11, ...firstPage },
    { cateId2: 1, cateId3: 12, ...firstPage },
    { keyword: '草帽', ...firstPage },
    { keyword: '', ...firstPage },
    { cateId2: 2, ...firstPage },
  ])
})

test('the tabs of a category that was left are dropped', async () => {
  // Holds back the tabs of the first category until the second has been chosen.
  const answerLate = holdAnswer('cate2/sub')
  await openPage(WishList)
  await tap('鞋履')
  await answerLate([category(11, '托特')])
  expect(texts('[role=tab]')).toEqual([])
  expect(sentData('cate/goods')).toEqual([{ cateId2: 2, ...firstPage }])
})

// The retry runs the whole load again, so whichever category request failed, exactly one request
// for goods follows.
test.each(['wish/cate2', 'cate2/sub'])('a failure of %s can be retried', async (route) => {
  answerOnce(route, networkError)
  await openPage(WishList)
  await tap(/出错啦/)
  expect(sentData('cate/goods')).toEqual([{ cateId2: 1, cateId3: 11, ...firstPage }])
})
