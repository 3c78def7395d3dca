/*
 * Checks the goods sheet of a live room against stubbed back-end answers. Before each test the
 * viewer is logged in and a default page of goods is set; `open` then mounts the sheet, opens it
 * and waits for the first load. From there a test changes the answers or the props, acts as the
 * viewer would, and compares rows, toasts, emitted events or the requests sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import {
  answer,
  answerOnce,
  element,
  elements,
  fill,
  holdAnswer,
  logIn,
  mount,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import type { LiveGoodsItem } from '@/service/live'
import LiveGoods from '../live-goods.vue'
import { buyText, salesText } from './goods-facts'

const goods = (seq: number, fields?: object) =>
  ({
    goodsId: seq,
    seq,
    title: `商品${seq}`,
    price: 9,
    status: 30,
    recordingStatus: 0,
    ...fields,
  }) as LiveGoodsItem

async function open() {
  const onShowBuyGoods = vi.fn()
  const list = mount(LiveGoods, { props: { liveId: 7, onShowBuyGoods } })
  list.view.open()
  await settle()
  return { ...list, onShowBuyGoods }
}

async function scrollToEnd() {
  element('.live-sheet-list').dispatchEvent(new Event('scroll'))
  await settle()
}

beforeEach(() => {
  logIn()
  // Both pages hold the same product, so a second row appears only if page 2 is appended to page
  // 1.
  answer('find_goods_page', { list: [goods(1)], pages: 2 })
})

test('writes large sales in ten thousands, and the state of the sale on the button', () => {
  // From a million on the figure is divided by 10,000 and rounded: 1,235,000 gives 123.5, hence
  // 124. One below the limit is still written out in full.
  expect([999_999, 1_000_000, 1_235_000].map(salesText)).toEqual(['x999999', 'x100w', 'x124w'])
  const startTime = '2030-04-18 21:00:00'
  expect([20, 30, 40].map((status) => buyText(goods(1, { status, startTime })))).toEqual([
    '04-18 21:00开售',
    '立即抢购',
    '已下架',
  ])
})

test('marks the explained product, as the room tells it, until the live ends', async () => {
  answer('find_goods_page', { list: [goods(1), goods(2, { explanationStatus: 1 })], pages: 1 })
  const { props } = await open()
  const marked = () =>
    elements('.live-goods-row.is-explained').map(({ textContent }) => textContent)
  expect(marked()).toEqual([expect.stringMatching(/讲解中.*商品2/)])
  // The room sends the id as a string while the list holds a number; the two must still match. The
  // mark moves to product 1 although the list itself still has product 2 as explained.
  props.liveGoodsVo = { goodsId: '1', explanationStatus: 1 }
  await settle()
  expect(marked()).toEqual([expect.stringMatching(/讲解中.*商品1/)])
  props.liveInfoVo = { liveStatus: 2 }
  await settle()
  expect(marked()).toEqual([])
})

test('asks again for a page that failed, and stops at the last one', async () => {
  await open()
  answerOnce('find_goods_page', refusal('繁忙'))
  // The first scroll asks for page 2 and is refused, the second asks for page 2 again, and the
  // third sends nothing because `pages` is 2.
  for (let scroll = 0; scroll < 3; scroll++) await scrollToEnd()

  expect(sentData('find_goods_page')).toMatchObject([
    { pageNum: 1 },
    { pageNum: 2 },
    { pageNum: 2 },
  ])
  expect(elements('.live-goods-row')).toHaveLength(2)
})

test('drops the answer to a search that was replaced', async () => {
  await open()
  await fill({ '搜商品/序号': '12' })
  const release = holdAnswer('find_goods_page')
  element('form').dispatchEvent(new Event('submit'))
  await settle()
  answer('find_goods_page', { list: [goods(1)], pages: 1 })
  await fill({ '搜商品/序号': '' })
  // The answer for '12' arrives after the cleared field has already started a new search, so it
  // must not replace the newer list.
  await release({ list: [goods(12)], pages: 1 })

  expect(sentData('find_goods_page')).toMatchObject([
    { keyword: '' },
    { keyword: '12' },
    { keyword: '' },
  ])
  expect(text()).not.toContain('商品12')
})

test('opens the purchase only after the pre-check has passed', async () => {
  const { onShowBuyGoods, emitted } = await open()
  // Only one pre-check is refused; the second tap below gets the default answer and goes through.
  answerOnce('pre_check', refusal('已达限购'))
  await tap('立即抢购')
  await settle(1000)
  expect(onShowBuyGoods).not.toHaveBeenCalled()

  await tap('立即抢购')
  expect(onShowBuyGoods.mock.calls).toEqual([[{ type: 'buy', productId: 1 }]])
  expect(emitted).toMatchObject([['doOpenGoods', { text: '正在购买1号商品' }]])
})

test('allows one request for an explanation in 30 s, not counting one that failed', async () => {
  const { emitted } = await open()
  answerOnce('goods_consultation', refusal('繁忙'))
  const toasts = []
  // The waits add up. The first request fails and leaves no pause, the second succeeds and starts
  // it, the third comes 29 s later and is too soon, and the fourth comes at 30 s, when asking is
  // allowed again.
  for (const wait of [0, 0, 29_000, 1000]) {
    await settle(wait)
    await tap('求讲解')
    toasts.push(toast())
  }

  expect(toasts).toEqual([
    '繁忙',
    '求讲解已发送给主播',
    '30秒内只能使用一次求讲解哦',
    '求讲解已发送给主播',
  ])
  expect(emitted).toHaveLength(2)
})
