/*
 * Checks the row and the card of a flash-sale product, often with the same data, since they show
 * prices and buttons differently. `show` mounts either shape with changes to one basic product and
 * returns lookups within it. The clock and the server time are reset before each test, because the
 * sale's state and count-down depend on them. Reminders, taps and logged events are followed
 * through to the requests or calls they cause.
 */
import {
  addresses,
  answerOnce,
  element,
  elements,
  loggedEvents,
  logIn,
  mount,
  refusal,
  sentData,
  settle,
  tap,
  toasts,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import type { Component } from 'vue'
import { bus } from '@/kit/bus'
import { feedback } from '@/kit/feedback'
import { back } from '@/kit/pages/stack'
import type { SeckillGoods } from '@/service/product'
import { $jumpProductDetail } from '@/utils/jump'
import { $updateServerTime } from '@/utils/server-time'
import { defaultStyle } from './home-style'
import ProductItemCard from './product-item-card.vue'
import ProductItem from './product-item.vue'

// Replaces the module's functions with spies, so a tap is recorded and no page opens.
vi.mock('@/utils/jump')

/**
 * Reports an element as visible as soon as it is observed. This works because `observeVisibility`
 * stores the listener before it calls `observe`.
 */
class Observer {
  constructor(private report: (entries: object[]) => void) {}
  observe = (target: Element) => this.report([{ target, isIntersecting: true }])
  unobserve = () => {}
}
vi.stubGlobal('IntersectionObserver', Observer)

/**
 * Months count from 0, so this is 1 May 2030, 02:00 UTC.
 */
const now = Date.UTC(2030, 4, 1, 2)
const hat: SeckillGoods = { id: 5, title: '草帽', price: 10, stock: 10, sales: 10, status: 30 }
/**
 * Starts five seconds after `now` and ends an hour after it.
 */
const upcoming: Partial<SeckillGoods> = {
  status: 20,
  startTime: now + 5000,
  endTime: now + 3_600_000,
}

/**
 * Lookups stay inside the mounted root because some tests mount a row and a card together. They
 * query anew on each call, so they see later renders; `text` drops all whitespace and is undefined
 * for a missing element.
 */
async function show(product: Partial<SeckillGoods>, props = {}, shape: Component = ProductItem) {
  const { root } = mount(shape, {
    props: { product: { ...hat, ...product }, homeStyle: defaultStyle, showTime: true, ...props },
  })
  await settle()
  const find = (selector: string) => elements(selector, root)[0]
  return { find, text: (selector: string) => find(selector)?.textContent.replace(/\s/g, '') }
}

/**
 * Each call moves the clock on by a second. The upcoming sale starts after five, so the four calls
 * of one test still come before it.
 */
async function tapReminder() {
  await settle(1000)
  await tap(element('.home-remind-button'))
}

beforeEach(() => {
  vi.setSystemTime(now)
  $updateServerTime(now)
  // Also forgets earlier jumps, which the check for exactly one call relies on.
  vi.clearAllMocks()
})

// The third value is the card's text where it differs: the card leaves out "起" and the sales
// figure. "起" needs a highest price that differs from the lowest, and a market price of "0.00"
// isn't shown.
test.each<[string, Partial<SeckillGoods>, string?]>([
  ['￥10', {}],
  ['￥9.9', { price: 9.9, maxPrice: 9.9 }],
  ['￥9.9起', { price: 9.9, maxPrice: 19.9 }, '￥9.9'],
  ['￥9.9', { price: '9.90', maxPrice: 9.9, marketPrice: '0.00' } as never],
  ['', { price: null as never }],
  ['￥10￥20', { marketPrice: 20, maxMarketPrice: 20 }],
  ['￥10￥20起', { marketPrice: 20, maxMarketPrice: 30 }, '￥10￥20'],
  ['￥10已售2000+', { marketPrice: 20, cumulativeSalesInfo: '已售2000+' }, '￥10￥20'],
])('the price %s', async (line, product, onCard = line) => {
  expect((await show(product)).text('.home-product-item-price')).toBe(line)
  const card = await show(product, {}, ProductItemCard)
  expect(card.text('.home-product-item-card-price')).toBe(onCard)
})

// Whole amounts lose their ".00", others keep two decimals: 4.50. A null price gives no label,
// although 20 less nothing would be a saving.
test.each([
  [20, 15, '立省5'],
  [20, 15.5, '立省4.50'],
  [20, 20, ''],
  [undefined, 20, ''],
  [20, null as never, ''],
])('a market price of %s and a price of %s show "%s"', async (marketPrice, price, label) => {
  expect((await show({ marketPrice, price })).text('.home-sale-goods-label')).toBe(label)
})

// 1 of 100 is 1%, raised to the visible minimum of 5%, but nothing sold stays at 0%. A stock of
// -10 counts as 0, so 30 of 30 fill the bar. Text must become numbers before it is added.
test.each([
  [1, 99, '5%'],
  [30, 70, '30%'],
  ['30' as never, '70' as never, '30%'],
  [30, -10, '100%'],
  [0, 100, '0%'],
  [undefined, undefined, '0%'],
])('%s sold and %s left fill %s of the bar', async (sales, stock, share) => {
  const { find, text } = await show({ sales, stock })
  expect(find('.home-sale-goods-sold div')!.style.getPropertyValue('--sold')).toBe(share)
  expect(text('.home-sale-goods-sold')).toBe(`已抢${sales ?? 0}件`)
})

// The last column is the card's foot, which is empty unless the sale is upcoming. In the last row
// the status still says 20, but the start time has passed and decides.
test.each<[string, Partial<SeckillGoods>, string]>([
  ['on sale', {}, ''],
  ['sold out', { stock: 0 }, ''],
  ['upcoming', upcoming, '开售提醒我'],
  ['upcoming with a reminder', { ...upcoming, isRemind: 1 }, '已设置开售提醒'],
  ['started since the list was loaded', { ...upcoming, startTime: now - 1 }, ''],
])('%s', async (_, product, onCard) => {
  const row = await show(product)
  const button = onCard || (product.stock === 0 ? '已抢光' : '立即抢购')
  expect(row.text('.home-sale-goods-foot')).toContain(button)
  expect(!row.find('.home-sale-goods-sold-out')).toBe(product.stock !== 0)
  // The sold bar and the reminder button exclude each other.
  expect(!row.find('.home-sale-goods-sold')).toBe(!!onCard)
  expect((await show(product, {}, ProductItemCard)).text('.home-sale-goods-foot')).toBe(onCard)
})

test.each([
  ['an end', upcoming.endTime, '距结束'],
  ['no end', null as never, ''],
])('the card switches to buying when a sale with %s starts', async (_, endTime, label) => {
  const { text } = await show({ ...upcoming, endTime })
  expect(text('.home-sale-goods-label')).toBe('距开始00:00:05')
  await settle(4999)
  expect(text('.home-sale-goods-foot')).toContain('开售提醒我')
  // Together with the 4999 ms before, this reaches 6000 ms, one second past the start.
  await settle(1001)
  expect(text('.home-sale-goods-foot')).toContain('立即抢购')
  expect(text('.home-sale-goods-label')!.slice(0, 3)).toBe(label)
})

test('a reminder is set once, for a user who has logged in', async () => {
  const { text } = await show(upcoming)
  await tapReminder()
  expect(addresses()[0]).toContain('/sp-user/user/login')
  back()
  await settle()
  // Coming back without having logged in must not set the reminder.
  expect(sentData('/remind')).toEqual([])

  logIn()
  // Refuses one request only, so the next tap can succeed.
  answerOnce('/remind', refusal('设置失败'))
  await tapReminder()
  expect(text('.home-remind-button')).toBe('开售提醒我')
  expect(toasts()).toEqual(['设置失败'])

  await tapReminder()
  expect(text('.home-remind-button')).toBe('已设置开售提醒')
  expect(feedback.toast).toMatchObject({ title: '设置成功', icon: 'success' })
  await tapReminder()
  // Two requests for three taps after the login: the refused one and the successful one. The last
  // tap finds the reminder set.
  expect(sentData('/remind')).toEqual([{ goodsId: '5' }, { goodsId: '5' }])
})

// The event for product 6 must leave this card alone; only its own id, 5, changes the label.
// Nothing is sent, as the product page has already set the reminder.
test('a reminder set on the product page shows on the card', async () => {
  const { text } = await show(upcoming)
  for (const [id, label] of [
    [6, '开售提醒我'],
    [5, '已设置开售提醒'],
  ]) {
    bus.emit('remind', id)
    await settle()
    expect(text('.home-remind-button')).toBe(label)
  }
  expect(sentData('/remind')).toEqual([])
})

test.each([
  ['home', [{ event: 'home-main-product-click', id: 5 }]],
  ['', []],
])('a tap opens the product; from "%s" it logs %o', async (from, records) => {
  const { find } = await show({}, { from })
  await tap(find('.home-sale-goods-open'))
  // An empty list matches only an empty list, so the second row proves that nothing was logged.
  expect(loggedEvents()).toMatchObject(records)
  expect($jumpProductDetail).toHaveBeenCalledExactlyOnceWith(5, expect.objectContaining(hat))
})
