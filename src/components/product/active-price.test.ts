/*
 * Tests the price block of a product: price, coupons, sale row, status changes, taps and labels.
 * Most tests override a few fields of one sample product and compare the visible text without its
 * whitespace. The clocks are set to a fixed instant before each test, and the status tests then
 * advance the time with `settle`. In these tests status 20 is waiting, 30 is on sale and 10 is off
 * sale.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { mount, settle, tap, text } from '@tests/support'
import { copyText } from '@/kit/clipboard'
import type { ProductSku, SaleStatus } from '@/service/product'
import { $updateServerTime } from '@/utils/server-time'
import ActivePrice from './active-price.vue'
import type { ShownProduct } from './card-style'

// Replaces the clipboard so that the copied texts can be read from the mock's calls; it reports
// success.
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

function show(product: Partial<ShownProduct> = {}, more: Props = {}) {
  const record = { ...bag, ...product }
  const { props, emitted } = mount(ActivePrice, {
    props: { product: record, status: record.status, ...more },
  })
  // Plays the parent: it records the new status and passes it back as a prop. Without that a
  // product couldn't go through two changes, such as 20 to 30 to 10.
  props.onChange = (status: SaleStatus) => {
    emitted.push(['change', status])
    props.status = status
  }
  return emitted
}

const compactText = (selector: string) => text(selector)?.replace(/\s/g, '')

beforeEach(() => {
  vi.setSystemTime(now)
  // The countdowns depend on the server time, so it has to agree with the faked device time.
  $updateServerTime(now)
})

const points = { points: 1200, discountPoints: 800, price: 50, marketPrice: 90 }
const reduced = { ...points, limitedTimeStatus: 1 }
const whole = [sku(1), sku(2, { marketPrice: 180 })]

// 起 marks a price below its maximum, so equal values such as "12.50" and 12.5 go without it. SKU 1
// has no market price and keeps the product's ￥120起, while SKU 2 shows its own ￥180. Off sale
// hides a money price but not a points price. `isAnniversary` shows points goods at their money
// price.
test.each<[string | undefined, Partial<ShownProduct>, Props?]>([
  ['￥99起￥120起', {}],
  ['￥99.5￥-', { price: 99.5, maxPrice: 99.5, marketPrice: undefined, maxMarketPrice: undefined }],
  ['￥0￥120', { price: undefined, maxPrice: undefined, maxMarketPrice: 120 }],
  ['￥150.5起￥120起', {}, { skuList: whole, skuId: 1 }],
  ['￥150.5￥180', {}, { skuList: whole, skuId: '2' }],
  [
    '￥12.5￥20',
    { price: '12.50', maxPrice: 12.5, marketPrice: '20', maxMarketPrice: 20 } as never,
  ],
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
])('the price %s', (price, product, props) => {
  show(product, props)
  expect(compactText('.product-active-price-money')).toBe(price)
})

const coupons = [
  { id: 1, threshold: 1, conditionPrice: 599, discountPrice: 60 },
  { id: 2, threshold: 0, discountPrice: 20 },
  { id: 3, threshold: 0, discountPrice: 5, couponType: 2 },
  { id: 4, couponType: 2 },
]

// A threshold gives 满599减60 and none gives 立减20. Coupons of type 2 read 礼品券, but on the
// anniversary one with a discount shows its amount. Points goods otherwise have no coupons, nor
// does the view for choosing a SKU.
test.each<[string | undefined, Partial<ShownProduct>, Props]>([
  ['满599减60立减20礼品券礼品券', {}, {}],
  ['满599减60立减20立减5礼品券', { shopType: 4 }, { isAnniversary: true }],
  ['立减5', {}, { couponList: [{ id: 1, conditionPrice: null, discountPrice: '5.00' }] as never }],
  [undefined, { shopType: 4 }, {}],
  [undefined, {}, { isChooseSku: true }],
])('the coupons %s', (chips, product, props) => {
  // A row's own `couponList` comes last and so replaces the shared one.
  show(product, { couponList: coupons, ...props })
  expect(text('.product-coupon-row-chips')).toBe(chips)
})

// The countdown needs an end, or a start that is still ahead. With `goodsAttr` 1 it stands alone,
// without sales and stock. Off sale leaves the row empty.
test.each<[string, Partial<ShownProduct>]>([
  ['已抢 0 件 仅剩 7 件 距结束 00:01:00', { startTime: now - minute, endTime: now + minute }],
  ['距开始 00:01:00', { status: 20, startTime: now + minute }],
  ['距结束 00:01:00', { goodsAttr: 1, endTime: now + minute }],
  ['已抢 12 件 仅剩 7 件', { sales: 12 }],
  ['已抢 0 件 仅剩 7 件', { startTime: now - minute }],
  ['', { status: 10, startTime: now - minute, endTime: now + minute }],
])('the sale row reads "%s"', (line, product) => {
  show(product)
  // The spaces in the table are only for reading; both sides are compared without them.
  expect(compactText('.product-active-price-sale')).toBe(line.replaceAll(' ', ''))
})

test('a waiting product goes on sale at its start and off sale at its end', async () => {
  const emitted = show({ status: 20, startTime: now + minute, endTime: now + 3 * minute })
  await settle(minute - 1)
  expect(emitted).toEqual([])
  // Now 61 seconds have passed, one more than the start needs, which leaves room for a countdown
  // that ticks by the second.
  await settle(1001)
  expect(emitted).toEqual([['change', 30]])
  expect(text('.product-active-price-sale')).toContain('距结束')
  await settle(2 * minute)
  expect(emitted).toEqual([
    ['change', 30],
    ['change', 10],
  ])
  expect(text('.product-active-price-money')).toBeUndefined()
})

// Here the start time ends the current sale: the status goes from 30 to 10, not to 30 again.
test('a product on sale before its start goes off sale then', async () => {
  const emitted = show({ status: 30, startTime: now + minute, endTime: now + 2 * minute })
  await settle(minute + 1)
  expect(emitted).toEqual([['change', 10]])
})

test('two ends within a second change the status once', async () => {
  // The start is at 60.5 seconds and the end at 61.2, and the wait of 62 seconds passes both.
  const emitted = show({ status: 20, startTime: now + minute + 500, endTime: now + minute + 1200 })
  await settle(minute + 2000)
  expect(emitted).toHaveLength(1)
})

test('taps choose a SKU or ask for the popup, and copy the texts', async () => {
  const emitted = show({ sellingPoint: ['轻', '软'] }, { skuList: whole, couponList: coupons })
  await tap('颜色2')
  await tap('规格')
  await tap(/领券/)
  // A tap on a SKU sends its id; a tap on 规格 sends none, which asks for the popup.
  expect(emitted).toEqual([['chooseSku', 2], ['chooseSku', undefined], ['showCoupon']])
  await tap('新月包')
  await tap(/·轻/)
  // A tap on one selling point copies all of them, one to a line.
  expect(vi.mocked(copyText).mock.calls).toEqual([['新月包'], ['·轻\n·软']])
})

test('a label of the title is not repeated below it', () => {
  const goodsLabelResponses = [{ labelName: '新品' }, { labelName: '包邮' }]
  show({ goodsTitleLabels: [{ id: 1, labelName: '新品' }], goodsLabelResponses })
  // 新品 already stands beside the title, so only 包邮 is left for the row below.
  expect(text('.product-texts-labels')).toBe('包邮')
})
