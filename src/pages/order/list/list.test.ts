/*
 * Drives the order list page by taps, bus events and prepared answers, and checks the rows,
 * requests and addresses that follow. The shared `orders` array plays the server: the answer to
 * '/order/query' reads it at the time of each request, so a test changes the array first and then
 * lets the page ask again. `open` fills the array anew for each test.
 */
import { beforeEach, expect, test } from 'vitest'
import type { ComponentInternalInstance } from 'vue'
import {
  addresses,
  answer,
  element,
  elements,
  logIn,
  networkError,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import type { SentRequest } from '@tests/support'
import { orderOf } from '@tests/support/fixtures/orders'
import { bus } from '@/kit/bus'
import { back } from '@/kit/pages/stack'
import type { OrderDetail } from '@/service/order'
import { serverClock } from '@/utils/server-time'
import List from '../list.vue'

let orders: OrderDetail[]

/**
 * Joins the shown order numbers into one string, so that 'ACD' checks both the rows and their
 * sequence.
 */
const numbers = () =>
  texts('.order-item-number')
    .map((number) => number.replace('订单号：', ''))
    .join('')

async function open(query: string, ...all: OrderDetail[]) {
  orders = all
  return openPage(List, `/pages/order/list${query}`)
}

beforeEach(async () => {
  await logIn()
  answer('/order/query', ({ data }: SentRequest) => {
    // The paging key is an offset into `orders`, and a page holds three rows: from 0, seven orders
    // give the first three, key 3 and `have` true.
    const start = Number((data as { pk: string }).pk)
    return { list: orders.slice(start, start + 3), pk: start + 3, have: orders.length > start + 3 }
  })
  answer('/goods_recommend/list', { list: [] })
})

const inState = (state: number, names: string) => [...names].map((name) => orderOf(name, state))

test('a dropped row is refilled, so that the next page neither skips nor repeats', async () => {
  const page = await open('?state=20', ...inState(20, 'ABCDEFG'))
  answer('/order/count', { 20: { count: 100 } })
  // `splice` takes B out of the server's orders before the event is emitted, so the refill already
  // reads A, C, D.
  bus.emit('event-order-update', orders.splice(1, 1)[0], 'confirm')
  await settle()
  expect(numbers()).toBe('ACD')
  expect(texts('[role=tab]')[3]).toBe('待收货99+')

  // N pushes the server's orders down by one, so offset 3 now gives D, E, F. D is on the page
  // already and must not show twice.
  orders.unshift(orderOf('N', 20))
  await page.refs().list.onload()
  await settle()
  expect(numbers()).toBe('ACDEF')
})

test('two rows dropped at the same time are both refilled', async () => {
  await open('?state=20', ...inState(20, 'ABCDEFG'))
  // Both events go out before anything settles, so the second drop arrives while the first refill
  // is still under way.
  for (const order of orders.splice(0, 2)) bus.emit('event-order-update', order, 'confirm')
  await settle()
  expect(numbers()).toBe('CDE')
})

test('on the first tab a cancelled order is refreshed in place', async () => {
  await open('', ...inState(0, 'AB'))
  answer('/order/detail', orderOf('B', 500))
  bus.emit('event-order-update', orders[1], 'cancel')
  // X is not among the loaded rows, so its event must cause no request; the single detail request
  // below is the one for B.
  bus.emit('event-order-update', orderOf('X', 0), 'cancel')
  await settle()
  expect(texts('.order-item-head > strong')).toEqual(['状态0', '状态500'])
  expect([sent('/order/detail').length, sent('/order/query').length]).toEqual([1, 1])
})

test('after the visit of an order, its row shows whatever has changed', async () => {
  await open('?state=0', ...inState(0, 'AB'))
  await tap(elements('.order-item-body')[1]!)
  answer('/order/detail', orderOf('B', 500))
  back()
  await settle()
  expect(texts('.order-item-head > strong')).toEqual(['状态0', '状态500'])
  // B is no longer waiting for payment, which leaves A as the one order that can still be ticked.
  expect(elements('[aria-label=选择订单]:not([aria-disabled=true], :disabled)')).toHaveLength(1)

  await tap(elements('.order-item-body')[0]!)
  answer('/order/detail', orderOf('A', 0, { stateName: '待付尾款' }))
  back()
  await settle()
  expect(texts('.order-item-head > strong')).toEqual(['待付尾款', '状态500'])
  expect([sent('/order/query').length, sent('/order/count').length]).toEqual([1, 2])
})

test('the recycle bin is read again after a refused deletion, but not after a lost answer', async () => {
  // The function reads `orders` at each request, so the shortening below shows only once the page
  // asks again.
  answer('/recycled/query', () => ({ list: orders }))
  await open('?state=-1', ...inState(-1, 'AB'))
  answer('/order/detail', orderOf('B', 20))
  answer('/remove_ever', networkError)
  orders = orders.slice(0, 1)
  // In the first round the answer is lost and both rows stay, so the second round's tap hits B
  // again and not a row that moved into its place. That time the refusal makes the page read the
  // bin, which now holds A alone.
  for (const shown of ['AB', 'A']) {
    await tap('彻底删除')
    await tap('确认')
    expect(numbers()).toBe(shown)
    answer('/remove_ever', refusal('订单不存在'))
    await settle(1000)
  }
  expect(sentData('/remove_ever')).toEqual([{ orderNo: 'B' }, { orderNo: 'B' }])
})

test('a merged payment covers the loaded orders that may be ticked', async () => {
  // B may not be ticked because of `takeAlongBuy`, and D lies beyond the first page of three rows,
  // so a merge can cover A and C only.
  const dependent = orderOf('B', 0, { takeAlongBuy: 2 })
  await open(
    '?state=0',
    orderOf('A', 0, { totalAmt: 0.1 }),
    dependent,
    orderOf('C', 0, { totalAmt: 0.2 }),
    orderOf('D', 0),
  )
  await tap('合并支付')
  expect(toast()).toBe('请先勾选商品')

  await tap('全选')
  expect(elements('[aria-checked=true]')).toHaveLength(3)
  answer('/merge_order', refusal('订单已变化', 908001))
  await settle(1000)
  await tap('合并支付')
  expect(sentData('/merge_order')).toEqual([
    { mergeOrders: ['A', 'C'], totalAmt: '0.30', existPrmotionOrder: false },
  ])
  // The refused merge reloads the list after a delay, which adds the second query to the one from
  // opening.
  await settle(1500)
  expect(sent('/order/query')).toHaveLength(2)

  answer('/merge_order', { mainOrderNo: 'M9' })
  await tap('合并支付')
  // A single address is left because the payment page took the place of the list.
  expect(addresses()).toEqual([
    expect.stringContaining('/pages/order/pay?mainOrderNo=M9&totalAmt=0.30'),
  ])
})

test('a tick of the count-down redraws nothing but the count-down', async () => {
  // 3601.5 seconds show as 01:00:01; two seconds later 3599.5 are left, shown as 59:59 without an
  // hour part.
  await open('', orderOf('A', 0, { autoCancelTime: serverClock.time + 3_601_500 }))
  expect(text('.order-pay-label')).toBe('支付(01:00:01)')

  // The label's component and all around it; a render gives a component a new `subTree`.
  const label = element<HTMLElement & { __vueParentComponent: ComponentInternalInstance }>(
    '.order-pay-label',
  )
  const owners = [label.__vueParentComponent]
  // Climbs from the label to the root, so that a redraw of any component around the label would be
  // noticed too.
  while (owners.at(-1)!.parent) owners.push(owners.at(-1)!.parent!)
  const trees = owners.map(({ subTree }) => subTree)
  await settle(2000)
  const redrawn = owners.filter(({ subTree }, index) => subTree !== trees[index])
  expect(redrawn.map(({ type }) => type.name)).toEqual(['PayLabel'])
  expect(text('.order-pay-label')).toBe('支付(59:59)')

  await settle(3_600_000)
  expect(text('.order-pay-label')).toBe('支付(已超时)')
})

test('gift results open directly when there is one, and by choice also under "更多"', async () => {
  const [first, second] = [
    { id: 1, title: '第一轮' },
    { id: 2, title: '第二轮' },
  ]
  const results = (...freebieDto: (typeof first)[]) => ({ showFreebieResult: 1, freebieDto })
  await open('', orderOf('A', 30, results(first)))
  await tap('结果公示')
  expect(addresses().at(-1)).toContain('result-publicity?freebieId=1&orderNo=A')

  await open('', orderOf('B', 10, results(first, second)))
  // With two rounds the page has to ask which one is meant, so the last tap picks the round and
  // its id 2 ends up in the address.
  for (const name of ['更多', '结果公示', '第二轮']) await tap(name)
  expect(addresses().at(-1)).toContain('result-publicity?freebieId=2&orderNo=B')
})
