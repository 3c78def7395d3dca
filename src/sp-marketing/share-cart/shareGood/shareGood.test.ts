import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import { installFramework } from '@/framework/install'
import { feedback } from '@/kit/feedback'
import { back, push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import { addCart, shareDetail } from '@/service/share-cart'
import type { ShareCartAddResult, SharedGoodsEntry } from '@/service/share-cart'
import { changeCurrentUser } from '@/service/user/app'
import { installCommon } from '@/utils/common'
import { requestHooks } from '@/utils/init-hooks'
import { startServerClock } from '@/utils/server-time'
import ShareGood from '../shareGood.vue'

vi.mock('@/service/share-cart')
vi.spyOn(console, 'info').mockImplementation(() => {})
vi.spyOn(console, 'error').mockImplementation(() => {})

const home = '/pages/index/index'
const detail = '/pages/product/detail'
const shared = '/sp-marketing/share-cart/shareGood'

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: [home, detail, shared].map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: home.slice(1),
  loaders: {
    [home]: async () => ({ default: { render: () => null } }),
    [detail]: async () => ({ default: { render: () => null } }),
    [shared]: async () => ({ default: ShareGood }),
  },
  handlers: {},
  install(app) {
    installCommon(app)
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
    app.config.errorHandler = () => {}
  },
})
changeCurrentUser({ uid: 7, token: 'T7' })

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

const settle = () => vi.advanceTimersByTimeAsync(10)
const root = () => topPage()!.view!.$el as HTMLElement
const tops = () =>
  [...root().querySelectorAll('.shared-goods-top')].map(({ textContent }) => textContent)

async function open(list: SharedGoodsEntry[], query = 'sd=S1') {
  vi.mocked(shareDetail).mockResolvedValue({ userName: '林木', shareGoodsList: list })
  await relaunch(home)
  await push(`${shared}?${query}`)
  await settle()
}

function addAll() {
  vi.advanceTimersByTime(1000)
  const buttons = [...root().querySelectorAll('button')]
  buttons.find(({ textContent }) => textContent.includes('一键加购'))!.click()
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  startServerClock()
})

test.each([
  ['sd=S1&scene=sd%3DS2', 'S1'],
  ['scene=sd%3DS2%2Cuid%3D12', 'S2'],
  ['', ''],
])('a link with "%s" opens the share "%s"', async (query, code) => {
  await open([], query)
  expect(shareDetail).toHaveBeenCalledExactlyOnceWith(code)
})

test('what has failed is marked until the page shows anew, also what the answer leaves out', async () => {
  await open([goods(11), goods(12), goods(13, 10)])
  vi.mocked(addCart).mockResolvedValue({
    failGoodsNum: 2,
    msg: '2件失败',
    goodsAddStateList: [
      { skuId: 11, addState: 1 },
      { skuId: 12, addState: 0 },
    ],
  })
  addAll()
  await vi.advanceTimersByTimeAsync(2000)
  expect(feedback.toast?.title).toBe('2件失败')
  expect(tops()).toEqual([
    expect.stringMatching(/^距活动结束仅剩.*加购成功$/),
    expect.stringMatching(/^距活动结束仅剩.*加购失败$/),
    '活动已结束加购失败',
  ])

  await push(detail)
  back()
  await settle()
  expect(tops().join()).not.toContain('加购')
})

test.each<[string, () => unknown, string]>([
  ['stays', () => {}, home],
  ['goes back', () => back(), home],
  ['opens a product', () => push(detail), detail],
  ['looks at a product', () => push(detail).then(() => back()), shared],
])('two taps add everything once; the cart opens for who %s', async (what, act, shown) => {
  await open([goods(11)])
  let answer = (_result: ShareCartAddResult) => {}
  vi.mocked(addCart).mockReturnValue(new Promise((resolve) => (answer = resolve)))
  addAll()
  await settle()
  addAll()
  answer({ msg: '加购成功' })
  await settle()
  addAll()
  await act()
  await vi.advanceTimersByTimeAsync(1500)
  expect(addCart).toHaveBeenCalledTimes(1)
  const { route, query } = topPage()!
  expect([`/${route}`, query.whichPage]).toEqual([shown, what === 'stays' ? 'cartRef' : undefined])
})

test('a sale that begins meanwhile counts down to its end', async () => {
  await open([goods(11, 20)])
  expect(tops()[0]).toContain('距活动开始仅剩')
  await vi.advanceTimersByTimeAsync(6000)
  expect(tops()[0]).toContain('距活动结束仅剩')
})

test('a share that cannot be loaded can be asked for again', async () => {
  vi.mocked(shareDetail).mockRejectedValueOnce({ msg: '网络不给力' })
  await open([goods(11)])
  expect(root().textContent).toContain('分享给你件商品，快来跟我买吧！')
  root().querySelector<HTMLElement>('.data-loader-error')!.click()
  await settle()
  expect(root().textContent).toContain('林木')
  expect(tops()).toHaveLength(1)
})
