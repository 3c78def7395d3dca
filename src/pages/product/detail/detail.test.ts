import { defineComponent, h } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { installGlobalComponents } from '@/components/global'
import GoodsDetail from '@/components/product/goods-detail.vue'
import type { DetailOptions } from '@/components/product/goods-detail/options'
import { installFramework } from '@/framework/install'
import { feedback } from '@/kit/feedback'
import { host } from '@/kit/host'
import { request } from '@/kit/http'
import { callHook } from '@/kit/pages/hooks'
import { push, relaunch, topPage } from '@/kit/pages/stack'
import { startApp } from '@/kit/start'
import type { ProductDetail } from '@/service/product'
import { changeCurrentUser, logout } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import { rememberProduct } from '@/utils/known-products'
import { installShares } from '@/utils/wx-share'
import DetailPage from '../detail.vue'

const popup = vi.hoisted(() => ({ show: (_options: { type?: string }) => {} }))

vi.mock('@/kit/http')
vi.mock('@/components/popup/buy-popup.vue', () => ({
  default: { methods: { show: (options: object) => popup.show(options) }, render: () => null },
}))

const home = '/pages/index/index'
const confirm = '/pages/order/confirm'
const detail = '/pages/product/detail'
const half = '/test/half/host'
const loginPage = '/sp-user/user/login'

const share = vi.fn(async (_card: object) => {})
Object.assign(host, { isInstalled: () => true, share })

const [confirmChangeSku, onSelectSku] = [vi.fn(), vi.fn()]
const empty = () => null

let halfOptions: DetailOptions = {}
let told: unknown[][] = []
const tell = (event: string) => (value?: unknown) => void told.push([event, value])

const HalfHost = defineComponent({
  async mounted() {
    const view = this.$refs.detail as InstanceType<typeof GoodsDetail>
    await view.initOnLoad({ productId: 5, isHalf: true, ...halfOptions })
  },

  render: () =>
    h(GoodsDetail, {
      ref: 'detail',
      onChooseSku: tell('chooseSku'),
      onHalfBuy: tell('halfBuy'),
      onTickSku: tell('tickSku'),
    }),
})

const pages = {
  [home]: { render: empty },
  [loginPage]: { render: empty },
  [confirm]: { methods: { confirmChangeSku, onSelectSku }, render: empty },
  [detail]: DetailPage,
  [half]: HalfHost,
}

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: Object.keys(pages).map((path) => ({ path, window: { navigationStyle: 'custom' } })),
  entryPagePath: home.slice(1),
  loaders: Object.fromEntries(
    Object.entries(pages).map(([path, page]) => [path, async () => ({ default: page })]),
  ),
  handlers: {},
  install(app) {
    Object.assign(app.config.globalProperties, { $logger: { logEvent: empty } })
    installShares(app)
    installGlobalComponents(app)
    installFramework(app, { hooks: requestHooks })
    app.config.errorHandler = () => {}
  },
})

const sku = (skuId: number, value: number) => ({
  skuId,
  properties: `${value}`,
  propertiesName: `第${value}款`,
  attributes: [{ id: value }],
  price: 10 * value,
  stock: 3,
  thumb: `${value}.png`,
})

const values = [{ id: 7, value: '草绿' }]
const skuInfo = {
  attrList: [{ id: 1, name: '颜色', mainAttr: 1, values }],
  skuList: [sku(71, 7), sku(81, 8)],
}

const hat = { goodsId: 5, title: '草帽', images: 'a.png', price: 99, status: 30, startTime: 1 }

/** By the last word of their addresses. */
let answers: Record<string, (fields: URLSearchParams) => unknown> = {}
let sent: { name: string; url: string }[] = []

const refuse = () => Promise.reject('不行')
const later = (time: number, value: unknown) =>
  new Promise((resolve) => setTimeout(resolve, time, value))

const settle = (time = 0) => vi.advanceTimersByTimeAsync(time)
const view = () => topPage()!.view!.$el as HTMLElement
const text = () => view().textContent
const title = () => view().querySelector('.product-words-title')?.textContent.trim()
const names = () => sent.map(({ name }) => name)

