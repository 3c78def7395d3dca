/*
 * Mounts the points goods page with stubbed answers and checks what the exchange button says and
 * does: a refusal for stock, points or price, the way to the order page, or an exchange in place.
 * The tests start through open(), which logs in a user with 100 points. An answer set after that
 * stands for a change on the server, which the page meets at its next load.
 */
import {
  addresses,
  answer,
  holdAnswer,
  logIn,
  openPage,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { pointsGoods } from '@tests/support/fixtures/points'
import { expect, test } from 'vitest'
import type { PointsGoods } from '@/service/integral'
import { serverClock } from '@/utils/server-time'
import GoodsDetail from '../integralgood-detail.vue'

const route = '/sp-marketing/integral/integralgood-detail?pointsGoodsId=4'

async function open(goods: PointsGoods | null) {
  logIn()
  answer('/user/points', { bonusPoints: 100 })
  answer('/points_goods/detail', goods)
  await openPage(GoodsDetail, route)
}

// The user has 100 points, so a price of 101 misses by one. Where the page's own address is
// expected, the tap must not navigate; status 100 keeps the normal label but still leads nowhere.
test.each([
  [{}, '立即兑换', '/pages/order/confirm?integralId=4'],
  [{ stock: -1 }, '库存不足', route],
  [{ points: 101 }, '积分不足', route],
  [{ status: 100 }, '立即兑换', route],
])('goods with %j read %s and lead to %s', async (fields, label, address) => {
  await open(pointsGoods(fields))
  await tap(label)
  await settle(100)
  expect(addresses().at(-1)).toBe(address)
})

test('a virtual prize is exchanged once, in place', async () => {
  const goods = { goodsType: 2, virtualGoodsList: [{ prizeName: '头衔', prizeType: 2 }] }
  await open(pointsGoods(goods))
  await tap('立即兑换')
  await settle(100)
  // The request stays open until release, so the tap after this one falls into a running exchange
  // and must not send a second.
  const release = holdAnswer('/points_goods/exchange')
  await tap('立即兑换')
  await settle(1000)
  await tap('立即兑换')
  // Set before the release, so that the load after the exchange finds 2 left and 1 sold.
  answer('/points_goods/detail', pointsGoods({ ...goods, stock: 2, sales: 1 }))
  await release(null)
  await settle(500)
  expect(sentData('/points_goods/exchange')).toHaveLength(1)
  expect(toast()).toBe('兑换成功')
  expect(text()).toContain('已兑换1件 仅剩2件')
})

test('nothing is exchanged for more points than the page shows', async () => {
  const prize = { goodsType: 2, virtualGoodsList: [{ prizeName: '头衔', prizeType: 2 }] }
  const discountEndTime = String(serverClock.time + 60_000)
  const reduced = { limitedTimeDiscount: 1, limitedTimeStatus: 1, limitedTimePoints: 30 }
  await open(pointsGoods({ ...prize, ...reduced, discountEndTime }))
  await tap('立即兑换')
  await settle(100)

  // The page still shows 30 points while the server now asks 80, so the tap has to stop and show
  // the new price.
  answer('/points_goods/detail', pointsGoods({ ...prize, points: 80 }))
  await tap('立即兑换')
  await settle(500)
  expect(toast()).toBe('兑换价格有变化，请确认后再兑换')
  expect([sentData('/points_goods/exchange'), text()]).toEqual([
    [],
    expect.stringContaining('80积分'),
  ])
})

test('at the end of a limited price, the page shows the regular one', async () => {
  const discountEndTime = String(serverClock.time + 60_000)
  const reduced = { limitedTimeDiscount: 1, limitedTimeStatus: 1, limitedTimePoints: 30 }
  await open(pointsGoods({ ...reduced, discountEndTime }))
  answer('/points_goods/detail', pointsGoods({ points: 80 }))
  // One second past the end of the price, which was set 60 seconds ahead.
  await settle(61_000)
  expect(text()).toContain('80积分')
  expect(text()).not.toContain('限时兑换')
})

test('goods that are gone lead home after a second', async () => {
  await open(null)
  expect(toast()).toBe('该商品已下架')
  await settle(1000)
  expect(addresses()).not.toContain(route)
})
