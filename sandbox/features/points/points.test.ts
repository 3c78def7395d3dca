/*
 * Tests points from earning to spending, through the endpoints and the order events. `start` wraps
 * a shopper with helpers for the records, exchanges and a paid order, and its balances are those
 * of user 6022. Time passes only through `moveClock`, which lets settling be tested without
 * waiting.
 */
import { expect, it } from 'vitest'
import type { PointsRecord } from '@/service/integral'
import { day } from '../../durations.ts'
import { marketing, startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { wornFrame } from '../account/frames.ts'
import { wornTitles } from '../account/titles.ts'
import { couponsOf } from '../coupons/book.ts'
import { cancelOrder, markPaid, markReceived, markShipped, refundOrder } from '../orders/book.ts'
import { pointsOf } from './book.ts'

function start() {
  const shop = startShopping()
  const records = (status: number) =>
    (
      shop.send('POST /pym-user/api/auth/user/points/record', { status, pageSize: 99 }).data as {
        list: PointsRecord[]
      }
    ).list
  const exchange = (pointsGoodsId: number) =>
    shop.send(`${marketing}/points_goods/exchange`, { addressId: 602201, pointsGoodsId })
  function buy() {
    const order = shop.order({ ...shop.request(131601, { nums: 2 }), totalAmt: '193.50' })[0]!
    markPaid(shop.world, order)
    // The total is in cents, so 193.50 yuan earn 193 points. This holds for goods without double
    // points and orders without freight.
    return { order, earned: Math.floor(order.total / 100) }
  }
  return { ...shop, records, exchange, buy, balances: () => pointsOf(shop.world, 6022) }
}

it('settles the points of an order a week after its receipt, and takes them back with a refund', () => {
  const { world, records, buy, balances } = start()
  const { order, earned } = buy()
  expect(records(2)).toMatchObject([
    { originalPoints: earned, linkType: 'order', linkId: order.orderNo },
  ])
  markShipped(world, order)
  markReceived(world, order)
  // Points fall due seven days after the receipt, so after six they are still settling.
  moveClock(world, 6 * day)
  expect(records(2)).toHaveLength(1)
  const before = balances().bonusPoints
  moveClock(world, day)
  expect(records(2)).toEqual([])
  expect(balances()).toEqual({ bonusPoints: before + earned, transitBonusPoints: 0 })

  refundOrder(world, order, 10_000)
  // The refund is 100 whole yuan, so exactly 100 points go, whatever fraction of a yuan the total
  // has.
  expect(balances().bonusPoints).toBe(before + earned - 100)
  // Records carry absolute amounts, and the type restores the sign. The booked records must add up
  // to the spendable balance, which also covers the entry carried over from the samples.
  const signed = records(1).map(({ type, points }) => (type === 1 ? points! : -points!))
  expect(signed.reduce((total, points) => total + points)).toBe(balances().bonusPoints)
})

it('doubles the points of double-points goods, also when a refund takes them back', () => {
  const { world, buy } = startShopping()
  const order = buy(133401)
  expect(pointsOf(world, 6022).transitBonusPoints).toBe(2 * 198)
  // Still unsettled, so the entry itself is recalculated: 198 yuan less 50 leave 148, doubled to
  // 296.
  refundOrder(world, order, 5_000)
  expect(pointsOf(world, 6022).transitBonusPoints).toBe(2 * 148)
})

it('drops the unsettled points of a cancelled order', () => {
  const { world, records, buy, balances } = start()
  cancelOrder(world, buy().order)
  // With nothing left paid an order earns 0 points, and the records leave out entries of 0.
  expect(records(2)).toEqual([])
  expect(balances()).toEqual({ bonusPoints: 5200, transitBonusPoints: 0 })
})

it('exchanges a coupon for points, up to its quota', () => {
  const { world, exchange, points } = start()
  const before = couponsOf(world, 6022, 'platform').length
  exchange(8)
  expect(exchange(8).msg).toBe('每人限兑1件')
  // Taken once only: the refused second exchange must not cost points. The price also checks that
  // half points survive.
  expect(points()).toBe(5200 - 599.5)
  expect(couponsOf(world, 6022, 'platform')).toHaveLength(before + 1)
})

it('adds an exchanged avatar frame and title to those that the user may wear', () => {
  const { send, logIn, exchange, world } = start()
  logIn('10000006023')
  exchange(9)
  // The id of the frame, not of the goods: goods 9 grant frame 3, and goods 10 grant title 4.
  send('POST /pym-user/api/auth/user/avatar_frame/wear', { frameId: 3 })
  expect(wornFrame(world, 6023)).toMatchObject({ frameImage: expect.stringContaining('festive') })
  logIn('10000006022')
  exchange(10)
  send('POST /pym-user/api/auth/user/updateUserTitle', { titleIdList: [4] })
  expect(wornTitles(world, 6022)).toMatchObject([{ titleId: 4 }])
})

// Goods 12 and 13 lie outside their sale periods. Goods 7 are in the store but are bought on their
// own page, so an exchange treats them like missing ones.
it.each([
  [12, '10000006022', '不在兑换时间内'],
  [13, '10000006022', '不在兑换时间内'],
  [8, '10000006021', '积分不足'],
  [7, '10000006022', '该商品已下架'],
])('refuses goods %i to %s: %s', (id, phone, message) => {
  const { logIn, exchange } = start()
  logIn(phone)
  expect(exchange(id).msg).toBe(message)
})
