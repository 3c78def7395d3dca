/*
 * Checks what the payment functions send and how they treat the answers, with prepared answers in
 * place of the back end. Payments are followed through the choice of endpoint, the fields of a
 * part payment from the balance, and the delayed order update after a refusal.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { answer, logIn, refusal, sent } from '@tests/support'
import { checkPayResult, getByMainOrderNo, getPayChannels, requestPayment } from './index'

const lastRequest = () => sent().at(-1)!

const order = { mainOrderNo: 'M1', totalAmt: '50.00', appId: 'a', channelType: 'ali' }

beforeEach(() => {
  logIn()
  answer('', {})
})

// A balance of "0" still makes a mixed payment, but an empty one does not. A coupon needs both its
// pay type and its code, and then wins over a gift number; gift payments leave the balance out.
test.each([
  [{ orderNo: 'undefined' }, '/trade/order/pay', { orderNo: '', channelType: 'ali' }],
  [{ balanceAmt: '0' }, '/trade/order/pay', { channelType: 'mix_ali', balanceAmt: '0' }],
  [{ balanceAmt: '' }, '/trade/order/pay', { channelType: 'ali' }],
  [{ isMergePay: '1' }, '/trade/order/pay', { isMergePay: 1 }],
  [{ payType: 'jexAppPay', couponsCode: '' }, '/trade/order/pay', { mainOrderNo: 'M1' }],
  [
    { payType: 'jexAppPay', couponsCode: 'C1', giveGiftsNo: 'G1', balanceAmt: 5 },
    '/red/envelope/pay',
    { couponsCode: 'C1', channelType: 'mix_ali' },
  ],
  [{ giveGiftsNo: 'G1', balanceAmt: 5 }, '/gifts/pay', { giveGiftsNo: 'G1', channelType: 'ali' }],
])('a payment with %o goes to %s', async (fields, path, body) => {
  await requestPayment({ ...order, ...fields })
  expect(lastRequest().url).toMatch(new RegExp(`${path}$`))
  expect(lastRequest().data).toMatchObject(body)
})

test('paying a paid order fails at once and raises an order update later', async () => {
  const updated = vi.fn()
  bus.on('event-order-update', updated)
  answer('/order/pay', refusal('订单已支付', 908001))
  await expect(requestPayment(order)).rejects.toMatchObject({ code: 908001 })
  // The update is due 2500 ms after the refusal, so it must be absent at 2499 and arrive with the
  // next millisecond. This needs fake timers to be on before the payment is requested.
  vi.advanceTimersByTime(2499)
  expect(updated).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(updated).toHaveBeenCalledOnce()
})

// Unescaped, the "&" would end the parameter and cut the value down to "wx".
test('the channels that an order allows are sent intact', async () => {
  await getPayChannels({ totalAmt: 9, busSource: 'coupon', paySupports: 'wx&ali' })
  expect(lastRequest().url).toMatch(
    /\/v2\/query\?busSource=coupon&tradeAmt=9&.*paySupports=wx%26ali/,
  )
})

test('a pay query never sends "undefined" as the order number', async () => {
  await checkPayResult('M1', 'undefined')
  expect(lastRequest().url).toMatch(/\?mainOrderNo=M1&orderNo=&version=1.1$/)
})

// The unit price stays unrounded: 10 for 3 pieces is expected as exactly 10 / 3.
test('the lines of a main order have a unit price', async () => {
  const line = { productImg: 'a.jpg', productName: '杯子', orgAmt: 10, qty: 3 }
  answer('', { order: [{ orderNo: 'O1', state: 0, detail: [line] }] })
  const { order } = await getByMainOrderNo({ mainOrderNo: 'M1' })
  expect(order[0]!.detail).toEqual([{ ...line, image: 'a.jpg', title: '杯子', price: 10 / 3 }])
})
