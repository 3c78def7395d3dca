/*
 * Adds up what an order costs, in whole cents, from the confirmations of one or two consignees.
 * For each consignee the discounts come off the total price, the result is raised to the minimum,
 * and the premiums go on top. The two shares are then added, so the minimum holds for each share
 * and not just for the sum. Counts of pieces and points are kept here too.
 */
import { INSURANCE_TYPE } from '@/service/cart'
import type { ConfirmGoods, ConfirmInfo } from '@/service/cart'
import { toCents, toYuan } from '@/utils/amount'
import { MIN_PAYABLE } from './goods-amounts'
import { floorPoints } from './point-choice'

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)

export const exchangeGoodsOf = (info: ConfirmInfo, goods: ConfirmGoods) =>
  info.promotionVoMap[goods.goodsId] ?? []

/**
 * Each amount becomes cents before adding, so '0.10' and 0.2 give 10 + 20 = 30. Transfer, shipping
 * and price reductions count only while their choice or activity id is set.
 */
function reductionCents(goods: ConfirmGoods, takesGiftedCoupon: boolean) {
  const reductions = [
    goods.coupon?.discountPrice,
    takesGiftedCoupon ? goods.shopkeeperCoupon?.couponsAmount : 0,
    goods.disCount,
    goods.buyTransfer ? goods.freightTransferDifferPrice : 0,
    goods.freeShippingId ? goods.freeShippingAmt : 0,
    goods.reducePriceId ? goods.reducePriceAmt : 0,
  ]
  return sum(reductions.map(toCents))
}

/**
 * The goods' own premium counts only if the insurance is optional. Exchange goods need just
 * `buyInsurance`, whatever their type.
 */
function premiumCents(info: ConfirmInfo, goods: ConfirmGoods) {
  const own = goods.insuranceType === INSURANCE_TYPE.OPTIONAL ? [goods] : []
  const insured = [...own, ...exchangeGoodsOf(info, goods)].filter((one) => one.buyInsurance)
  return sum(insured.map(({ premiumAmount }) => toCents(premiumAmount)))
}

/** Premiums are added after the minimum, so that no discount pays for them. */
function consigneeCents(info: ConfirmInfo, takesGiftedCoupon: boolean) {
  const reductions = sum(info.goodsList.map((goods) => reductionCents(goods, takesGiftedCoupon)))
  const premiums = sum(info.goodsList.map((goods) => premiumCents(info, goods)))
  return Math.max(toCents(info.actualTotalPrice) - reductions, MIN_PAYABLE) + premiums
}

/** The order's total. A full-amount discount rules out only the first consignee's gifted coupons. */
export function payableCents(first?: ConfirmInfo, second?: ConfirmInfo) {
  // Without goods for the first consignee the total is 0, even if a second is given.
  if (!first?.goodsList.length) return 0
  const firstCents = consigneeCents(first, !first.activityVo?.fullAmountDiscount)
  return firstCents + (second ? consigneeCents(second, true) : 0)
}

export const formatCents = (cents: number) => toYuan(cents).toFixed(2)

/** The pieces of one consignee, exchange goods included. */
export function countPieces(info?: ConfirmInfo) {
  // A missing or zero count on the order gives 0 without looking at exchange goods.
  if (!info?.nums) return 0
  const exchangeGoods = Object.values(info.promotionVoMap).flat()
  return sum([info, ...exchangeGoods].map(({ nums }) => Number(nums ?? 0)))
}

/** The points that these goods spend, cut to four decimals. */
export function pointsInUse(goodsList: ConfirmGoods[]) {
  const points = sum(goodsList.map((goods) => (goods.pointValue && goods.usershopPoints) || 0))
  return floorPoints(points)
}
