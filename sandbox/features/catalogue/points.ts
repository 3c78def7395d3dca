/*
 * Works out what a SKU costs in points, alone or together with money, from its product's traits
 * and its price in yuan.
 */
import type { PointsGoods } from '@/service/product'
import { POINTS_DEDUCTION_TYPE } from '@/service/product/codes'

const pointsPerYuan = 10
const halfPrice = 0.5
const reduced = 0.6

/** The points price of a SKU; undefined for goods sold for money only. */
export function pointsPrice(traits: string[], price: number, marketPrice: number) {
  const withMoney = traits.includes('pointsAndMoney')
  if (!withMoney && !traits.includes('points')) return
  // A price of ￥100 is 1000 points, or 500 points and ￥50 with money; a points sale lowers those
  // 500 to 300.
  const points = Math.round(price * pointsPerYuan * (withMoney ? halfPrice : 1))
  const isReduced = traits.includes('pointsSale')
  return {
    pointsDeductionType: withMoney
      ? POINTS_DEDUCTION_TYPE.POINTS_AND_MONEY
      : POINTS_DEDUCTION_TYPE.POINTS_ONLY,
    points,
    discountPoints: isReduced ? Math.round(points * reduced) : points,
    limitedTimeStatus: Number(isReduced),
    price: withMoney ? Math.round(price * halfPrice) : price,
    marketPrice,
  } satisfies PointsGoods
}
