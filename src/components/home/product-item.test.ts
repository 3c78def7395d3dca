import { createApp, nextTick } from 'vue'
import type { App, Component } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { bus } from '@/kit/bus'
import { remind } from '@/service/product'
import type { SeckillGoods } from '@/service/product'
import { login } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import { $jumpProductDetail } from '@/utils/jump'
import { defaultStyle } from './home-style'
import ProductItemCard from './product-item-card.vue'
import ProductItem from './product-item.vue'

vi.mock('@/utils/jump')
vi.mock('@/service/product')
vi.mock('@/service/user/app', async (original) => ({ ...(await original()), login: vi.fn() }))

class Observer {
  constructor(private report: (entries: object[]) => void) {}
  observe = (target: Element) => this.report([{ target, isIntersecting: true }])
  unobserve = () => {}
}
vi.stubGlobal('IntersectionObserver', Observer)

const now = Date.UTC(2030, 4, 1, 2)
const hat: SeckillGoods = { id: 5, title: '草帽', price: 10, stock: 10, sales: 10, status: 30 }
const announced: Partial<SeckillGoods> = {
  status: 20,
  startTime: now + 5000,
  endTime: now + 3_600_000,
}

const [logEvent, $toast] = [vi.fn(), vi.fn()]
let app: App

async function show(
  product: Partial<SeckillGoods>,
  props = {},
  component: Component = ProductItem,
) {
  const root = document.createElement('div')
  app = createApp(component, {
    product: { ...hat, ...product },
    homeStyle: defaultStyle,
    showTime: true,
    ...props,
  })
  installFramework(app, { hooks: requestHooks })
  Object.assign(app.config.globalProperties, { $logger: { logEvent }, $toast })
  app.config.errorHandler = () => {}
  app.mount(root)
  await nextTick()
  const find = (selector: string) => root.querySelector<HTMLElement>(selector)
  return {
    find,
    text: (selector: string) => find(selector)?.textContent.replace(/\s/g, ''),
    async tapReminder() {
      find('.home-remind-button')!.click()
      await vi.advanceTimersByTimeAsync(1000)
    },
  }
}

beforeEach(() => {
  vi.useFakeTimers({ now })
  vi.clearAllMocks()
  vi.mocked(login).mockResolvedValue({ token: 'T1' })
})

afterEach(() => app.unmount())

test.each<[string, Partial<SeckillGoods>, string?]>([
  ['￥10', {}],
  ['￥9.9', { price: 9.9, maxPrice: 9.9 }],
  ['￥9.9起', { price: 9.9, maxPrice: 19.9 }, '￥9.9'],
  ['￥10￥20', { marketPrice: 20, maxMarketPrice: 20 }],
  ['￥10￥20起', { marketPrice: 20, maxMarketPrice: 30 }, '￥10￥20'],
  ['￥10已售2000+', { marketPrice: 20, cumulativeSalesInfo: '已售2000+' }, '￥10￥20'],
])('the price %s', async (line, product, onCard = line) => {
  expect((await show(product)).text('.home-product-item-price')).toBe(line)
  app.unmount()
  const card = await show(product, {}, ProductItemCard)
  expect(card.text('.home-product-item-card-price')).toBe(onCard)
})

test.each([
  [20, 15, '立省5'],
  [20, 15.5, '立省4.50'],
  [20, 20, ''],
  [undefined, 20, ''],
])('a market price of %s and a price of %s show "%s"', async (marketPrice, price, label) => {
  expect((await show({ marketPrice, price })).text('.home-sale-goods-label')).toBe(label)
})

test.each([
  [1, 99, '5%'],
  [30, 70, '30%'],
  [30, -10, '100%'],
  [0, 100, '0%'],
  [undefined, undefined, '0%'],
])('%s sold and %s left fill %s of the bar', async (sales, stock, share) => {
  const { find, text } = await show({ sales, stock })
  expect(find('.home-sale-goods-sold div')!.style.getPropertyValue('--sold')).toBe(share)
  expect(text('.home-sale-goods-sold')).toBe(`已抢${sales ?? 0}件`)
})

test.each<[string, Partial<SeckillGoods>, string]>([
  ['on sale', {}, ''],
  ['sold out', { stock: 0 }, ''],
  ['announced', announced, '开售提醒我'],
  ['announced and noted', { ...announced, isRemind: 1 }, '已设置开售提醒'],
  ['announced in an old list', { ...announced, startTime: now - 1 }, ''],
])('%s', async (_, product, onCard) => {
  const row = await show(product)
  const button = onCard || (product.stock === 0 ? '已抢光' : '立即抢购')
  expect(row.text('.home-sale-goods-foot')).toContain(button)
  expect(!row.find('.home-sale-goods-sold-out')).toBe(product.stock !== 0)
  expect(!row.find('.home-sale-goods-sold')).toBe(!!onCard)
  app.unmount()
  expect((await show(product, {}, ProductItemCard)).text('.home-sale-goods-foot')).toBe(onCard)
})

test('the sale starts in front of the user', async () => {
  const { text } = await show(announced)
  expect(text('.home-sale-goods-label')).toBe('距开始00:00:05')
  vi.advanceTimersByTime(4999)
  await nextTick()
  expect(text('.home-sale-goods-foot')).toContain('开售提醒我')
  vi.advanceTimersByTime(1001)
  await nextTick()
  expect(text('.home-sale-goods-foot')).toContain('立即抢购')
  expect(text('.home-sale-goods-label')).toContain('距结束')
})

test('a reminder is set once, for a user who has logged in', async () => {
  const { text, tapReminder } = await show(announced)
  vi.mocked(login).mockRejectedValueOnce('')
  await tapReminder()
  expect(remind).not.toHaveBeenCalled()

  vi.mocked(remind).mockRejectedValueOnce('')
  await tapReminder()
  expect(text('.home-remind-button')).toBe('开售提醒我')
  expect($toast).not.toHaveBeenCalled()

  await tapReminder()
  expect(text('.home-remind-button')).toBe('已设置开售提醒')
  expect($toast).toHaveBeenCalledWith('设置成功', 'success')
  await tapReminder()
  expect(vi.mocked(remind).mock.calls).toEqual([[5], [5]])
})

test('a reminder that was set on the page of the product', async () => {
  const { text } = await show(announced)
  for (const [id, label] of [
    [6, '开售提醒我'],
    [5, '已设置开售提醒'],
  ]) {
    bus.emit('remind', id)
    await nextTick()
    expect(text('.home-remind-button')).toBe(label)
  }
  expect(remind).not.toHaveBeenCalled()
})

test.each([
  ['home', [[{ event: 'home-main-product-click', id: 5 }]]],
  ['', []],
])('a tap opens the product; from "%s" it logs %o', async (from, records) => {
  const { find } = await show({}, { from })
  find('.home-sale-goods-open')!.click()
  expect(logEvent.mock.calls).toEqual(records)
  expect($jumpProductDetail).toHaveBeenCalledExactlyOnceWith(5, expect.objectContaining(hat))
})
