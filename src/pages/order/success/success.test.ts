/*
 * Opens the success page through the address that `paySuccessUrl` builds, and checks what it shows
 * and which follow-up requests it sends. Most waits are tuned to the 500 ms that pass before each
 * campaign query, so changing that delay shifts them.
 */
import {
  addresses,
  answer,
  answerOnce,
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
import { beforeEach, expect, test } from 'vitest'
import { paySuccessUrl } from '@/service/payment/app'
import type { PaySuccessQuery } from '@/service/payment/app'
import Success from '../success.vue'
import '@/components/popup/giveout-coupon.vue'
import './delivery-wishes.vue'

const discount = '/full_amount_discount/after_pay/detail'
const relay = '/solitaire/after_pay/detail'
const afterPay = '/order/after_pay'

const paid = { mainOrderNo: 'M1', orderNo: 'Q1', totalAmt: '50.00' }
const banner = { sparkJumpVo: { afterPaySkipJump: '{"key":"nav"}', afterPaySkipJumpIcon: 'a.png' } }

const open = (query: PaySuccessQuery = paid) => openPage(Success, paySuccessUrl(query))
const buttons = () => texts('.success-result-head footer button')

// Vitest runs a function returned from `beforeEach` as cleanup, so the result of `logIn` is
// discarded.
beforeEach(() => void logIn())

// Sharing needs a payment with `hasMultGoodsList` at 0, so a missing field gives no request. A
// gift counts as no payment and asks for neither sharing nor the lottery.
test.each<[PaySuccessQuery, string, string[], { shares: number; lotteries: number }]>([
  [
    { ...paid, totalAmt: 50.5, hasMultGoodsList: 0 },
    '实付金额￥50.50',
    ['返回首页', '查看订单'],
    { shares: 1, lotteries: 1 },
  ],
  [
    { ...paid, friend: 1, hasMultGoodsList: undefined },
    '支付成功',
    ['返回首页'],
    { shares: 0, lotteries: 1 },
  ],
  [
    { totalAmt: 0, totalPoints: 90, pointsDeductionType: 1 },
    '实付积分90',
    ['返回首页', '查看订单'],
    { shares: 0, lotteries: 1 },
  ],
  [{ gift: 1, orderNo: 'Q1' }, '领取成功', ['返回首页', '查看订单'], { shares: 0, lotteries: 0 }],
])('%j shows "%s"', async (query, shown, expected, requests) => {
  await open(query)
  // The buttons depend on the jump answer, which is asked for only after 500 ms.
  expect(buttons()).toEqual([])
  await settle(500)
  expect(text('.success-result-head')).toContain(shown)
  expect(buttons()).toEqual(expected)
  expect({ shares: sent('/order_share').length, lotteries: sent('/lottery/check').length }).toEqual(
    requests,
  )
})

// A second query follows an incomplete answer: a discount that applies but lists nothing, a relay
// without an id, or a jump without its target or icon. A failure counts as an empty answer, so it
// repeats the relay and the jump but not the discount.
test.each([
  [discount, { accordWith: true, activityList: [] }, 2],
  [discount, { accordWith: false }, 1],
  [discount, networkError, 1],
  [relay, { id: 3 }, 1],
  [relay, networkError, 2],
  [afterPay, banner, 1],
  [afterPay, { sparkJumpVo: { afterPaySkipJumpIcon: 'a.png' } }, 2],
  [afterPay, networkError, 2],
])('%s answering %j is asked %i times', async (path, data, times) => {
  answer(path, data)
  await open()
  await settle(400)
  // 400 ms is before the first query and 800 ms after it; the long wait then leaves room for any
  // repeat.
  expect(sent(path)).toHaveLength(0)
  await settle(400)
  expect(sent(path)).toHaveLength(1)
  await settle(5000)
  expect(sent(path)).toHaveLength(times)
})

test('a second jump answer brings its banner, and changes neither buttons nor popups', async () => {
  answer(afterPay, { ...banner, groupBuy: 1 })
  // The first answer lacks a banner and so causes the second, whose `groupBuy` would open the
  // delivery wishes if it were not ignored.
  answerOnce(afterPay, { overseaPackageUserUnbind: 1 })
  await open()
  await settle(2000)
  expect(buttons()).toEqual(['前往集运仓'])
  expect(elements('[aria-label="精选活动"]')).toHaveLength(1)
  expect(elements('.success-delivery-wishes')).toEqual([])
})

test('delivery wishes need no date, and stay open until they are saved', async () => {
  answer(afterPay, { groupBuy: 1 })
  answerOnce('/delivery_demand', refusal('稍后再试'))
  await open()
  await settle(2000)
  await tap(element('.success-delivery-wishes .qov-popup-mask')) // puts the keyboard away
  await tap('确定')
  await settle(1000)
  await tap('确定')
  // The main order number goes out as `orderNo`, and index 1 is the retry after the refusal.
  expect(sentData('/delivery_demand')[1]).toEqual({
    orderNo: 'M1',
    needHomeDelivery: 0,
    deliveryDemand: '',
  })
  expect(toast()).toBe('提交成功')
})

// A click is reported only once the coupon was received; a refusal reports nothing, yet the popup
// still closes.
test.each([
  ['立即领取', null, { click: 1, close: 0 }, '/sp-user/user/coupon'],
  ['立即领取', refusal('已领完'), { click: 0, close: 0 }, '/pages/order/success'],
  ['关闭', null, { click: 0, close: 1 }, '/pages/order/success'],
])('"%s" on a coupon popup, answered with %j, reports %j', async (label, data, reports, route) => {
  const jump = '{"key":"couponList","value":{}}'
  answer('/pop/get', [{ id: 7, relevanceType: 2, closeType: 0, jump, couponList: [{ num: 1 }] }])
  answer('/pop/coupon/receive', data)
  await open()
  await settle(100)
  await tap(label)
  await settle(2000)
  expect({ click: sent('/pop/click').length, close: sent('/pop/close').length }).toEqual(reports)
  expect(addresses().at(-1)).toContain(route)
  expect(elements('.giveout-coupon')).toEqual([])
})
