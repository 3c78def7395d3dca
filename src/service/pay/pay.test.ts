import { beforeEach, expect, test, vi } from 'vitest'
import { hooks } from '@/framework/hooks'
import { bus } from '@/kit/bus'
import { request } from '@/kit/http'
import { changeCurrentUser } from '@/service/user/app'
import { requestHooks } from '@/utils/init-hooks'
import { checkPayResult, getByMainOrderNo, getPayChannels, requestPayment } from './index'

vi.mock('@/kit/http')
vi.spyOn(console, 'info').mockImplementation(() => {})

Object.assign(hooks, requestHooks)
changeCurrentUser({ token: 'T1', uid: 7 })

const answer = (result: object) =>
  vi.mocked(request).mockResolvedValue({
    status: 200,
    text: JSON.stringify(result),
    header: () => null,
  })

const sent = () => vi.mocked(request).mock.lastCall![0]

const order = { mainOrderNo: 'M1', totalAmt: '50.00', appId: 'a', channelType: 'ali' }

beforeEach(() => answer({ code: 0, data: {} }))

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
  expect(sent().url).toMatch(new RegExp(`${path}$`))
  expect(JSON.parse(sent().body as string)).toMatchObject(body)
})

test('paying a paid order fails at once and raises an order update later', async () => {
  vi.useFakeTimers()
  const updated = vi.fn()
  bus.on('event-order-update', updated)
  answer({ code: 908001, msg: '订单已支付' })
  await expect(requestPayment(order)).rejects.toMatchObject({ code: 908001 })
  vi.advanceTimersByTime(2499)
  expect(updated).not.toHaveBeenCalled()
  vi.advanceTimersByTime(1)
  expect(updated).toHaveBeenCalledOnce()
  vi.useRealTimers()
})

test('the channels that an order allows are sent intact', async () => {
  await getPayChannels({ totalAmt: 9, busSource: 'coupon', paySupports: 'wx&ali' })
  expect(sent().url).toMatch(/\/v2\/query\?busSource=coupon&tradeAmt=9&.*paySupports=wx%26ali/)
})

test('a pay query never sends "undefined" as the order number', async () => {
  await checkPayResult('M1', 'undefined')
  expect(sent().url).toMatch(/\?mainOrderNo=M1&orderNo=&version=1.1$/)
})

test('the lines of a main order have a unit price', async () => {
  const line = { productImg: 'a.jpg', productName: '杯子', orgAmt: 10, qty: 3 }
  answer({ code: 0, data: { order: [{ orderNo: 'O1', state: 0, detail: [line] }] } })
  const { order } = await getByMainOrderNo({ mainOrderNo: 'M1' })
  expect(order[0]!.detail).toEqual([{ ...line, image: 'a.jpg', title: '杯子', price: 10 / 3 }])
})
