/*
 * Draws the price line of the poster, as points for a points product and as money for all others.
 * Missing points data becomes an empty object, so drawPoints can read its fields freely.
 */
import { SHOP_TYPE } from '@/service/product'
import type { PointsGoods, PriceRange } from '@/service/product'
import { drawMoney } from './price-line/money'
import { drawPoints } from './price-line/points'

export interface Priced extends PriceRange {
  shopType?: number
  pointsGoods?: PointsGoods
}

/** Draws the price and, struck through, the old price. */
export function drawPriceLine(context: CanvasRenderingContext2D, product: Priced) {
  if (product.shopType === SHOP_TYPE.POINTS) drawPoints(context, product.pointsGoods ?? {})
  else drawMoney(context, product)
}
