/*
 * Runs gotoPay and payChannel against prepared answers to the pay request and checks which pages
 * are open, what the host app is asked to do and what the user is told. Each test starts logged
 * in, with stubbed host functions and the confirm page open, so an expected address list begins
 * with that page or with the one that replaced it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { device } from '@/kit/device'
import { host } from '@/kit/host'
import { push } from '@/kit/pages/stack'
import { addresses, answer, holdAnswer, loading, logIn, sent, settle, toast } from '@tests/support'
import { gotoPay, payChannel } from './index'

const payRoute = '/pay'
const order = { mainOrderNo: 'M1', totalAmt: '50.00' }
/**
 * The default appId is neither "friend" nor "wallet", so such a channel reaches the hand-over once
 * the request is answered.
 */
const channel = (channelType: string, appId = 'a') => ({ appId, channelType, label: '支付' })
const wallet = channel('balance', 'wallet')

beforeEach(async () => {
  logIn()
  Object.assign(host, {
    isInstalled: () => true,
    openApp: vi.fn(async () => {}),
    launchMiniProgram: vi.fn(async () => {}),
  })
  await push('/pages/order/confirm')
})

// The text "0" must count as unset although it is truthy, because the flag is a text once it has
// been in a query.
test.each([
  [1, 1],
  ['0', 2],
] as const)('formConfirm %o leaves %d pages', async (formConfirm, count) => {
  await gotoPay({ ...order, formConfirm })
  expect(addresses()).toHaveLength(count)
})

// The order's own orderNo wins over the answered one, and a gift number opens the gift page even
// with formHalf, because it is looked at first.
test.each([
  [wallet, {}, { orderNo: 'Q1' }, /^\/pages\/order\/success\?.*orderNo=Q1/],
  [wallet, { orderNo: 'Q2' }, { orderNo: 'Q1' }, /^\/pages\/order\/success\?.*orderNo=Q2/],
  [wallet, { formHalf: 1 }, null, /^\/pages\/order\/confirm$/],
  [wallet, { formHalf: 1 }, { giveGiftsNo: 'G1' }, /^\/sp-marketing\/gift\/send\?giveGiftsNo=G1$/],
  [channel('friend', 'friend'), {}, null, /friend-pay\?mainOrderNo=M1&totalAmt=50.00$/],
] as const)('%o with %o and the answer %o ends on %s', async (chosen, fields, result, page) => {
  answer(payRoute, result)
  await payChannel(chosen, { ...order, ...fields })
  await settle()
  expect(addresses()).toEqual([expect.stringMatching(page)])
})

// The whole address is encoded, so "&b=2" stays inside the url parameter instead of becoming a
// parameter of the webview page.
test('the bank cashier opens above the page that asks for the result', async () => {
  answer(payRoute, { tn: 'a=1&b=2' })
  await payChannel(channel('union_pay'), order)
  await settle()
  expect(addresses()).toEqual([
    '/pages/order/confirm',
    expect.stringMatching(/webview\?url=.*cashier%2Fstd%3Fa%3D1%26b%3D2$/),
  ])
})

test.each([
  ['android', 'alipays'],
  ['ios', 'alipay'],
] as const)('on %s the Alipay app gets the token', async (os, scheme) => {
  device.os = os
  answer(payRoute, { tn: 'T9' })
  await payChannel(channel('ali'), order)
  expect(host.openApp).toHaveBeenCalledWith(
    `${scheme}://platformapi/startapp?saId=10000007&qrcode=T9`,
  )
})

// The check for the app comes before the loading sign and the request, so neither may have
// happened.
test.each([
  ['ali', '请先安装支付宝'],
  ['wx', '请先安装微信'],
])('%s without its app sends nothing', async (type, message) => {
  host.isInstalled = () => false
  void payChannel(channel(type), order)
  await settle()
  expect([toast(), loading(), sent(payRoute)]).toEqual([message, undefined, []])
})

// The escapes %2B and %26 must survive the one decoding of the link; decoded too early, %26 would
// split the signature.
test('the web cashier opens at exactly the answered address', async () => {
  const tn = 'https://pay.cn/?sign=a%2Bb%26c'
  answer(payRoute, { tn, cashier: true })
  await payChannel(channel('yjzf'), order)
  await settle()
  expect(addresses()[1]).toBe(`/pages/richText/webview?url=${encodeURIComponent(tn)}`)
})

// "unionpay" matches no branch, and the other two lack cashier or miniProgramOrgId. The loading
// sign is hidden before the error is thrown.
test.each(['unionpay', 'yjzf', 'wx_yp'])('%s with only a token is not supported', async (type) => {
  answer(payRoute, { tn: 'T9' })
  await expect(payChannel(channel(type), order)).rejects.toEqual({ msg: '暂不支持此支付方式' })
  expect(loading()).toBeUndefined()
})

// With the list page on top when the answer arrives, the next page is pushed above it; a redirect
// would have replaced the entry at index 1.
test('an answer that comes after the user has left replaces no other page', async () => {
  const release = holdAnswer(payRoute)
  void payChannel(wallet, order)
  await push('/pages/order/list')
  await release({})
  expect(addresses()[1]).toBe('/pages/order/list')
})