async function show(query = '', product: Partial<ProductDetail> = {}) {
  answers.detail ??= () => ({ ...hat, ...product })
  await push(`${detail}?productId=5${query}`)
  await settle(50)
}

async function tap(label: string) {
  sent = []
  const labelOf = (button: HTMLElement) =>
    (button.getAttribute('aria-label') ?? button.textContent).trim()
  ;[...view().querySelectorAll('button')].find((button) => labelOf(button) === label)!.click()
  await settle(200)
}

vi.spyOn(console, 'info').mockImplementation(() => {})
vi.spyOn(console, 'error').mockImplementation(() => {})

beforeEach(async () => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  localStorage.setItem('qov-report-key', String(Date.now()))
  changeCurrentUser({ token: 'T1', uid: 7 })
  popup.show = ({ type }) => void sent.push({ name: `popup:${type}`, url: '' })
  halfOptions = {}
  told = []
  answers = { sku_list: () => skuInfo }
  vi.mocked(request).mockImplementation(async ({ url, body = '' }) => {
    const [path = '', query = body] = url.split('?')
    const name = path.split('/').findLast((word) => !/^\d+$/.test(word))!
    sent.push({ name, url })
    const answer = await Promise.resolve(answers[name]?.(new URLSearchParams(query))).then(
      (data = null) => ({ code: 0, data }),
      (msg: string) => ({ code: 7, msg }),
    )
    const timestamp = Date.now()
    return { status: 200, text: JSON.stringify({ ...answer, timestamp }), header: empty }
  })
  await relaunch(home)
  await settle()
  sent = []
})

test('one request decides the page, and nothing that follows it can spoil the page', async () => {
  answers = { detail: () => later(300, hat) }
  await show()
  expect(names()).toEqual(['detail'])

  const sides = new Proxy(answers, { get: () => refuse })
  answers = sides
  await settle(300)
  expect(title()).toBe('草帽')
  await settle(2000)
  expect(names().length).toBeGreaterThan(19)
  expect(title()).toBe('草帽')
  expect(text()).toContain('立即抢购')
})

test('a look at a product asks nobody to log in, and a login brings the rest', async () => {
  logout()
  await show()
  view().dispatchEvent(new Event('scroll'))
  callHook(topPage()!.view, 'onPageScroll', { scrollTop: 300 })
  await settle(2000)
  const personal = () => sent.filter(({ url }) => url.includes('/api/auth'))
  expect([names().length > 10, personal()]).toEqual([true, []])
  expect(topPage()!.route).toBe(detail.slice(1))

  answers.gift_goods = () => 1
  changeCurrentUser({ token: 'T1', uid: 7 })
  await settle(2000)
  expect(names()).toContain('detail_material')
  expect(names().filter((name) => name === 'gift_goods')).toHaveLength(1)
  expect(text()).toContain('送礼')
})

test('what the card has told stands there before the answer, and a failure can be repaired', async () => {
  rememberProduct(5, { title: '草帽', price: 88, status: 30 })
  answers.detail = () => later(100, 0).then(refuse)
  await show()
  expect([title(), text().includes('88')]).toEqual(['草帽', true])
  await settle(100)
  expect([title(), text().includes('点击重新加载')]).toEqual([undefined, true])

  answers.detail = () => ({ ...hat, title: '新草帽' })
  view().querySelector<HTMLElement>('.no-product-retry')!.click()
  await settle(2000)
  expect(title()).toBe('新草帽')
  expect(names()).toContain('sku_list')
})

test.each([
  ['草绿', () => later(500, skuInfo)],
  ['草帽', () => later(500, 0).then(refuse)],
])('a page that is narrowed to one value waits for the SKUs: %s', async (name, answer) => {
  answers.sku_list = answer
  await show('&attrId=7')
  await settle(400)
  expect(title()).toBeUndefined()
  await settle(200)
  expect(title()).toBe(name)
})

