/*
 * Takes after-sale requests through their whole life and checks what the buyer then sees: the
 * request's state, the refund, the wallet and the order. Requests are opened and moved on by
 * direct calls on the client's world, while most results are read back through the endpoints.
 * Every test starts from a new client, so none sees another's requests.
 */
import { beforeEach, expect, it } from 'vitest'
import type { AftersaleAnswer } from '@/service/aftersale'
import type { OrderAnswer } from '@/service/order'
import { day } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'
import { findOrder } from '../orders/book.ts'
import { bills, walletOf } from '../wallet/book.ts'
import { acceptSale, markSentBack, mustSendBack, openSale } from './life-cycle.ts'
import type { Application, Sale } from './sale.ts'
import { completeSale, receiveGoods, revokeCompensation } from './settling.ts'

const app = '/pym-order-app/api/auth'
/** A received order of three pieces. */
const orderNo = 'Q60228996'
const skuId = 140701

let client: ReturnType<typeof createClient>

/**
 * Looked up anew on each call, because every test replaces the client and with it the world.
 */
const order = () => findOrder(client.world, orderNo)!
/**
 * A copy, so that a wallet taken before a settlement does not change along with it.
 */
const wallet = () => ({ ...walletOf(client.world, 6022) })

const detail = ({ saleNo }: Sale) =>
  client.send(`GET ${app}/after_sale/detail`, { saleNo }).data as AftersaleAnswer

const apply = (fields: Partial<Application>, qty = 1) =>
  openSale(client.world, order(), { type: 1, reason: '不想要', lines: [{ skuId, qty }], ...fields })

/**
 * Follows the order that the states demand: receiveGoods refuses a request without a return
 * parcel, and completeSale takes only one that is being checked. Types that need no return skip
 * the middle part.
 */
function finish(sale: Sale) {
  acceptSale(client.world, sale)
  if (mustSendBack(sale)) {
    markSentBack(client.world, sale, '已寄回', {
      carrierCode: 'A',
      carrierName: '甲',
      trackingNo: '1',
    })
    receiveGoods(client.world, sale)
  }
  completeSale(client.world, sale)
  return sale
}

beforeEach(() => {
  client = createClient()
  client.logIn('10000006022')
  // 10,000 cents over three pieces do not divide evenly, which brings out the rounding: one piece
  // alone refunds 3333.
  order().lines[0]!.paid = order().total = 10_000
})

it.each([
  [{ type: 1 }, 3333, 0, false],
  [{ type: 5 }, 3333, 0, false],
  [{ type: 4 }, 0, 0, true],
  [{ type: 2 }, 0, 0, true],
  [{ type: 3 }, 0, 1000, false],
  [{ type: 6 }, 3333, 0, false],
  [{ type: 6, refuseType: 1 }, 0, 0, true],
  [{ type: 6, rejectExtendType: 1 }, 3333, 0, false],
])('settles %o', (fields, refund, compensation, hasParcel) => {
  const before = wallet()
  const { state, transport } = detail(finish(apply(fields)))
  expect([state, Boolean(transport!.comeTransportNo), order().state]).toEqual([200, hasParcel, 20])
  expect(wallet()).toEqual({
    balance: before.balance + refund,
    compensation: before.compensation + compensation,
  })
})

// The last refund is 10,000 - 6666 = 3334 cents, so the three add up to the whole payment. With no
// piece left, a fourth request is refused.
it('refunds a line piece by piece to exactly what was paid, and closes the order', () => {
  const refunds = [1, 2, 3].map(() => detail(finish(apply({ type: 5 }))))
  expect(refunds.map(({ totalRefundAmt }) => totalRefundAmt)).toEqual([33.33, 33.33, 33.34])
  const { refundDetailId: id, saleNo } = refunds[2]!
  expect(bills(client.world)[0]).toMatchObject({ id, saleNo, orderNo })
  expect(order().state).toBe(110)
  expect(() => apply({})).toThrow('超过可申请的售后数量')
})

it('gives the pieces back when a request is cancelled or its time to send back runs out', () => {
  function taken() {
    const { state, products } = client.send(`GET ${app}/order/detail`, { orderNo })
      .data as OrderAnswer
    return [state, products[0]!.detailSaleQty]
  }
  const [cancelled, lapsing] = [apply({}, 2), apply({})]
  // Accepting starts the time to send back, so only this request lapses when the clock moves by
  // seven days.
  acceptSale(client.world, lapsing)
  expect(taken()).toEqual([80, 3])
  client.send(`GET ${app}/after_sale/cancel`, { saleNo: cancelled.saleNo })
  expect(taken()).toEqual([80, 1])
  moveClock(client.world, 7 * day)
  expect(taken()).toEqual([20, 0])
  expect(detail(lapsing).state).toBe(-100)
})

it('takes a compensation back once, and shows a request only to its owner', () => {
  const before = wallet()
  const sale = finish(apply({ type: 3 }))
  revokeCompensation(client.world, sale)
  // The first call leaves the completed state, so the second one is refused before it touches the
  // wallet.
  expect(() => revokeCompensation(client.world, sale)).toThrow()
  expect(wallet()).toEqual(before)
  client.logIn('10000006021')
  expect(client.send(`GET ${app}/after_sale/detail`, sale).msg).toBe('售后单不存在')
})

it('refunds the price less its discounts, and takes the gift back with the last piece', () => {
  const discounted = findOrder(client.world, 'Q60228961')!
  const lines = [{ skuId: 110701, qty: 1 }]
  const sale = finish(openSale(client.world, discounted, { type: 1, reason: '不想要', lines }))
  expect(detail(sale)).toMatchObject({
    totalRefundAmt: 219,
    pickUpAmt: 10,
    couponGiftOrder: { isRefund: 1 },
  })
})
