/*
 * Opens the page on which a friend pays an order and checks that the loaded order, not the link,
 * decides the amount and whether paying is still possible. Each test sets its own order answer
 * before opening, and payment is refused unless a test says otherwise.
 */
import { answer, logIn, openPage, refusal, sentData, settle } from '@tests/support'
import { tap, text, toast } from '@tests/support'
import { beforeEach, expect, it } from 'vitest'
import FriendPay from '../friend-pay.vue'

/**
 * These parameters contradict the loaded order: the link says 1, the order 88.
 */
const forged = 'totalAmt=1&balanceAmt=30&giveGiftsNo=G1&payType=jexAppPay&couponsCode=C1'
const open = () =>
  openPage(FriendPay, `/sp-order/order/friend-pay?mainOrderNo=M1&friend=1&${forged}`)

beforeEach(() => {
  logIn()
  answer({
    '/channel/query': [{ appId: 'bank', channelType: 'union_pay', label: '银行卡支付' }],
    '/pay': refusal('通道繁忙'),
  })
})

it("pays the loaded order's amount, whatever else the link says", async () => {
  answer('/main/query', { totalAmt: 88, order: [{ orderNo: 'Q1', state: 0, detail: [] }] })
  await open()
  expect(text()).toContain('88')
  await tap('立即支付')
  const [request] = sentData('/trade/order/pay')
  expect(request).toMatchObject({ mainOrderNo: 'M1', totalAmt: 88, channelType: 'union_pay' })
  expect(request).not.toHaveProperty('balanceAmt')
})

it('ends the request when the buyer has cancelled the order meanwhile', async () => {
  const order = { orderNo: 'Q1', detail: [] }
  answer('/main/query', { totalAmt: 88, order: [{ ...order, state: 0 }] })
  await open()
  answer('/pay', refusal('订单已取消'))
  // Replaces the answers only after the page has opened, so the buyer's cancelling comes between
  // loading and paying. The page must read the order again after the refusal to see state 500.
  answer('/main/query', { totalAmt: 88, order: [{ ...order, state: 500 }] })
  await tap('立即支付')
  await settle()
  expect(toast()).toBe('订单已取消')
  expect(text()).not.toContain('立即支付')
})

it('takes an answer without orders for a failed load', async () => {
  answer('/main/query', { totalAmt: 88, order: [] })
  await open()
  expect(toast()).toBe('获取订单信息失败')
})