test('a late answer to an earlier refresh replaces nothing', async () => {
  await show()
  await settle(2000)
  for (const [time, labelName] of [
    [900, '旧'],
    [100, '新'],
  ] as const) {
    answers.label = () => later(time, [{ labelName }])
    callHook(topPage()!.view, 'onPullDownRefresh')
    await settle()
  }
  await settle(3000)
  expect(view().querySelector('.product-words-labels')!.textContent).toBe('新')
})

test('a product that waits for its sale goes on sale without a reload', async () => {
  await show('', { status: 20, startTime: Date.now() + 5000, endTime: Date.now() + 90_000 })
  expect(text()).toContain('设置提醒')
  sent = []
  await settle(7000)
  expect(text()).toContain('立即抢购')
  expect(names()).not.toContain('detail')
})

const forSome = { userLimitBuy: 1 }

test.each<[string, Partial<ProductDetail>, Record<string, () => unknown>, string[]]>([
  ['立即抢购', {}, {}, ['pre_check', 'popup:buy', 'receives']],
  ['立即抢购', forSome, {}, ['pre_check', 'user_limit', 'popup:buy', 'receives']],
  ['立即抢购', forSome, { pre_check: refuse }, ['pre_check']],
  ['立即抢购', forSome, { user_limit: refuse }, ['pre_check', 'user_limit']],
  ['加入购物车', forSome, {}, ['user_limit', 'popup:cart', 'receives']],
  ['加入购物车', forSome, { user_limit: refuse }, ['user_limit']],
  ['送礼', {}, { gift_goods: () => 1 }, ['popup:gift', 'receives']],
  ['送礼', { status: 20 }, { gift_goods: () => 1 }, []],
])('%s of %o, with %o', async (label, product, more, expected) => {
  Object.assign(answers, { coupon_list: () => [{ id: 3 }] }, more)
  await show('', product)
  await settle(1500)
  await tap(label)
  expect(names()).toEqual(expected)
})

test('without a login nothing is bought', async () => {
  logout()
  await show()
  await tap('立即抢购')
  expect([topPage()!.route, names()]).toEqual([loginPage.slice(1), []])
})

test('the page below gets the SKU that it has asked for', async () => {
  await push(confirm)
  await show()
  await settle(1500)
  await tap('第8款')
  expect(confirmChangeSku).not.toHaveBeenCalled()

  await relaunch(confirm)
  await show('&isChooseSku=1')
  await settle(1500)
  await tap('第8款')
  expect(confirmChangeSku).toHaveBeenCalledExactlyOnceWith(skuInfo.skuList[1])
  await tap('规格')
  expect(names()).toContain('popup:changeSku')
  await tap('立即勾选')
  expect([topPage()!.route, onSelectSku.mock.calls]).toEqual([confirm.slice(1), [[undefined]]])
})

test('half-screen the host buys and takes the SKU', async () => {
  answers.detail = (fields) => ({ ...hat, sell: `${fields.get('source')} ${fields.get('carry')}` })
  halfOptions = { room_id: 8 }
  await push(half)
  await settle(1500)
  expect(text()).toContain('qovlive 8')
  await tap('立即抢购')
  expect(told).toMatchObject([['halfBuy', { type: 'buy', product: { goodsId: 5 } }]])

  told = []
  halfOptions = { isChooseSku: true }
  await push(half)
  await settle(1500)
  await tap('第8款')
  await tap('立即勾选')
  expect(told).toEqual([
    ['chooseSku', skuInfo.skuList[1]],
    ['tickSku', undefined],
  ])
})

test('a card goes to a friend, unless the product is not to be shared', async () => {
  await show('', { shareSwitch: 1, shareTitle: '夏天' })
  await settle(1500)
  await tap('分享')
  await vi.waitFor(() => tap('分享给好友'), 5000)
  expect(share.mock.calls).toMatchObject([
    [{ title: '夏天', miniProgram: { path: `${detail}?productId=5&uid=7` } }],
  ])
  expect(names()).toEqual(['shade'])

  answers.detail = () => hat
  await show()
  await settle(1500)
  await tap('分享')
  expect(feedback.toast?.title).toBe('当前商品不支持分享哦～')
  expect(share).toHaveBeenCalledTimes(1)
})
