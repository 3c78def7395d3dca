/*
 * Plays whole payments through the endpoints: by balance, by a mix of balance and channel, by a
 * friend, and too late. startPaying places one order and returns helpers bound to it. The tests
 * then compare what left the wallet, and what came back, with the answers that the payer gets.
 */
import { expect, it } from 'vitest'
import type { MainOrderInfo, PayChannel, PayTradeResult } from '@/service/pay'
import { hour } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import type { World } from '../../world.ts'
import { cancelOrder } from '../orders/book.ts'
import { walletOf } from '../wallet/book.ts'
import { payments } from './payments.ts'
import { finishPayment } from './settling.ts'

const trade = '/pym-pay-trade/api/auth/trade/order'
const noCoupons = {
  nums: 2,
  selectCoupons: [{ goodsId: 1407, couponId: -1 }],
  selectLuckyRedEnvelopes: [{ goodsId: 1407, redEnvelopeCode: -1 }],
}

function startPaying() {
  const shop = startShopping()
  const { send, world } = shop
  const { actualTotalPrice } = shop.price(140701, noCoupons)
  // The order is sent with the total just quoted for the same goods and choices.
  const order = shop.order({ ...shop.request(140701, noCoupons), totalAmt: actualTotalPrice })[0]!
  const numbers = { mainOrderNo: order.mainOrderNo }
  // Read after ordering and before any payment, so that spent() measures payments and refunds
  // alone.
  const opening = walletOf(world, 6022).balance

  function pay(channelType: string, fields: object = {}) {
    // Asked again for each payment, because the pay key belongs to the account that is logged in;
    // after a friend logs in, it is the friend's. The balance is the first channel and the one
    // that carries the key.
    const channels = send('GET /pym-pay-trade/api/auth/pay/channel/query').data as PayChannel[]
    const request = { ...numbers, totalAmt: order.total / 100, payKey: channels[0]!.timestamp }
    // The extra fields come last, so a test can replace the right total or pay key with a wrong
    // one.
    return send(`POST ${trade}/pay`, { ...request, channelType, ...fields })
  }

  return {
    ...shop,
    order,
    pay,
    // The tn of the answer is the token that finishPayment looks the payment up by.
    start: (type: string, fields?: object) => (pay(type, fields).data as PayTradeResult).tn!,
    query: () => send(`GET ${trade}/pay_query`, numbers).data,
    spent: () => opening - walletOf(world, 6022).balance,
  }
}

it('takes the balance once, and gives it back once', () => {
  const { pay, query, spent, order, world } = startPaying()
  expect(pay('balance', { pwd: '602200' }).code).toBe(0)
  expect(pay('balance', { pwd: '602200' }).code).toBe(908001)
  expect([spent(), query()]).toMatchObject([order.total, { paySuccess: true }])
  cancelOrder(world, order)
  // Cancelling again must not credit again, or spent() would fall below zero.
  cancelOrder(world, order)
  expect(spent()).toBe(0)
})

// Each row breaks one field of a request that is otherwise right. Besides the code, the test
// checks that the wallet is untouched.
it.each([
  ['a wrong password', { pwd: '111111' }, 988300],
  ['no password', { pwd: '' }, 988300],
  ['another total', { pwd: '602200', totalAmt: 1 }, 500],
  ['a wrong pay key', { pwd: '602200', payKey: 1 }, 500],
])('refuses %s', (_name, fields, code) => {
  const { pay, spent } = startPaying()
  expect([pay('balance', fields).code, spent()]).toEqual([code, 0])
})

it('pays without a password only within the limit', () => {
  const { pay, send } = startPaying()
  const allow = (freePayAmt: number) =>
    send(`POST ${trade}/set_free_pay`, { freePayDays: 7, freePayAmt, pwd: '602200', closed: 0 })
  // The order costs more than 100 yuan and at most 500, so the first terms don't cover it and the
  // second, which replace them, do.
  allow(100)
  expect(pay('balance', { pwd: '' }).code).toBe(988300)
  allow(500)
  expect(pay('balance', { pwd: '' }).code).toBe(0)
})

it('takes the balance part of a mixed payment once over several attempts', () => {
  const { start, query, spent, world, order } = startPaying()
  // Starting takes the 30 yuan from the balance, and cancelling in the pay app keeps them held for
  // the next attempt. The amount is sent once as text and once as a number; both must mean the
  // same part.
  finishPayment(world, start('mix_ali', { balanceAmt: '30' }), 'cancelled')
  expect(query()).toMatchObject({ paySuccess: false, hasOrder: true, mixPay: true, balanceAmt: 30 })
  finishPayment(world, start('mix_ali', { balanceAmt: 30 }), 'paid')
  // 3000 cents, not 6000: the second attempt used the held part. Once paid, the part is spent and
  // the payment no longer shows as mixed.
  expect([spent(), query()]).toMatchObject([3000, { paySuccess: true, mixPay: false }])
  // The channel's share goes back through the channel, so only the 3000 return to the wallet.
  cancelOrder(world, order)
  expect(spent()).toBe(0)
})

it('returns the balance part and late money when the order has lapsed', () => {
  const { start, pay, spent, world } = startPaying()
  const token = start('mix_ali', { balanceAmt: 30 })
  moveClock(world, hour)
  // The new attempt is refused because the order has lapsed, and by then the held part must be
  // back in the wallet.
  expect([pay('ali').code, spent()]).toEqual([908002, 0])
  // The first attempt is still waiting, so its money can arrive late. The order is no longer
  // unpaid, so finishPayment marks the payment as returned and settles nothing.
  finishPayment(world, token, 'paid')
  expect(payments(world)[0]!.state).toBe('returned')
})

// The numbers are the states a friend is told, where 100 stands for lapsed; the messages are those
// of a refused payment.
it.each([
  ['cancelled', cancelOrder, 500, '订单已取消'],
  ['out of time', (world: World) => moveClock(world, hour), 100, '订单支付超时'],
])('tells a friend that the order is %s', (_name, end, state, msg) => {
  const { pay, logIn, world, order, send } = startPaying()
  end(world, order)
  logIn('10000006023')
  const shown = send('GET /pym-order-app/api/auth/order/main/query', order).data as MainOrderInfo
  expect([shown.order[0]!.state, pay('ali').msg]).toEqual([state, msg])
})

it('refunds the friend who paid', () => {
  const { pay, logIn, world, order, spent } = startPaying()
  // The friend has exactly the price, so paying empties the wallet and only a full refund restores
  // it. The owner's spent() of 0 shows that the refund didn't go to the owner.
  walletOf(world, 6023).balance = order.total
  logIn('10000006023')
  expect(pay('balance', { pwd: '602300' }).code).toBe(0)
  cancelOrder(world, order)
  expect([walletOf(world, 6023).balance, spent()]).toEqual([order.total, 0])
})
