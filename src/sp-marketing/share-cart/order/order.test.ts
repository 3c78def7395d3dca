import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { feedback } from '@/kit/feedback'
import { push, relaunch, setForeground, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { reviewText } from '@/service/give-gifts'
import { orderConditions, orderProduct, orderShareCode, ownCheck } from '@/service/share-cart'
import type { BoughtGoodsEntry } from '@/service/share-cart'
import { installCommon } from '@/utils/common'
import { requestHooks } from '@/utils/init-hooks'
import { installShares } from '@/utils/wx-share'
import Order from '../order.vue'

const showShare = vi.hoisted(() => vi.fn())

vi.mock('@/service/share-cart')
vi.mock('@/service/give-gifts')
vi.mock('@/components/product/new-share.vue', () => ({
  default: { methods: { showShare }, render: () => null },
}))
vi.spyOn(console, 'error').mockImplementation(() => {})

const home = '/pages/index/index'
const order = '/sp-marketing/share-cart/order'

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [home, order].map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: home.slice(1),
  loaders: {
    [home]: async () => ({ default: { render: () => null } }),
    [order]: async () => ({ default: Order }),
  },
  handlers: {},
  install(app) {
    installCommon(app)
    installShares(app)
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
    app.config.errorHandler = () => {}
  },
})

const bought = (id: number, productQty: number, more = {}): BoughtGoodsEntry => ({
  title: `第${id}件`,
  goodsImg: `${id}.png`,
  totalAmt: 9,
  orderStateName: '已完成',
  productQty,
  skuIds: [id],
  ...more,
})

const settle = () => vi.advanceTimersByTimeAsync(10)
const root = () => topPage()!.view!.$el as HTMLElement
const ticks = () => [...root().querySelectorAll<HTMLInputElement>('[type=checkbox]')]
const checked = () => ticks().map((tick) => tick.checked)
const button = (text: string) =>
  [...root().querySelectorAll('button')].find(({ textContent }) => textContent.trim() === text)

async function tap(text: string) {
  vi.advanceTimersByTime(1000)
  button(text)!.click()
  await settle()
}

async function check(...places: number[]) {
  for (const place of places) {
    ticks()[place]!.click()
    await settle()
  }
}

async function open(list: BoughtGoodsEntry[], count?: number) {
  vi.mocked(orderProduct).mockImplementation(async (pk) => ({
    list: pk ? [bought(9, 1)] : list,
    pk: 'next',
    have: !pk,
    count,
  }))
  await relaunch(home)
  await push(order)
  await settle()
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  vi.mocked(orderConditions).mockResolvedValue([
    { id: 7, name: '近一周' },
    { id: 30, name: '近一月' },
  ])
  vi.mocked(ownCheck).mockResolvedValue(false)
  vi.mocked(orderShareCode).mockResolvedValue('S1')
})

test.each<[BoughtGoodsEntry[], number | undefined, string]>([
  [[bought(1, 1), bought(2, 3)], undefined, '我买了4件商品，你也来看看吧'],
  [[bought(1, 1)], undefined, '我买了这件商品，你也来看看吧'],
  [[bought(1, 1)], 2, '我买了3件商品，你也来看看吧'],
])('%j are shared with the pieces counted', async (list, count, text) => {
  await open(list, count)
  await check(0)
  await tap(`分享给好友(${list.length})`)
  expect(showShare.mock.calls[0]![0]).toMatchObject({ shareCode: 'S1', shareText: text })
})

test('the first of the chosen cards speaks for all', async () => {
  const shoes = bought(2, 2, { skuIds: [21, 22], shareImage: 'shoes.png' })
  await open([bought(1, 1), shoes, bought(3, 1)])
  await check(2, 3)
  await tap('分享给好友(2)')
  expect(orderShareCode).toHaveBeenCalledExactlyOnceWith([21, 22, 3])
  const { title, desc, link, miniPath, miniImage } = topPage()!.view!.$shareData
  const path = '/sp-marketing/share-cart/shareGood?sd=S1'
  expect({ title, desc, miniPath }).toEqual({
    title: '我买了3件商品，你也来看看吧',
    desc: '第2件',
    miniPath: path,
  })
  expect(link).toMatch(new RegExp(`/qov/sp-marketing/share-cart/shareGood\\?sd=S1$`))
  expect(miniImage).toContain('shoes.png')
})

test('all are chosen while each one is, and none in another period', async () => {
  await open([bought(1, 1), bought(2, 1)])
  await check(1, 2)
  expect(checked()).toEqual([true, true, true])
  setForeground(false)
  setForeground(true)
  await settle()
  expect(checked()).toEqual([false, true, true, false])

  await tap('近一月')
  expect(orderProduct).toHaveBeenLastCalledWith('', 30)
  expect(checked()).toEqual([false, false, false])
  expect(button('分享给好友(2)')).toBeUndefined()
})

test('own words are reviewed before they are shared', async () => {
  vi.mocked(ownCheck).mockResolvedValue(true)
  await open([bought(1, 1)])
  await check(0)
  await tap('分享给好友(1)')
  const write = (text: string) => {
    const box = root().querySelector('textarea')!
    box.value = text
    box.dispatchEvent(new Event('input'))
  }

  write('')
  await tap('分享')
  expect(feedback.toast?.title).toBe('分享分案不能为空')
  expect(reviewText).not.toHaveBeenCalled()

  write('加微信')
  vi.mocked(reviewText).mockResolvedValueOnce(false)
  await tap('分享')
  expect(feedback.toast?.title).toBe('您的分享文案存在敏感词汇，请修改')
  vi.mocked(reviewText).mockRejectedValueOnce({ msg: '网络不给力' })
  await tap('分享')
  expect(orderShareCode).not.toHaveBeenCalled()

  write('好用')
  vi.mocked(reviewText).mockResolvedValueOnce(true)
  await tap('分享')
  expect(showShare.mock.calls[0]![0]).toMatchObject({ shareText: '好用' })
  await vi.advanceTimersByTimeAsync(1000)
  expect(root().querySelector('textarea')).toBeNull()
})

test('without periods there is nothing to load', async () => {
  vi.mocked(orderConditions).mockRejectedValueOnce({ msg: '网络不给力' })
  await open([bought(1, 1)])
  expect(ticks()).toHaveLength(0)
  root().querySelector<HTMLElement>('.data-loader-error')!.click()
  await settle()
  expect(ticks()).toHaveLength(2)

  vi.mocked(orderConditions).mockResolvedValueOnce(null)
  vi.clearAllMocks()
  await open([bought(1, 1)])
  expect([orderProduct, ownCheck].map((call) => vi.mocked(call).mock.calls)).toEqual([[], []])
})
