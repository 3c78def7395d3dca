/*
 * Checks the sharing of bought goods: selecting cards, counting the pieces for the text, reviewing
 * a custom text and loading in order, periods before goods. The share component is replaced by a
 * stub whose `showShare` records what the page hands over. `beforeEach` supplies the usual answers
 * and `open` adds the goods, so a test overrides only what it is about.
 */
import {
  answer,
  answerOnce,
  button,
  element,
  elements,
  fill,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  sent,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import { back, setForeground } from '@/kit/pages/stack'
import type { BoughtGoodsEntry } from '@/service/share-cart'
import Order from '../order.vue'

/**
 * Vitest moves `vi.mock` above the imports, so a mock function that its factory uses has to be
 * hoisted as well to exist by then.
 */
const showShare = vi.hoisted(() => vi.fn())

vi.mock('@/components/product/new-share.vue', () => ({
  default: { emits: ['shareWxs'], methods: { showShare }, render: () => null },
}))

const periods = '/share/goods/conditions'
const goods = '/share/goods'
const ownCheck = '/own_check'
const shareCode = '/share/order'
const review = '/text/review'

const bought = (id: number, productQty: number, more = {}): BoughtGoodsEntry => ({
  title: `第${id}件`,
  goodsImg: `${id}.png`,
  totalAmt: 9,
  orderStateName: '已完成',
  productQty,
  skuIds: [id],
  ...more,
})

/**
 * Index 0 is the select-all box; the cards start at 1.
 */
const ticks = () => elements<HTMLInputElement>('[type=checkbox]')
const checked = () => ticks().map((tick) => tick.checked)

async function check(...indexes: number[]) {
  for (const index of indexes) await tap(ticks()[index])
}

function open(list: BoughtGoodsEntry[], count?: number) {
  // Serves two pages: a request without `pk` gets the given list and the key of the next page, one
  // with it gets a single further item and the end of the list.
  answer(goods, ({ data: { pk } }) => ({
    list: pk ? [bought(9, 1)] : list,
    pk: 'next',
    have: !pk,
    count,
  }))
  return openPage(Order, '/sp-marketing/share-cart/order')
}

beforeEach(() => {
  logIn()
  showShare.mockClear()
  answer({
    [periods]: [
      { id: 7, name: '近一周' },
      { id: 30, name: '近一月' },
    ],
    [ownCheck]: false,
    [shareCode]: 'S1',
  })
})

// The pieces are the quantities of the selected cards plus `count`: 1 + 3 = 4 in the first row and
// 1 + 2 = 3 in the third. The last row has both as strings, which would be joined instead of added
// if they weren't converted.
test.each<[BoughtGoodsEntry[], number | undefined, string]>([
  [[bought(1, 1), bought(2, 3)], undefined, '我买了4件商品，你也来看看吧'],
  [[bought(1, 1)], undefined, '我买了这件商品，你也来看看吧'],
  [[bought(1, 1)], 2, '我买了3件商品，你也来看看吧'],
  [[bought(1, '1' as never)], '2' as never, '我买了3件商品，你也来看看吧'],
])('%j are shared with the pieces counted', async (list, count, text) => {
  await open(list, count)
  await check(0)
  await tap(`分享给好友(${list.length})`)
  expect(showShare.mock.calls[0]![0]).toMatchObject({ shareCode: 'S1', shareText: text })
})

test('the share card describes the first selected product', async () => {
  const shoes = bought(2, 2, { skuIds: [21, 22], shareImage: 'shoes.png' })
  const page = await open([bought(1, 1), shoes, bought(3, 1)])
  await check(2, 3)
  await tap('分享给好友(2)')
  expect(sentData(shareCode)).toEqual([{ skuIds: [21, 22, 3] }])
  // Two pieces of the second product and one of the third make 3. Description and picture come
  // from the second, where `shareImage` wins over `goodsImg`.
  const { title, desc, link, miniPath, miniImage } = page.$shareData
  const path = '/sp-marketing/share-cart/shareGood?sd=S1&uid=7'
  expect({ title, desc, miniPath }).toEqual({
    title: '我买了3件商品，你也来看看吧',
    desc: '第2件',
    miniPath: path,
  })
  expect(link).toMatch(new RegExp(`/qov/sp-marketing/share-cart/shareGood\\?sd=S1&uid=7$`))
  expect(miniImage).toContain('shoes.png')
})

test('select-all follows the cards, and a change of period clears the selection', async () => {
  await open([bought(1, 1), bought(2, 1)])
  await check(1, 2)
  expect(checked()).toEqual([true, true, true])
  // Showing the page again brings in one more item. It is not selected, so select-all goes off
  // while the two chosen cards stay ticked.
  setForeground(false)
  setForeground(true)
  await settle()
  expect(checked()).toEqual([false, true, true, false])

  await tap('近一月')
  expect(sentData(goods).at(-1)).toEqual({ pk: '', dateType: '30' })
  expect(checked()).toEqual([false, false, false])
  expect(button('分享给好友(2)')).toBeUndefined()
})

test('a custom text is checked before it is shared', async () => {
  answer(ownCheck, true)
  await open([bought(1, 1)])
  await check(0)
  await tap('分享给好友(1)')

  async function share(text: string) {
    await fill({ 分享文案: text })
    await tap('分享')
    await settle(1000)
  }

  await share('')
  expect(toast()).toBe('分享分案不能为空')
  expect(sent(review)).toEqual([])

  // The review answers in turn with a rejection, a network failure and a pass. Only the pass may
  // lead to a share code, so a failed review blocks sharing just as a rejection does.
  answerOnce(review, false, networkError, true)
  await share('加微信')
  expect(toast()).toBe('您的分享文案存在敏感词汇，请修改')
  await share('加微信')
  expect(sent(shareCode)).toEqual([])

  await share('好用')
  expect(showShare.mock.calls[0]![0]).toMatchObject({ shareText: '好用' })
  expect(elements('textarea')).toEqual([])
})

test('a failed load of the periods can be retried', async () => {
  answerOnce(periods, networkError)
  await open([bought(1, 1)])
  expect(ticks()).toHaveLength(0)
  await tap(element('.load-error'))
  // Select-all and the one card.
  expect(ticks()).toHaveLength(2)
})

test('without periods nothing else is requested', async () => {
  answer(periods, null)
  await open([bought(1, 1)])
  expect([sent(goods), sent(ownCheck)]).toEqual([[], []])
})

test('periods that arrive after the page has closed are dropped', async () => {
  // The goods are requested once the periods are there, so a late answer could start a load for a
  // page that is gone.
  const release = holdAnswer(periods)
  await open([bought(1, 1)])
  back()
  await settle(1000)
  await release([{ id: 7, name: '近一周' }])
  expect(sent(goods)).toEqual([])
})
