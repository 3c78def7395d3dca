/*
 * Checks the order detail page through its text, buttons and requests, and the pure helpers beside
 * it through tables of cases. `open` registers an answer for order Q1, with single fields
 * overridden by the test, and then opens the page on it. A test that answers the same address
 * again plays a change at the server, which the page sees only when it asks once more.
 */
import { addresses, answer, button, buttons, logIn, networkError } from '@tests/support'
import { answerOnce, openPage, sent, settle, tap, text } from '@tests/support'
import { beforeEach, describe, expect, it } from 'vitest'
import { $getTimeGaps } from '@/framework/utils/common'
import { bus } from '@/kit/bus'
import { back, push } from '@/kit/pages/stack'
import type { OrderDetail } from '@/service/order'
import { serverClock } from '@/utils/server-time'
import Detail from '../detail.vue'
import { detailActions } from './actions'
import { afterDeletion } from './after-deletion'
import { receiptTip, stateTip } from './head-texts'

const minute = 60_000
const detail = '/order/detail'
const line = { productId: 1, skuId: 101, productName: '围巾', productOrgAmt: 10, qty: 1 }

function open(fields: object = {}) {
  const order = { orderNo: 'Q1', state: 30, stateName: '待收货', totalAmt: 10, products: [line] }
  answer(detail, () => ({ ...order, ...fields }))
  return openPage(Detail, '/pages/order/detail?orderNo=Q1')
}

beforeEach(() => void logIn())

it('counts the time to pay with its hours, and keeps the pay button afterwards', async () => {
  // 65 minutes and 9 seconds ahead of the server clock read as 01:05:09, and the 66 minutes
  // settled below pass that deadline.
  await open({ state: 0, autoCancelTime: serverClock.time + 65 * minute + 9000 })
  expect(text()).toContain('请在 01:05:09 内付款')
  await settle(66 * minute)
  expect(text()).toContain('支付超时')
  expect(buttons()).toContain('立即支付')
})

it('offers a retry after a failed first load', async () => {
  // The failure is set up for one request only, so the first load fails and the retry gets the
  // order that `open` registers.
  answerOnce(detail, networkError)
  await open()
  await tap(/重新加载/)
  expect(text()).toContain('围巾')
})

it('shows how an order has moved on while another page covered it', async () => {
  await open({ state: 0 })
  expect(buttons()).toContain('立即支付')
  await push('/pages/order/pay')
  answer(detail, { orderNo: 'Q1', state: 40, stateName: '已取消', products: [line] })
  back()
  await settle()
  expect(text()).toContain('已取消')
  expect(buttons()).not.toContain('立即支付')
})

it('writes each kind of cost', async () => {
  const costs = [
    { type: 'use_points', name: '使用积分', amt: 120 },
    { type: 'freight_insurance', name: '退换无忧', amt: null },
    { name: '用户赠券-阿岚', simpleName: '用户赠券', amt: '5', intoType: 2 },
  ]
  // The null insurance amount is expected as ￥0.00, the coupon's '5' as a deduction of ￥5.00, and
  // the total of -1 as ￥0.01. The pattern's `s` flag lets `.*` run across line breaks.
  await open({ costs, totalAmt: -1 })
  expect(text('.order-costs')).toMatch(/120积分.*商家赠送.*￥0\.00.*-￥5\.00.*应付款 ￥0\.01/s)
  await tap('用户赠券')
  expect(button('此券为用户【 阿岚 】 赠送')).toBeDefined()
})

it('opens the only first-buyer result at once', async () => {
  await open({ showFreebieResult: 1, freebieList: [{ freebieId: 4, freebieType: 1 }] })
  await tap('结果公示')
  expect(addresses().at(-1)).toContain('result-publicity?freebieId=4&orderNo=Q1')
})

describe('after a deletion', () => {
  it.each([
    [{}, { orderNo: 'Q1' }, 1],
    [{}, { orderNo: 'Q2' }, 0],
    [{ isChild: '1' }, { orderNo: 'Q1', isProOrder: true }, 2],
    [{ isChild: '2' }, { orderNo: 'Q1', isProOrder: true }, 1],
    [{}, { orderNo: 'Q11', isProOrder: true }, 'reload'],
  ])('the view %j answers %j with %j', (view, deleted, step) => {
    expect(afterDeletion({ orderNo: 'Q1', ...view }, deleted)).toBe(step)
  })

  it('a covered page closes nothing, and does not reload', async () => {
    await open()
    await push('/pages/order/list')
    // For this event `afterDeletion` answers 1, yet the page is covered by the list, so both pages
    // must stay open and the detail keep its single request.
    bus.emit('event-order-update', { orderNo: 'Q1' }, 'del')
    await settle(1000)
    expect([addresses().length, sent(detail).length]).toEqual([2, 1])
  })
})

// 51 hours are 2 days and 3 hours, with the minutes left out; 187 minutes are 3 hours and 7
// minutes; 45 minutes have no hour part at all.
it.each([
  [51 * 60, '还剩2天03小时自动确认收货'],
  [187, '还剩03小时07分自动确认收货'],
  [45, '还剩45分自动确认收货'],
])('words %d minutes to automatic receipt', (minutes, tip) => {
  expect(receiptTip($getTimeGaps(0, minutes * minute))).toBe(tip)
})

it.each<[Partial<OrderDetail>, string]>([
  [{ state: 10, groupState: 2, urgeOrderFlag: 1 }, '开团成功以后，统一发货'],
  [{ state: 110, groupState: 1 }, '开团失败，订单自动关闭，钱款已原路退回'],
  [{ state: 20, overseaPackageState: 20, overseaPackageStateDesc: '已入库' }, '已入库'],
])('explains the state of %j', (order, tip) => {
  expect(stateTip(order as OrderDetail)).toBe(tip)
})

// The first two cases share package state 30: owed freight replaces 'outbound' by 'payfreight',
// while `overseaPackageVerify` 1 removes 'apply_after_sale', so that 'show' moves up. In the
// third, the binding comes before the rules.
it.each<[Partial<OrderDetail>, object, string]>([
  [
    { state: 20, overseaPackageState: 30 },
    { overseaPackageNeedPay: 1 },
    'payfreight apply_after_sale',
  ],
  [{ state: 20, overseaPackageState: 30 }, { overseaPackageVerify: 1 }, 'outbound show'],
  [{ state: 10, overseaPackageState: 1, overseaPackageUserUnbind: 1 }, {}, 'overseaVerify loock'],
])('puts the warehouse actions of %j first', (fields, info, first) => {
  const overseaPackageInfo = { overseaPackageState: 1, ...info }
  const actions = detailActions({ afterSaleFlag: 1, overseaPackageInfo, ...fields } as OrderDetail)
  expect(
    actions
      .slice(0, 2)
      .map(({ action }) => action)
      .join(' '),
  ).toBe(first)
})
