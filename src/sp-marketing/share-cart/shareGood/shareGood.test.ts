/*
 * Checks the page that a share link opens: finding the share code in the link, adding all goods to
 * the cart and marking each card with its result. `open` puts the home page underneath first, so
 * that going back has a target and the top page tells where the user ended up.
 */
import {
  answer,
  answerOnce,
  element,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  sent,
  sentData,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back, push, topPage } from '@/kit/pages/stack'
import type { SharedGoodsEntry } from '@/service/share-cart'
import ShareGood from '../shareGood.vue'

const home = '/pages/index/index'
const detail = '/pages/product/detail'
const shared = '/sp-marketing/share-cart/shareGood'
const shareDetail = '/share/detail'
const addCart = '/add/shopping/cart'

/**
 * Status 20 gives a sale that starts in 5 s; with another status it began 5 s ago. The end is 90 s
 * away in both cases.
 */
const goods = (skuId: number, status = 30): SharedGoodsEntry => ({
  goodsId: skuId * 10,
  skuId,
  title: `第${skuId}件`,
  nums: 1,
  price: 9,
  status,
  startTime: Date.now() + (status === 20 ? 5000 : -5000),
  endTime: Date.now() + 90_000,
})

const statusLines = () => texts('.shared-goods-top')

async function open(list: SharedGoodsEntry[], query = 'sd=S1') {
  answer(shareDetail, { userName: '林木', shareGoodsList: list })
  await push(home)
  await openPage(ShareGood, `${shared}?${query}`)
}

async function addAll() {
  await settle(1000)
  await tap('一键加购')
}

beforeEach(() => void logIn())

// A plain `sd` wins over the one inside `scene`, which decodes to pairs split by commas, such as
// `sd=S2,uid=12`. With neither, the code is empty.
test.each([
  ['sd=S1&scene=sd%3DS2', 'S1'],
  ['scene=sd%3DS2%2Cuid%3D12', 'S2'],
  ['', ''],
])('a link with "%s" opens the share "%s"', async (query, code) => {
  await open([], query)
  expect(sentData(shareDetail)).toEqual([{ shareCode: code }])
})

test('failed and unlisted goods are marked until the page shows again', async () => {
  // Goods 13 don't appear in the answer below, and count as failed like goods 12 with `addState`
  // 0.
  await open([goods(11), goods(12), goods(13, 10)])
  answer(addCart, {
    failGoodsNum: 2,
    msg: '2件失败',
    goodsAddStateList: [
      { skuId: 11, addState: 1 },
      { skuId: 12, addState: 0 },
    ],
  })
  await addAll()
  expect(toast()).toBe('2件失败')
  await settle(2000)
  expect(statusLines()).toEqual([
    expect.stringMatching(/^距活动结束仅剩.*加购成功$/),
    expect.stringMatching(/^距活动结束仅剩.*加购失败$/),
    '活动已结束加购失败',
  ])

  await push(detail)
  back()
  await settle()
  expect(statusLines().join()).not.toContain('加购')
})

// Success opens the cart after a delay, unless the user has left the page meanwhile. The last row
// shows that coming back in time doesn't revive it.
test.each<[string, () => unknown, string]>([
  ['stays', () => {}, home],
  ['goes back', () => back(), home],
  ['opens a product', () => push(detail), detail],
  ['returns from a product', () => push(detail).then(() => back()), shared],
])('repeated taps add once; the delayed cart when the user %s', async (what, act, shown) => {
  await open([goods(11)])
  const release = holdAnswer(addCart)
  await addAll()
  // This tap falls while the first request is held back, the next one after its success. Neither
  // may send another.
  await addAll()
  await release({ msg: '加购成功' })
  await addAll()
  await act()
  await settle(1500)
  expect(sent(addCart)).toHaveLength(1)
  // Staying and going back both end on the home route, so `whichPage` has to tell the cart from
  // the plain home page.
  const { route, query } = topPage()!
  expect([`/${route}`, query.whichPage]).toEqual([shown, what === 'stays' ? 'cartRef' : undefined])
})

test('a sale that starts while the page is open counts down to its end', async () => {
  await open([goods(11, 20)])
  expect(statusLines()[0]).toContain('距活动开始仅剩')
  await settle(6000)
  expect(statusLines()[0]).toContain('距活动结束仅剩')
})

test('a failed load can be retried', async () => {
  answerOnce(shareDetail, networkError)
  await open([goods(11)])
  expect(text()).toContain('分享给你件商品，快来跟我买吧！')
  await tap(element('.load-error'))
  expect(text()).toContain('林木')
  expect(statusLines()).toHaveLength(1)
})

test('an empty answer to adding everything does not count as a success', async () => {
  // No answer is set up for adding to the cart, so the page gets an empty one and must stay where
  // it is.
  await open([goods(11)])
  await addAll()
  await settle(2000)
  expect(topPage()!.route).toBe(shared.slice(1))
})
