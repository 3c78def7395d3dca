import type { PointsGoods } from '@/service/product'

const pointsPerYuan = 10
const halfPrice = 0.5
const reduced = 0.6

/** What a SKU of points goods costs; nothing for those that are sold for money alone. */
export function pointsPrice(terms: string[], price: number, marketPrice: number) {
  const withMoney = terms.includes('pointsAndMoney')
  if (!withMoney && !terms.includes('points')) return
  const points = Math.round(price * pointsPerYuan * (withMoney ? halfPrice : 1))
  const isReduced = terms.includes('pointsSale')
  return {
    pointsDeductionType: withMoney ? 2 : 1,
    points,
    discountPoints: isReduced ? Math.round(points * reduced) : points,
    limitedTimeStatus: Number(isReduced),
    price: withMoney ? Math.round(price * halfPrice) : price,
    marketPrice,
  } satisfies PointsGoods
}
