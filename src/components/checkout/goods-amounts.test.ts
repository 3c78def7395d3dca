/*
 * Table-driven checks of the sums, point limits and labels in a confirmation. Prices go in as
 * yuan, in numbers or strings, and sums come out in whole cents.
 */
import { expect, test } from 'vitest'
import type { ConfirmGoods } from '@/service/cart'
import { payableAmount, totalFreightPrice, totalGoodsPrice } from './goods-amounts'
import { deductibleAmount, estimatePointsLeft, floorPoints, pointsLabel } from './point-choice'

type Case<Result> = [Partial<ConfirmGoods>, Result]

const insured = { insuranceType: 2, buyInsurance: true, premiumAmount: 1.5 }
const gifted = { shopkeeperCoupon: { couponsAmount: 5 } }

// The one-cent minimum applies before premium and points: 10 − 12 gives 1, a premium of 1.50 makes
// it 151, while 10 yuan in points reach 0. Amounts without their id or flag don't count.
test.each<Case<number>>([
  [{ coupon: { discountPrice: 12 } }, 1],
  [{ coupon: { discountPrice: '12.00' }, ...insured }, 151],
  [{ disCount: 10 }, 0],
  [{ ...insured, insuranceType: 1 }, 1000],
  [{ ...gifted, coupon: { discountPrice: 0.1 }, disCount: 0.2 }, 470],
  [{ freeShippingAmt: 2, reducePriceAmt: 3, freightTransferDifferPrice: 4 }, 1000],
  [{ freeShippingId: 1, freeShippingAmt: 2, reducePriceId: 1, reducePriceAmt: 3 }, 500],
  [{ buyTransfer: true, freightTransferDifferPrice: 4, reducePriceId: 1 }, 600],
])('goods of 10 yuan with %o cost %i cents', (choices, cents) => {
  expect(payableAmount({ actualTotalPrice: 10, ...choices })).toBe(cents)
})

test('an order discount turns the coupon from a user off', () => {
  expect(payableAmount({ actualTotalPrice: 10, ...gifted }, [], { fullAmountDiscount: 3 })).toBe(
    1000,
  )
})

test('exchange goods count in all three sums, and no coupon reaches them', () => {
  const freight = { freightPrice: 20, freightTransferPrice: 8, buyTransfer: true }
  const goods = { totalPrice: 10, actualTotalPrice: 30, coupon: { discountPrice: 99 }, ...freight }
  const exchanges = [
    { totalPromotionActivityPrice: 9.9, freightPrice: 6, actualTotalPrice: 15.9, ...insured },
    {},
  ]
  expect(totalGoodsPrice(goods, exchanges)).toBe(1990)
  expect(totalFreightPrice(goods, exchanges)).toBe(1400)
  // The coupon of 99 pushes the main goods down to 1 cent; the exchange goods add 1590 + 150.
  expect(payableAmount(goods, exchanges)).toBe(1741)
})

// Freight and premium are taken off after the minimum: 8500 − 800 − 150 = 7550, and 1 − 800 =
// −799.
test.each<Case<number>>([
  [{ ...gifted, ...insured, coupon: { discountPrice: 10 } }, 7550],
  [{ coupon: { discountPrice: 120 } }, -799],
])('points may pay a share of %o: %i cents', (choices, cents) => {
  expect(deductibleAmount({ actualTotalPrice: 100, freightPrice: 8, ...choices })).toBe(cents)
})

// 0.1 + 0.7 is slightly below 0.8 in floating point, so plain truncation would give 0.7999.
test.each([
  [12.34567, 12.3456],
  [0.1 + 0.2, 0.3],
  [0.1 + 0.7, 0.8],
  [NaN, 0],
])('%d points are sent as %d', (points, sent) => expect(floorPoints(points)).toBe(sent))

// The cap of 50 yuan costs 500 points. A cap of 0 falls back to 10 percent, which costs 100. With
// a cap of 500 one cent stays payable, so 999.9 points are used. 123.45 points pay 12.34 yuan and
// leave 0.05.
test.each([
  [{}, '500.00'],
  [{ bonusPoints: 123.45 }, '0.05'],
  [{ maxDeductionAmt: 0 }, '900.00'],
  [{ maxDeductionAmt: 500 }, '0.10'],
  [{ maxDeductionAmt: 0, deductOneAmtPoints: 0 }, 0],
])('the terms %o leave about %s points', (terms, left) => {
  const usual = {
    bonusPoints: 1000,
    deductOneAmtPoints: 10,
    maxDeductionAmt: 50,
    maxProportionAmt: 10,
  }
  expect(estimatePointsLeft({ actualTotalPrice: 100, pointsVO: { ...usual, ...terms } })).toBe(left)
})

test.each<Case<string>>([
  [{}, '不使用'],
  [{ pointValue: 1 }, '使用'],
  [{ pointValue: 3 }, '积分不足'],
  [{ pointValue: 2 }, '不使用'],
])('the points row of %o reads %s', (goods, label) => expect(pointsLabel(goods)).toBe(label))
