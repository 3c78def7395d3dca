import { createApp, h, nextTick, shallowReactive } from 'vue'
import type { App } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { copyText } from '@/kit/clipboard'
import type { ProductSku, SaleStatus } from '@/service/product'
import { requestHooks } from '@/utils/init-hooks'
import ActivePrice from './active-price.vue'
import type { ShownProduct } from './card-style'

vi.mock('@/kit/clipboard', () => ({ copyText: vi.fn(async () => true) }))

type Props = Partial<InstanceType<typeof ActivePrice>['$props']>

const now = Date.UTC(2024, 4, 6, 12)
const minute = 60_000

const bag: ShownProduct = {
  goodsId: 5,
  title: '新月包',
  price: 99,
  maxPrice: 199,
  marketPrice: 120,
  maxMarketPrice: 220,
  stock: 7,
  status: 30,
  images: '',
  banners: [],
  _banners: [],
}

const sku = (skuId: number, values: Partial<ProductSku> = {}): ProductSku => ({
  skuId,
  properties: String(skuId),
  propertiesName: `颜色${skuId}`,
  price: 150.5,
  stock: 3,
  ...values,
})

let app: App
let told: unknown[][]

function show(product: Partial<ShownProduct> = {}, looks: Props = {}) {
  const record = { ...bag, ...product }
  const tell = (event: string) => (value?: unknown) => told.push([event, value])
  const props = shallowReactive({
    product: record,
    status: record.status,
    ...looks,
    onChooseSku: tell('chooseSku'),
    onShowCoupon: tell('showCoupon'),
    onChange(status: SaleStatus) {
      told.push(['change', status])
      props.status = status
    },
  })
  app = createApp({ render: () => h(ActivePrice, props) })
  installFramework(app, { hooks: requestHooks })
  const root = document.createElement('div')
  app.mount(root)
  const text = (selector: string) =>
    root.querySelector(selector)?.textContent.replace(/\s+/g, ' ').trim()
  const tap = (name: string) =>
    [...root.querySelectorAll('button')]
      .find((button) =>
        (button.getAttribute('aria-label') ?? button.textContent.trim()).includes(name),
      )!
      .click()
  return { text, tap }
}

async function pass(milliseconds: number) {
  vi.advanceTimersByTime(milliseconds)
  await nextTick()
}

beforeEach(() => {
  vi.useFakeTimers({ now })
  told = []
})

afterEach(() => app.unmount())

const points = { points: 1200, discountPoints: 800, price: 50, marketPrice: 90 }
const reduced = { ...points, limitedTimeStatus: 1 }
const whole = [sku(1), sku(2, { marketPrice: 180 })]

test.each<[string | undefined, Partial<ShownProduct>, Props?]>([
  ['￥99起￥120起', {}],
  ['￥99.5￥-', { price: 99.5, maxPrice: 99.5, marketPrice: undefined, maxMarketPrice: undefined }],
  ['￥0￥120', { price: undefined, maxPrice: undefined, maxMarketPrice: 120 }],
  ['￥150.5起￥120起', {}, { skuList: whole, skuId: 1 }],
  ['￥150.5￥180', {}, { skuList: whole, skuId: '2' }],
  [undefined, { status: 10 }],
  ['1200积分￥90', { status: 10, shopType: 4, pointsGoods: { ...points, pointsDeductionType: 1 } }],
  [
    '800积分起￥50起',
    { shopType: 4, pointsGoods: { ...reduced, pointsDeductionType: 1, startingPrice: 1 } },
  ],
  ['1200积分+￥50￥90', { shopType: 4, pointsGoods: { ...points, pointsDeductionType: 2 } }],
  [
    '800积分+￥501200积分+￥50',
    { shopType: 4, pointsGoods: { ...reduced, pointsDeductionType: 2 } },
  ],
  [undefined, { shopType: 4, pointsGoods: points }],
  ['￥99起￥120起', { shopType: 4, pointsGoods: points }, { isAnniversary: true }],
])('the price %s', (price, product, looks) => {
  expect(show(product, looks).text('.active-price-money')?.replaceAll(' ', '')).toBe(price)
})

const coupons = [
  { id: 1, threshold: 1, conditionPrice: 599, discountPrice: 60 },
  { id: 2, threshold: 0, discountPrice: 20 },
  { id: 3, threshold: 0, discountPrice: 5, couponType: 2 },
  { id: 4, couponType: 2 },
]

test.each<[string | undefined, Partial<ShownProduct>, Props]>([
  ['满599减60立减20礼品券礼品券', {}, {}],
  ['满599减60立减20立减5礼品券', { shopType: 4 }, { isAnniversary: true }],
  [undefined, { shopType: 4 }, {}],
  [undefined, {}, { isChooseSku: true }],
])('the coupons %s', (chips, product, looks) => {
  const { text } = show(product, { couponList: coupons, ...looks })
  expect(text('.coupon-row-chips')).toBe(chips)
})

test.each<[string, Partial<ShownProduct>]>([
  ['已抢 0 件 仅剩 7 件 距结束 00:01:00', { startTime: now - minute, endTime: now + minute }],
  ['距开始 00:01:00', { status: 20, startTime: now + minute }],
  ['距结束 00:01:00', { goodsAttr: 1, endTime: now + minute }],
  ['已抢 12 件 仅剩 7 件', { sales: 12 }],
  ['', { status: 10, startTime: now - minute, endTime: now + minute }],
])('above all stands "%s"', (line, product) => {
  expect(show(product).text('.active-price-sale')?.replaceAll(' ', '')).toBe(
    line.replaceAll(' ', ''),
  )
})

test('a waiting product goes on sale at its start and off sale at its end', async () => {
  const { text } = show({ status: 20, startTime: now + minute, endTime: now + 3 * minute })
  await pass(minute - 1)
  expect(told).toEqual([])
  await pass(1001)
  expect(told).toEqual([['change', 30]])
  expect(text('.active-price-sale')).toContain('距结束')
  await pass(2 * minute)
  expect(told).toEqual([
    ['change', 30],
    ['change', 10],
  ])
  expect(text('.active-price-money')).toBeUndefined()
})

test('a product on sale before its start goes off sale then', async () => {
  show({ status: 30, startTime: now + minute, endTime: now + 2 * minute })
  await pass(minute + 1)
  expect(told).toEqual([['change', 10]])
})

test('two ends within a second change the status once', async () => {
  show({ status: 20, startTime: now + minute + 500, endTime: now + minute + 1200 })
  await pass(minute + 2000)
  expect(told).toHaveLength(1)
})

test('taps choose a SKU or ask for the popup, and copy what the shop says', async () => {
  const { tap } = show({ sellingPoint: ['轻', '软'] }, { skuList: whole, couponList: coupons })
  tap('颜色2')
  tap('规格')
  tap('领券')
  expect(told).toEqual([
    ['chooseSku', 2],
    ['chooseSku', undefined],
    ['showCoupon', undefined],
  ])
  tap('新月包')
  tap('·轻')
  expect(vi.mocked(copyText).mock.calls).toEqual([['新月包'], ['·轻\n·软']])
})
