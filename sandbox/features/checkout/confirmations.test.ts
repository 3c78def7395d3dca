/*
 * Pins down what the confirmation requests answer: prices, reasons for unavailable goods, the
 * split of a shared reduction, and the points deduction. Each case starts its own shop, so no case
 * sees stock or points used by another. The expected numbers rest on the shop's sample goods and
 * on the shopper's 5200 points.
 */
import { expect, it } from 'vitest'
import type { ConfirmAnswer } from '@/service/cart'
import {
  chengdu,
  home,
  marketing,
  startShopping,
  tibet,
  xinjiang,
} from '../../gateway/test-shopper.ts'

it.each([
  [102401, { addressId: '' }, { freightType: 3, actualTotalPrice: 239 }],
  [102401, { addressId: tibet }, { freightType: 1 }],
  [141701, {}, { freightType: 2, freightPrice: 8, actualTotalPrice: 206 }],
  [141701, { addressId: xinjiang }, { freightPrice: 18, freightTransferDifferPrice: 8 }],
  [130501, { addressId: xinjiang }, { freightType: 1, freightTransferDifferPrice: -10 }],
  [141801, {}, { freightPrice: 8, freeShippingAmt: 8 }],
  [140401, { groupBuyActId: 1, addressId: chengdu }, { freightType: 1 }],
  [110701, { nums: 2 }, { platformPrice: 60, economizePrice: 40, actualTotalPrice: 818 }],
  [132001, {}, { reducePriceId: 1, reducePriceAmt: 0 }],
  [131601, { nums: 3 }, { reducePriceId: 3, reducePriceAmt: 64.5 }],
  [132401, { promotionId: 1 }, { actualTotalPrice: 45, pointsAvailable: false }],
  [150401, {}, { totalPoints: 357, actualTotalPrice: 60 }],
])('prices %i with %j', (skuId, fields, goods) => {
  // `toMatchObject` compares just the named fields, so a row lists what its case is about, but the
  // array must hold exactly one product.
  expect(startShopping().price(skuId, fields).goodsList).toMatchObject([goods])
})

it.each([
  [111201, {}, '商品已下架'],
  [100701, {}, '商品还未开售'],
  [133601, {}, '商品已售罄'],
  [113301, {}, '仅限门店购买'],
  [100101, { nums: 6 }, '单次限购5件'],
  [112601, { nums: 3 }, '2倍起卖'],
  [132301, { nums: 6 }, '该商品每人限购5件'],
  [130701, { addressId: 901 }, '跨境商品不支持海外集运'],
])('lists %i with %j as unavailable', (skuId, fields, disabledResaon) => {
  const answer = startShopping().price(skuId, fields)
  // The key is spelled as in the answer; correcting it here would break the match.
  expect(answer).toMatchObject({ goodsList: [], goodsDisabledList: [{ disabledResaon }] })
})

it('shares a discount among the goods that reach it together', () => {
  const { send } = startShopping()
  const shoppingCars = [132001, 130801].map((skuId) => ({ skuId, nums: 1 }))
  const shoppingCartIds = send(`${marketing}/shopping_cart/batch/add`, { shoppingCars }).data
  const { data } = send(`${marketing}/shopping_cart_confirm_order`, {
    shoppingCartIds,
    addressId: home,
  })
  const shares = (data as ConfirmAnswer).goodsList!.map((one) => [one.goodsId, one.reducePriceAmt])
  // The shares are rounded to cents and still add up to the whole reduction: 16.83 + 23.17 = 40.
  expect(Object.fromEntries(shares)).toEqual({ 1308: 16.83, 1320: 23.17 })
})

it.each([
  [0, 259, { deductionAmt: 25.9, usePoints: 259, lastPoints: 4941 }],
  [0, 900, { deductionAmt: 50, usePoints: 500, lastPoints: 4700 }],
  [5187.6543, 900, { deductionAmt: 1.23, usePoints: 12.3, lastPoints: 0.0457 }],
  [5200, 900, {}],
  [0, -7.99, {}],
])(
  'with %d points taken, points pay for a part of %d yuan',
  (userPoints, placeOrderAmount, data) => {
    // The request claims far more points than the shopper has, yet the expected results count from
    // 5200.
    const fields = { bonusPoints: 99_999, userPoints, placeOrderAmount }
    expect(startShopping().send(`${marketing}/confirm_order/points/deduct`, fields).data).toEqual(
      data,
    )
  },
)
