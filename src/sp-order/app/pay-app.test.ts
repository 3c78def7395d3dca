/*
 * Tests the page that takes a payment over from the app and performs it in the mini program. Each
 * test sets host.miniProgram to decide whether payment is possible, then checks the shown result
 * and the requests sent.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { $formatQuery } from '@/framework/utils/common'
import { host } from '@/kit/host'
import { answer, loading, logIn, openPage, refusal, sentData } from '@tests/support'
import { tap, text, toast } from '@tests/support'
import Relay from './pay-app.vue'

const channel = { appId: 'a', channelType: 'wx', discount: { activityId: 3 } }
const params = { mainOrderNo: 'M1', totalAmt: '50.00', balanceAmt: 30, couponsCode: 'C1' }
const openRelay = (query: object = { channel, params }) =>
  openPage(Relay, `/sp-order/app/pay-app${$formatQuery(query)}`)

beforeEach(() => logIn())

test('the relay pays through the messenger, again after a cancelled try', async () => {
  // Only the first call rejects; later ones resolve, which lets the retry succeed.
  const requestPayment = vi.fn().mockRejectedValueOnce({ errMsg: 'cancel' })
  host.miniProgram = { requestPayment, launchApp: vi.fn() }
  answer('/order/pay', { tn: 'package=prepay%3D1&sign=S' })
  await openRelay()
  expect(text()).toMatch(/支付失败\s*应付金额 ￥50.00/)
  await tap('重新支付')
  expect(text()).toMatch(/支付成功\s*实付金额/)
  // The answer's tn is a query string, so prepay%3D1 must arrive decoded as prepay=1.
  expect(requestPayment).toHaveBeenLastCalledWith({ package: 'prepay=1', sign: 'S' })
  // Index 1 is the retry's request. The balance covers 30 of the 50.00, and the channel wx is sent
  // as mix_wx.
  expect(sentData('/pay')[1]).toMatchObject({ channelType: 'mix_wx', payReductionActivityId: 3 })
  expect(loading()).toBeUndefined()
})

// A refusal can still mean success: 908001 shows the order as paid, while 908002 shows a failure.
test.each([
  [908001, '支付成功'],
  [908002, '支付失败'],
])('a request refused with %d shows "%s"', async (code, title) => {
  host.miniProgram = { requestPayment: vi.fn(), launchApp: vi.fn() }
  answer('/order/pay', refusal('订单状态已变更', code))
  await openRelay()
  expect(text()).toContain(title)
})

// The rows are missing parameters, JSON that is cut off, and a valid query that only lacks the
// mini program.
test.each([
  [{ channel }, '参数错误'],
  [{ channel, params: '{"mainOrd' }, '参数错误'],
  [{ channel, params }, '暂不支持此支付方式'],
])('outside the mini program the relay sends nothing for %o', async (query, message) => {
  host.miniProgram = undefined
  await openRelay(query)
  expect([toast(), sentData('/pay')]).toEqual([message, []])
})
