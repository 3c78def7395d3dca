import type { PointsGoods, PriceRange } from '@/service/product'
import { drawMoney } from './price-line/money'
import { drawPoints } from './price-line/points'

export interface Priced extends PriceRange {
  /** 4 points goods. */
  shopType?: number
  pointsGoods?: PointsGoods
}

/** What the product costs and, crossed out, what it has cost before. */
export function drawPriceLine(context: CanvasRenderingContext2D, product: Priced) {
  if (product.shopType === 4) drawPoints(context, product.pointsGoods ?? {})
  else drawMoney(context, product)
}
