import { expect, test } from 'vitest'
import { pointsGoods } from '@tests/support/fixtures/points'
import { exchangeObstacle, referencePrice } from './goods'
import { shortPoints } from './short-points'

const reduced = { limitedTimeDiscount: 1, limitedTimeStatus: 1, limitedTimePoints: 60 }

test.each([
  [{}, 100, ''],
  [{}, '99.5', '积分不足'],
  [{ stock: 0 }, 100, '库存不足'],
  [{ stock: -1 }, 100, '库存不足'],
  [{ stock: 0 }, 99, '积分不足'],
  [reduced, 60, ''],
  [{ ...reduced, limitedTimeStatus: 0 }, 60, '积分不足'],
])('goods of 100 points with %j and a balance of %j: "%s"', (fields, balance, obstacle) => {
  expect(exchangeObstacle(pointsGoods(fields), balance)).toBe(obstacle)
})

test.each([
  [{ goodsType: 1, ...reduced, deductionType: 2, exchangePrice: 9 }, '100积分+9元'],
  [{ goodsType: 1, limitedTimeStatus: 1 }, '￥20'],
  [{ goodsType: 1 }, '￥30'],
  [{ ...reduced, deductionType: 2, exchangePrice: 9 }, '100积分'],
  [{ marketPrice: undefined }, '￥20'],
  [{ marketPrice: '0.00' as never }, '￥20'],
  [{ marketPrice: undefined, price: undefined }, ''],
])('the struck price of %j is "%s"', (fields, text) => {
  expect(referencePrice(pointsGoods({ price: 20, marketPrice: 30, ...fields }))).toBe(text)
})

test.each([
  [null, '0'],
  [9999, '9999'],
  [10_000, '1.00w'],
  [123_456, '12.35w'],
])('%j points read %s', (points, text) => {
  expect(shortPoints(points)).toBe(text)
})
