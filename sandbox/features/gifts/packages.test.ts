/*
 * Drives gift packages through the gateway, from purchase to receipt or refund, with user 6022 as
 * the giver. The helper `startGiving` buys and pays for a package, then hands back calls that log
 * in as whoever they act for, so the order of calls within a test matters. Refunds are checked
 * against the giver's wallet or the payment record, and stock against its level before the
 * purchase.
 */
import { expect, it } from 'vitest'
import type { UserGift } from '@/service/gift'
import type { DrawGiftsResult, GiveGifts, ReceiveGiftsDetail } from '@/service/give-gifts'
import { day } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { acceptSale, openSale } from '../aftersale/life-cycle.ts'
import { completeSale } from '../aftersale/settling.ts'
import { findOrder, ordersOf } from '../orders/book.ts'
import { ship } from '../parcels/book.ts'
import { finishPayment } from '../payment/settling.ts'
import { payments } from '../payment/payments.ts'
import { walletOf } from '../wallet/book.ts'

const moments = '/pym-moments/api/auth'
const orders = 'GET /pym-order-app/api/auth'

/** Sunglasses at 459, less 50 of discounts. */
const skuId = 110701
/**
 * In whole units, for one piece: 459 - 50 = 409. Wallets and payments count in cents.
 */
const sharePrice = 409

/**
 * Two shares of one piece each by default. The fields are spread last into the body, so a test can
 * replace any part of it.
 */
function startGiving(fields: object = {}, channelType = 'balance') {
  const shop = startShopping()
  const { send, world } = shop
  const body = { giftsType: 1, giftsNum: 2, giveGiftsDetails: [{ skuId, goodsQty: 1 }], ...fields }
  // Read before the package is created, so that `stockTaken` includes what the creation itself
  // takes.
  const stockBefore = shop.stockOf(skuId)
  const created = send(`POST ${moments}/give/gifts/create`, body).data
  const { giveGiftsNo, totalAmt } = created as { giveGiftsNo: string; totalAmt: number }
  const payKey = accounts(world).find(({ uid }) => uid === 6022)!.registeredAt
  const payment = { giveGiftsNo, totalAmt, channelType, payKey, pwd: '602200' }
  expect(send(`POST ${moments}/give/gifts/pay`, payment).code).toBe(0)
  // Receiving needs a paid package: `drawState` answers ENDED while there is no `payTime`.
  finishPayment(world, payments(world)[0]!.id, 'paid')

  // The login lasts beyond this call, so a later plain `send` goes out as the same user.
  function as(uid: number, route: string, more = {}) {
    shop.logIn(`1000000${uid}`)
    return send(route, { giveGiftsNo, ...more })
  }

  return {
    ...shop,
    as,
    totalAmt,
    stockTaken: () => stockBefore - shop.stockOf(skuId),
    balance: () => walletOf(world, 6022).balance / 100,
    sent: () => as(6022, `GET ${moments}/my/give/gifts/detail`).data as GiveGifts,
    cancel: (uid = 6022) => as(uid, `POST ${moments}/my/give/gifts/cancel`),
    // Address ids follow the user: 6021 receives at 602101 unless a test passes another.
    receive: (uid: number, addressId = uid * 100 + 1) =>
      as(uid, `POST ${moments}/my/give/gifts/draw`, { addressId }),
    standing: (uid: number) =>
      (as(uid, `GET ${moments}/give/gifts/receive/gifts/detail`).data as ReceiveGiftsDetail)
        .drawState,
  }
}

it('gives each friend one share, until none is left', () => {
  const { receive, standing, sent, stockTaken, totalAmt } = startGiving()
  expect([totalAmt, stockTaken()]).toEqual([2 * sharePrice, 2])
  // A refused address must use up no share: both are still handed out below.
  expect(receive(6021, 602105).msg).toMatch('该地区不发货')
  // The second try of 6021 fails because they hold a share already, that of 6023 because both
  // shares are gone.
  const results = [6021, 6021, 6020, 6023].map((uid) => receive(uid).data as DrawGiftsResult)
  expect(results.map(({ isSuccess }) => isSuccess)).toEqual([true, false, true, false])
  expect([standing(6021), standing(6023)]).toEqual([1, 2])
  expect([sent(), stockTaken()]).toMatchObject([{ giftsState: 2, receiveNum: 2 }, 2])
})

