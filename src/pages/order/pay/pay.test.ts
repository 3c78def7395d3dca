/*
 * Drives the cashier page from link to result, with each back-end answer set by the test. Before
 * every test the user is logged in, both channels are offered and password-free pay is off, and a
 * test overrides only the answers that it is about. It then opens the page, confirms, types the
 * password where one is asked for, and checks the requests sent, the page addresses or the visible
 * text. Answers that must apply while the page loads have to be set before it opens.
 */
import { addresses, answer, answerOnce, dialog, elements, holdAnswer, logIn } from '@tests/support'
import { networkError, openPage, rawAnswer, refusal, sent, sentData, settle } from '@tests/support'
import { tap, text, toast, toasts } from '@tests/support'
import { beforeEach, expect, it, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { back, push } from '@/kit/pages/stack'
import { serverClock } from '@/utils/server-time'
import Pay from '../pay.vue'

const pay = '/order/pay'
const freePay = '/free_pay_config_query'

/**
 * The balance comes first, so tests that tap no channel pay from it. Its timestamp of 5 is
 * expected back as `payKey` in the payment request.
 */
const offer = (balanceAmt: number | string) =>
  answer(/channel\/(v2\/)?query/, [
    { appId: 'wallet', channelType: 'balance', label: '余额支付', balanceAmt, timestamp: 5 },
    { appId: 'bank', channelType: 'union_pay', label: '银行卡支付' },
  ])

/**
 * The amount is already in the address, so a test that needs another `totalAmt` calls `openPage`
 * itself.
 */
const open = (query = 'mainOrderNo=M1') => openPage(Pay, `/pages/order/pay?totalAmt=50.00&${query}`)

/**
 * Waits a second first, so that the answers which are not held back have arrived before the tap.
 */
async function confirm() {
  await settle(1000)
  await tap('确认支付')
}

async function typePassword() {
  for (const digit of '602200') await tap(digit)
  await settle(500)
}

// With `state: 0` a balance payment needs the password; tests that set `state: 1` pay on the
// confirming tap alone.
beforeEach(() => {
  logIn()
  offer(100)
  answer({ [pay]: {}, [freePay]: { state: 0 } })
  answer(/password/, 1)
})

it('pays from the balance after a wrong password was corrected', async () => {
  // Only the first payment is refused. The second gets the empty default answer, which counts as
  // success, so index 1 below is the corrected attempt.
  answerOnce(pay, refusal('支付密码错误', 988300))
  await open()
  await confirm()
  await typePassword()
  await tap('重新支付')
  await typePassword()
  expect(sentData(pay)[1]).toMatchObject({ pwd: '602200', payKey: 5, totalAmt: '50.00' })
  expect(addresses()).toEqual([expect.stringMatching(/^\/pages\/order\/success\?mainOrderNo=M1/)])
})

it('lets the order pages below reload once the balance has paid', async () => {
  answer(freePay, { state: 1 })
  await open('mainOrderNo=M1&fromOrder=1')
  const updated = vi.fn()
  bus.on('event-order-update', updated)
  await confirm()
  expect(updated).toHaveBeenCalledOnce()
})

// Both answers that decide between password and password-free pay are held while the button is
// tapped. The late `state: 1` must not turn that tap into a payment.
it('an early tap pays nothing when password-free pay turns out to be on', async () => {
  const release = holdAnswer(freePay)
  const releaseRules = holdAnswer(/password/)
  await open()
  await settle(600)
  await tap('确认支付')
  await release({ state: 1 })
  await releaseRules(1)
  await settle(1000)
  expect(sent(pay)).toEqual([])
})

it('takes fields that a link wrote as "null" or "undefined" for missing ones', async () => {
  answer(freePay, { state: 1 })
  await open('mainOrderNo=M1&autoCancelTimestamp=null&giveGiftsNo=undefined')
  // A kept "null" would show a timer, and a kept "undefined" would send the payment to the gift
  // endpoint.
  expect(elements('[role=timer]')).toEqual([])
  await confirm()
  expect([sent('/gifts/pay').length, sent('/trade/order/pay').length]).toEqual([0, 1])
})

// The back end's amount wins over the link's: 0.01 becomes 75. A refused query leaves the link's
// 12 in place, and a negative amount is dropped as missing, which shows as 0.00 and is sent as an
// empty text.
it.each([
  ['mainOrderNo=M1&totalAmt=0.01', '/main/query', { totalAmt: 75, order: [] }, '75.00', '75'],
  ['giveGiftsNo=G1&totalAmt=-100', '/my/give/gifts/detail', { payAmt: 40 }, '40.00', '40'],
  ['mainOrderNo=PICKUP1&totalAmt=12', '/main/query', refusal('订单不存在'), '12.00', '12'],
  ['mainOrderNo=PICKUP1&totalAmt=-100', '/main/query', refusal('订单不存在'), '0.00', ''],
])('opened with %s, shows what %s answers', async (query, path, data, shown, sentAmount) => {
  answer(path, data)
  await openPage(Pay, `/pages/order/pay?${query}`)
  await settle()
  expect([text('.payment-amount-due'), toasts()]).toEqual([`¥${shown}`, []])
  // The last channel query counts, because an earlier one may still carry the link's amount.
  expect(sentData(/channel\/(v2\/)?query/).at(-1)).toMatchObject({ tradeAmt: sentAmount })
})

it.each([
  ['/pay_query', { hasOrder: true }, '已被您发起过支付'],
  ['/main/query', { totalAmt: 75, order: [] }, '¥75.00'],
])('a tap before %s has answered %o pays nothing unasked', async (path, data, shown) => {
  // Without a password step, nothing but the page's own wait for the held answer can stop this tap
  // from paying.
  answer(freePay, { state: 1 })
  const release = holdAnswer(path)
  await open()
  await confirm()
  await release(data)
  await settle()
  expect(text('body')).toContain(shown)
  expect(sent(pay)).toEqual([])
})

it('offers the friend only with the other channels, and not while they load', async () => {
  const release = holdAnswer(/channel\/query/)
  await open('mainOrderNo=M1&wxFriendPay=1')
  // Were the friend listed during the load, it would be the only channel and this tap would choose
  // it.
  await confirm()
  expect([toast(), addresses().length]).toEqual(['请选择支付方式', 1])
  expect(addresses()[0]).toContain('/pages/order/pay')
  await release([{ appId: 'bank', channelType: 'union_pay', label: '银行卡支付' }])
  expect(text()).toMatch(/银行卡支付.*好友代付/s)
})

it('tells channels apart that differ only in their trade type', async () => {
  const channel = { appId: 'h5', channelType: 'yjzf' }
  // `appId` and `channelType` are equal here, so a comparison without `tradeType` could not tell
  // which of the two was tapped.
  answer(/channel\/query/, [
    { ...channel, tradeType: 'wx', label: '快捷支付一' },
    { ...channel, tradeType: 'ali', label: '快捷支付二' },
  ])
  await open()
  await tap('快捷支付二')
  await confirm()
  expect(sentData(pay)).toMatchObject([{ tradeType: 'ali' }])
})

it('starts no second payment while one runs', async () => {
  answer(freePay, { state: 1 })
  // The answer is never released, so the first payment is still running at the second tap.
  holdAnswer(pay)
  await open()
  await confirm()
  await confirm()
  expect(sentData(pay)).toMatchObject([{ pwd: '' }])
})

it('reopens as a mixed payment when the balance is short, comparing numbers', async () => {
  // Compared as texts, "9" is greater than "50.00" and the balance would seem enough. As numbers
  // it is short, and 50.00 - 9 leaves 41.00 for the second channel.
  offer('9')
  await open()
  await confirm()
  expect(text()).toMatch(/付款方式一.*9.*付款方式二.*41\.00/s)
  await confirm()
  expect(sentData(pay)).toMatchObject([
    { channelType: 'mix_union_pay', totalAmt: '50.00', balanceAmt: '9' },
  ])
})

it('offers no mixed payment for a gift package', async () => {
  // 30 is less than the 50.00 due, which for an ordinary order would reopen the cashier as a mixed
  // payment.
  offer(30)
  await open('giveGiftsNo=G1&busSource=give_gifts')
  await confirm()
  expect([toast(), sent('/gifts/pay')]).toEqual(['余额不足，请选择其他支付方式', []])
})

it('finds a payment whose answer was lost paid on the next try', async () => {
  answer(freePay, { state: 1 })
  // The two answers are used in turn: the first try loses its answer, and the second learns that
  // the order is paid.
  answerOnce(pay, networkError, refusal('订单已支付', 908001))
  await open()
  await confirm()
  await confirm()
  expect(dialog()?.content).toBe('订单已完成支付')
})

// The login is demanded either before the password popup opens or by the payment after it. In both
// cases dismissing the login page must leave no popup behind, and the next tap must ask again.
it.each([/password/, pay])('asks for a login after the one for %s was dismissed', async (path) => {
  await open()
  answerOnce(path, rawAnswer({ code: 500101 }))
  await confirm()
  if (path === pay) await typePassword()
  back(1, 'system')
  await settle(500)
  expect(elements('.password-popup')).toEqual([])
  await confirm()
  expect(addresses().at(-1)).toContain('/sp-user/user/login')
})

it("ends a store coupon's payment only when it was refused", async () => {
  answer(freePay, { state: 1 })
  // After a network error the coupon may have been paid, so the cashier stays open; the refusal is
  // final and leads to the result page.
  answerOnce('/red/envelope/pay', networkError, refusal('已下架'))
  await open('payType=jexAppPay&couponsCode=C1&busSource=coupon')
  await confirm()
  expect(addresses()[0]).toContain('/pages/order/pay')
  await confirm()
  expect(addresses()[0]).toContain('/sp-order/app/jex-pay-app?payState=error')
})

it.each([
  [0, '/pages/order/pay'],
  [500, '/pages/order/detail?orderNo=Q1'],
])('after a refusal, an order in state %i is on %s', async (state, address) => {
  answer({ [freePay]: { state: 1 }, [pay]: refusal('暂不支持此支付方式') })
  // The total equals the link's 50.00, so no corrected amount gets in the way of the tap.
  answer('/main/query', { totalAmt: 50, order: [{ orderNo: 'Q1', state }] })
  await open()
  await confirm()
  expect(addresses()[0]).toContain(address)
})

it('asks for the result on every show', async () => {
  await open()
  // Set after the page has opened, so only a query made on the return from the list can find the
  // payment.
  answer('/pay_query', { paySuccess: true })
  await push('/pages/order/list')
  back()
  await settle()
  expect(dialog()?.content).toBe('订单已完成支付')
})

it('pays with the next six digits after closing password-free pay has failed', async () => {
  answer({ [freePay]: { state: 3 }, '/set_free_pay': refusal('系统繁忙') })
  await open()
  await tap('关闭免密支付')
  await tap('确定')
  expect(toast()).toBe('系统繁忙')
  await confirm()
  await typePassword()
  // One request each: the failed closing is not repeated, and the six digits go to the payment
  // instead.
  expect([sent('/set_free_pay').length, sent(pay).length]).toEqual([1, 1])
})

it('shows the hours of the time left', async () => {
  // 65 minutes ahead of the server's clock, which must read as one hour and five minutes.
  await open(`mainOrderNo=M1&autoCancelTimestamp=${serverClock.time + 65 * 60_000}`)
  expect(text('[role=timer]')).toBe('01:05:00')
})
