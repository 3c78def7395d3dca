import type { ConfirmGoods, PointsDeduction } from '@/service/cart'
import { readAmount, toCents, toYuan } from '@/utils/amount'
import { MIN_PAYABLE, premiumOf } from './goods-amounts'

type Goods = Partial<ConfirmGoods>

/** The values of `checkValue` and `pointValue`. */
export const POINTS_CHOICE = { USED: 1, NOT_USED: 2, NOT_ENOUGH: 3 } as const

/** What the points sheet reports. */
export interface PointChoice {
  goodsId: number
  /** A `POINTS_CHOICE`. */
  checkValue: number
  /** The yuan that points pay for. */
  disCount: number
  /** The points spent. */
  usershopPoints: number
  /** The points that one yuan costs. */
  discountAmt: number
  /** An estimate of the points left. */
  lastIntegral: string | 0
}

/** Cuts to four decimals. It rounds first, so that 0.1 + 0.7 doesn't become 0.7999. */
export const floorPoints = (points: number) =>
  Math.floor(Number((points * 10_000).toFixed(2))) / 10_000 || 0

/** The cents of a product that points may pay a share of; negative when coupons cover it all. */
export function deductibleAmount(goods: Goods): number {
  const discounts =
    toCents(goods.coupon?.discountPrice) +
    toCents(goods.shopkeeperCoupon?.couponsAmount) +
    toCents(goods.reducePriceAmt)
  const base = Math.max(toCents(goods.actualTotalPrice) - discounts, MIN_PAYABLE)
  return base - toCents(goods.freightPrice) - premiumOf(goods)
}

export function estimatePointsLeft({ pointsVO, ...goods }: Goods): string | 0 {
  if (!pointsVO) return 0
  const { bonusPoints, deductOneAmtPoints, maxDeductionAmt, maxProportionAmt } = pointsVO
  const reduced = toCents(goods.actualTotalPrice) - toCents(goods.coupon?.discountPrice)
  const price = Math.max(reduced, MIN_PAYABLE)
  const cap = maxDeductionAmt
    ? Math.min(toCents(maxDeductionAmt), Math.floor((100 * bonusPoints) / deductOneAmtPoints))
    : Math.floor((price * maxProportionAmt) / 100)
  const deduction = toYuan(Math.min(cap, price - toCents(goods.premiumAmount) - MIN_PAYABLE))
  const left = bonusPoints - deduction * (deductOneAmtPoints || 100 / maxDeductionAmt)
  return Number.isFinite(left) ? left.toFixed(2) : 0
}

export const withPoints = (goods: ConfirmGoods, deduction: PointsDeduction): PointChoice => ({
  goodsId: goods.goodsId,
  checkValue: POINTS_CHOICE.USED,
  disCount: readAmount(deduction.deductionAmt) ?? 0,
  usershopPoints: readAmount(deduction.usePoints) ?? 0,
  discountAmt: goods.pointsVO?.deductOneAmtPoints ?? 0,
  lastIntegral: estimatePointsLeft(goods),
})

export const withoutPoints = ({ goodsId }: ConfirmGoods, checkValue: number): PointChoice => ({
  goodsId,
  checkValue,
  disCount: 0,
  usershopPoints: 0,
  discountAmt: 0,
  lastIntegral: 0,
})

/** The text of the points row while nothing is deducted. */
export function pointsLabel({ pointValue }: Goods): string {
  if (pointValue === POINTS_CHOICE.USED) return '使用'
  return pointValue === POINTS_CHOICE.NOT_ENOUGH ? '积分不足' : '不使用'
}
