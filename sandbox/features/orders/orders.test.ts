/*
 * Tests searching, cancelling, merging and editing orders by sending requests as a sample shopper.
 * Each test starts with a new shopper and checks the answers together with their effects on stock,
 * payment and the lists. Several rely on exact sample order numbers and SKUs, so a change to the
 * samples can break them.
 */
import { beforeEach, expect, it } from 'vitest'
import type { MergedOrder, OrderAnswer } from '@/service/order'
import { day } from '../../durations.ts'
import { chengdu, home, startShopping, tibet } from '../../gateway/test-shopper.ts'
import { cents, sum } from '../../money.ts'
import { moveClock } from '../../world.ts'
import { payables } from '../payment/payables.ts'
import { findOrder, ordersOfMain } from './book.ts'

const app = '/pym-order-app/api/auth'
const trade = 'POST /pym-pay-trade/api/auth/trade/order'
const merge = 'POST /pym-order-engine/api/auth/order/trade/merge_order'

let shopper: ReturnType<typeof startShopping>

// The void keeps the hook from returning the shopper, since Vitest treats a function returned from
// beforeEach as a cleanup.
beforeEach(() => void (shopper = startShopping()))

const list = (fields: object, path = 'query') =>
  (shopper.send(`GET ${app}/order/${path}`, fields).data as { list: OrderAnswer[] }).list

// The last number belongs to another user's order. The search finds nothing, and cancelling it
// gives the same message as for an order that does not exist.
it('finds orders by number, consignee and phone, and only one’s own', () => {
  const found = ['Q60228988', '陈知夏', '10000004190', 'Q60219000'].map((kw) => list({ kw }).length)
  expect(found).toEqual([1, 2, 2, 0])
  expect(shopper.send(`${trade}/cancel`, { orderNo: 'Q60219000' }).msg).toBe('订单不存在')
})

it('cancels once, and keeps the state through the recycle bin', () => {
  const { send, stockOf, order, request } = shopper
  // Read before ordering. Equal stock after two cancellations shows that the goods went back
  // exactly once, as the second attempt is refused with 500.
  const stock = stockOf(102401)
  const { orderNo } = order({ ...request(102401), totalAmt: 239 })[0]!
  // An unpaid order cannot be removed; the same request is sent again below, once the order is
  // cancelled.
  expect(send(`${trade}/remove`, { orderNo }).msg).toBe('当前订单状态不可删除')
  const codes = [1, 2].map(() => send(`${trade}/cancel`, { orderNo }).code)
  expect([codes, stockOf(102401)]).toEqual([[0, 500], stock])

  send(`${trade}/remove`, { orderNo })
  expect([list({ kw: orderNo }).length, list({ kw: orderNo }, 'recycled/query').length]).toEqual([
    0, 1,
  ])
  send(`GET ${app}/order/restore`, { orderNo })
  // Restoring brings back the cancelled state 500 that the order had before its removal.
  expect(list({ kw: orderNo })).toMatchObject([{ state: 500 }])
})

it('merges orders at their true total, and one payment settles them with their child orders', () => {
  const { send, world } = shopper
  const rows = list({ sc: '0' }).slice(0, 3)
  const mergeOrders = rows.map(({ orderNo }) => orderNo)
  const totalAmt = sum(rows, (row) => row.totalAmt)
  // A total that is off by one yuan must be refused as outdated, before the true one is accepted.
  expect(send(merge, { mergeOrders, totalAmt: totalAmt - 1 }).code).toBe(908001)

  const { mainOrderNo } = send(merge, { mergeOrders, totalAmt }).data as MergedOrder
  const payable = payables.find(world, { number: mainOrderNo })!
  expect(payable.total).toBe(cents(totalAmt))
  payable.markPaid()
  // Three orders were named but five are paid: the other two are child orders that merging added.
  expect(ordersOfMain(world, mainOrderNo).map(({ state }) => state)).toEqual([10, 10, 10, 10, 10])
})

it('allows three changes of address, to places that are served', () => {
  const { orderNo } = shopper.order({ ...shopper.request(140301), totalAmt: 158 })[0]!
  // The refused first address does not use up a change, so three more succeed and only the fifth
  // request meets the limit. Successes show as 0, refusals as their message.
  const messages = [tibet, chengdu, home, chengdu, home].map((addressId) => {
    const { code, msg } = shopper.send(`POST ${app}/after_sale/edit_address`, {
      orderNo,
      addressId,
    })
    return code && msg
  })
  expect(messages).toEqual(['该地区不发货', 0, 0, 0, '收货地址最多修改 3 次'])
})

it('changes a SKU once, and moves the stock', () => {
  const { send, stockOf } = shopper
  // The expected stock after one change of a single piece: one more of the old SKU, one less of
  // the new. The second change is refused even though it would only go back.
  const before = [stockOf(120201) + 1, stockOf(120202) - 1]
  const { orderNo } = findOrder(shopper.world, 'Q60228979')!
  const change = (oldSkuId: number, newSkuId: number) =>
    send(`POST ${app}/after_sale/edit_sku`, { orderNo, oldSkuId, newSkuId }).code
  expect([change(120201, 120202), change(120202, 120201)]).toEqual([0, 500])
  expect([stockOf(120201), stockOf(120202)]).toEqual(before)
})

it('confirms the receipt by itself after ten days', () => {
  // Makes sure that there are shipped orders to begin with, otherwise the empty list at the end
  // would prove nothing.
  expect(list({ sc: '20' })).not.toEqual([])
  moveClock(shopper.world, 10 * day)
  expect(list({ sc: '20' })).toEqual([])
})
