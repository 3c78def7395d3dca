import { $formatQuery } from '@/framework/utils/common'
import { POINTS_GOODS_TYPE } from '@/service/integral'
import type { PointsGoods } from '@/service/integral'
import { POINTS_DEDUCTION_TYPE } from '@/service/product/codes'

export const storeUrl = '/sp-marketing/integral/integral-store'

export const goodsUrl = ({ goodsType, goodsId, id }: PointsGoods) =>
  goodsType === POINTS_GOODS_TYPE.PRODUCT
    ? `/pages/product/detail${$formatQuery({ productId: goodsId })}`
    : `/sp-marketing/integral/integralgood-detail${$formatQuery({ pointsGoodsId: id })}`

export const picturesOf = ({ images }: PointsGoods) => images?.split(',').filter(Boolean) ?? []

export const isSoldOut = ({ stock }: PointsGoods) => stock <= 0

export const isReduced = ({ limitedTimeDiscount, limitedTimeStatus }: PointsGoods) =>
  limitedTimeDiscount === 1 && limitedTimeStatus === 1

export const shownPoints = (goods: PointsGoods) =>
  (isReduced(goods) ? goods.limitedTimePoints : goods.points) ?? 0

/** The yuan to pay besides the points; undefined for goods that cost points alone. */
export const cashPart = ({ deductionType, exchangePrice }: PointsGoods) =>
  deductionType === POINTS_DEDUCTION_TYPE.POINTS_AND_MONEY ? (exchangePrice ?? 0) : undefined

/** "800积分+39元". */
export function regularPrice(goods: PointsGoods) {
  const cash = cashPart(goods)
  return `${goods.points ?? 0}积分${cash === undefined ? '' : `+${cash}元`}`
}

/** What a card shows struck through. */
export function referencePrice(goods: PointsGoods) {
  const { goodsType, limitedTimeStatus, points, price, marketPrice } = goods
  const inYuan = (amount?: number) => (Number(amount) ? `￥${amount}` : '')
  if (goodsType !== POINTS_GOODS_TYPE.PRODUCT) {
    return limitedTimeStatus === 1 ? `${points ?? 0}积分` : inYuan(marketPrice) || inYuan(price)
  }
  if (isReduced(goods)) return regularPrice(goods)
  return inYuan(limitedTimeStatus === 1 ? price : marketPrice)
}

/** Why goods on sale can't be exchanged with this balance; empty when they can. */
export function exchangeObstacle(goods: PointsGoods, balance: number | string) {
  const needed = goods.limitedTimeStatus === 1 ? goods.limitedTimePoints : goods.points
  if (Number(balance) < (needed ?? 0)) return '积分不足'
  return isSoldOut(goods) ? '库存不足' : ''
}