it('keeps a package for its named receivers', () => {
  const { receive, standing } = startGiving({ specifyUser: 1, specifyUserIds: [6021, 6020] })
  expect([standing(6021), standing(6023)]).toEqual([3, 4])
  expect(receive(6023).data).toEqual({ isSuccess: false })
})

it('refunds exactly the shares that are left when the giver cancels, once', () => {
  const { receive, cancel, balance, sent, stockTaken, standing } = startGiving({ giftsNum: 3 })
  receive(6021)
  const before = balance()
  // Evaluated in order: a receiver is refused, the giver succeeds, and the giver's second try
  // finds the package ended.
  expect([cancel(6021).msg, cancel().code, cancel().msg]).toEqual(['礼包不存在', 0, '礼包已结束'])
  // Three shares less the one received leave 2 * 409 = 818 to refund.
  expect(balance() - before).toBeCloseTo(2 * sharePrice)
  // The two refunded shares never get a receipt, so 6023 sees an ended package, not an emptied
  // one. Of the 3 pieces taken, 2 went back.
  expect([sent().giftsState, stockTaken(), standing(6023)]).toEqual([3, 1, 0])
})

it('refunds through the pay channel when the time is over', () => {
  const { world, sent } = startGiving({}, 'wx')
  moveClock(world, day)
  expect(sent().giftsState).toBe(4)
  // Two shares at 409 are 818, or 81800 cents, hence the factor of 200.
  expect(payments(world)[0]).toMatchObject({ fromBalance: 0, refunded: 200 * sharePrice })
})

it('refunds the giver for the pieces that a receiver is refunded or calls off, once', () => {
  const giveGiftsDetails = [{ skuId, goodsQty: 3 }]
  const { receive, as, balance, world } = startGiving({ giftsNum: 1, giveGiftsDetails })
  receive(6021)
  const before = balance()
  const order = ordersOf(world, 6021)[0]!
  const application = { type: 7, reason: '未发货', lines: [{ skuId, qty: 1 }] }
  const sale = openSale(world, order, application)
  acceptSale(world, sale)
  completeSale(world, sale)
  // The receiver's order cost nothing, so the refund is what the giver paid for one piece.
  expect(balance() - before).toBeCloseTo(sharePrice)
  ship(world, order)
  as(6021, 'POST /pym-pay-trade/api/auth/trade/order/cancel', order)
  // Cancelling adds the other two pieces and not the first again: 409 + 818 = 1227.
  expect(balance() - before).toBeCloseTo(3 * sharePrice)
})

it('keeps a mystery from its receiver, and lets only the giver follow the parcel too', () => {
  const { as, receive, world } = startGiving({ mysterious: 1 })
  receive(6021)
  const gifts = as(6021, `POST ${moments}/gift/list`, { state: 1 }).data as { list: UserGift[] }
  const { orderNo, actType } = gifts.list[0]!
  ship(world, findOrder(world, orderNo!)!)
  const seen = ['order/query', 'order/detail', 'order/copy_info'].map((path) =>
    JSON.stringify(as(6021, `${orders}/${path}`, { orderNo }).data),
  )
  for (const text of [JSON.stringify(gifts), ...seen]) {
    expect(text).toContain('神秘礼包')
    // The whole serialized answer is searched, so a leak in any field fails the test.
    expect(text).not.toMatch(/可配近视镜片|110701/)
  }
  const ticker = as(6021, 'GET /pym-order-app/api/open/order/rolling_orders')
  expect(JSON.stringify(ticker)).not.toContain('小** 买了板材方框太阳镜')
  const follow = (uid: number) => as(uid, `${orders}/transport/query_traces`, { orderNo }).code
  // The giver may follow the parcel although the order belongs to 6021; a third user may not.
  expect([actType, follow(6021), follow(6022), follow(6023)]).toEqual([100, 0, 0, 500])
})
