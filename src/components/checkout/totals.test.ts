/*
 * Checks the payable total in cents for single discounts, premiums and transfers, then for two
 * consignees, and the cutting of points to four decimals. The goods cost 10.00 unless a case
 * changes that.
 */
import { confirmGoods, confirmInfo } from '@tests/support/fixtures/confirmation'
import { expect, it } from 'vitest'
import type { ConfirmGoods } from '@/service/cart'
import { payableCents, pointsInUse } from './totals'

const insured = { insuranceType: 2, buyInsurance: true, premiumAmount: 1.5 }

// The first row is 1000 - 10 - 20 = 970. In the second, 1000 - 1200 is raised to 1 cent, and the
// premium of 150 on top gives 151. Reductions and free shipping count only with their activity's
// id.
it.each<[string, Partial<ConfirmGoods>, number]>([
  ['a coupon given as a text', { coupon: { discountPrice: '0.10' }, disCount: 0.2 }, 970],
  [
    'a coupon above the price, then the premium',
    { coupon: { discountPrice: 12 }, ...insured },
    151,
  ],
  ['points for the whole price', { disCount: 10 }, 1],
  ["the merchant's insurance", { ...insured, insuranceType: 1 }, 1000],
  ['a transfer that is not chosen', { freightTransferDifferPrice: 3 }, 1000],
  ['a chosen transfer', { freightTransferDifferPrice: 3, buyTransfer: true }, 700],
  ['a reduction without its activity', { reducePriceAmt: 2, freeShippingAmt: 1 }, 1000],
  ['a reduction', { reducePriceId: 1, reducePriceAmt: 2, freeShippingId: 1 }, 800],
])('prices goods of 10.00 with %s', (_name, fields, cents) => {
  expect(payableCents(confirmInfo([confirmGoods(fields)]))).toBe(cents)
})

it('charges each consignee at least one cent', () => {
  const free = () => confirmInfo([confirmGoods({ coupon: { discountPrice: 12 } })])
  expect(payableCents(free(), free())).toBe(2)
})

// The first consignee pays the full 1000 and the second 1000 - 400 = 600, which makes 1600.
it("drops only the first consignee's gifted coupon under a full-amount discount", () => {
  const info = () =>
    confirmInfo([confirmGoods({ shopkeeperCoupon: { couponsAmount: 4 } })], {
      activityVo: { fullAmountDiscount: 1 },
    })
  expect(payableCents(info(), info())).toBe(1600)
})

// The second row guards against binary fractions, as 0.1 + 0.2 is slightly above 0.3.
it.each([
  [[12.34567], 12.3456],
  [[0.1, 0.2], 0.3],
])('cuts the points %j to %d', (points, used) => {
  const goods = points.map((usershopPoints) => confirmGoods({ pointValue: 1, usershopPoints }))
  expect(pointsInUse(goods)).toBe(used)
})
