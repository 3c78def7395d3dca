/*
 * Opens the channel page in its three modes and follows the chain behind it: navigation, activity,
 * categories, goods. The tests mostly judge by the goods requests, since each carries the
 * activity, category and order in force when it was sent.
 */
import {
  answer,
  answerOnce,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  sent,
  sentData,
  tap,
  text,
  texts,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import Nav from '../nav.vue'

/**
 * Only activity 2 has `cateFilter`, so only its tab loads categories.
 */
const activities: Record<string, object> = {
  1: { id: 1, name: '新品' },
  2: { id: 2, name: '彩妆', cateFilter: 1, cateStyle: 2, shareTitle: '彩妆特卖' },
}

beforeEach(() => {
  answer({
    'navigation/9': { navName: '美妆', activityList: Object.values(activities) },
    goods_cate_list: [
      { cateId: 31, cateName: '唇妆' },
      { cateId: 32, cateName: '眼妆' },
    ],
    goods_list: [{ id: 5, title: '唇膏', stock: 1 }],
  })
  answer('activity/get', ({ data }) => activities[String(data.seckillId)])
})

const open = (query: string) => openPage(Nav, `/pages/index/nav?${query}`)

/**
 * `join` turns an undefined value into nothing, so '1,,' means activity 1 without category or
 * order.
 */
const goodsRequests = () =>
  sentData('goods_list').map(({ seckillId, cate1Id, sortType }) =>
    [seckillId, cate1Id, sortType].join(),
  )

// Activity 77 is not in the navigation, so the first tab opens and the share names activity 1. A
// tab with categories starts at the first one, 31, whereas a single activity starts at -1.
test.each([
  ['id=9', '1,,', 'id=9&aid=1'],
  ['id=9&aid=2', '2,31,', 'id=9&aid=2'],
  ['id=9&aid=77', '1,,', 'id=9&aid=1'],
  ['pageType=active&typeValue=2', '2,-1,', 'pageType=active&typeValue=2'],
  ['pageType=todayLimit', '-1,-1,', 'pageType=todayLimit'],
])('%s asks for the goods %s and shares %s', async (query, request, shared) => {
  logIn()
  const page = await open(query)
  expect(goodsRequests()).toEqual([request])
  expect(page.$shareData.miniPath).toBe(`/pages/index/nav?${shared}&uid=7`)
})

// Price starts with order 3 and a second tap turns it to 2. The order survives a change of
// category, and after 热门 price begins at 3 again.
test('groups and filters reload the goods, also for a single activity', async () => {
  await open('pageType=active&typeValue=2')
  for (const label of ['价格', '价格', '眼妆', '热门', '价格']) await tap(label)
  expect(goodsRequests()).toEqual(['2,-1,', '2,-1,3', '2,-1,2', '2,32,2', '2,32,1', '2,32,3'])
})

// Going back to 新品 starts a newer run. The held categories then belong to an old one, which must
// neither request goods for activity 2 nor change the share title.
test('a late answer for a tab that was left changes nothing', async () => {
  const page = await open('id=9')
  const answerLate = holdAnswer('goods_cate_list')
  await tap('彩妆')
  await tap('新品')
  await answerLate([{ cateId: 31, cateName: '唇妆' }])
  expect(goodsRequests()).toEqual(['1,,', '1,,'])
  expect(text()).not.toContain('唇妆')
  expect(page.$shareData.title).toBe('新品')
})

// One step fails per row. `loadGoods` skips what it already has, so the same retry mends each of
// them.
test.each(['navigation/9', 'activity/get', 'goods_cate_list', 'goods_list'])(
  'a failure of %s can be retried',
  async (route) => {
    answerOnce(route, networkError)
    await open('id=9&aid=2')
    await tap('出错啦，点击重新加载')
    expect(texts('.goods-item h2')).toEqual(['唇膏'])
    expect(goodsRequests().at(-1)).toBe('2,31,')
  },
)

test('a navigation without activities asks for no goods', async () => {
  answer('navigation/9', null)
  await open('id=9')
  expect(sent('goods_list')).toEqual([])
  expect(text()).toContain('暂无数据')
})
