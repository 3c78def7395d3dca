import type { PropType } from 'vue'
import type { PriceRange, SeckillGoods } from '@/service/product'
import type { HomeStyle } from './home-style'

/** The props shared by the row and the card of a flash-sale product. */
export const saleProps = {
  product: { type: Object as PropType<SeckillGoods>, required: true as const },
  homeStyle: { type: Object as PropType<HomeStyle>, required: true as const },
  /** Shows the saving and the count-down. */
  showTime: Boolean,
  from: { type: String, default: '' },
}

export function splitPrice(price?: number) {
  const [num, digit] = String(price ?? '').split('.')
  return { num, digit }
}

/** Empty when the price is not below the market price. */
export function savedAmount({ marketPrice = 0, price = 0 }: PriceRange): string {
  const saved = marketPrice - price
  return saved > 0 ? saved.toFixed(2).replace('.00', '') : ''
}

const minVisiblePercent = 5

/** The width of the sold bar in percent. */
export function soldShare({ sales = 0, stock = 0 }: SeckillGoods): number {
  if (sales <= 0) return 0
  return Math.max(minVisiblePercent, (100 * sales) / (sales + Math.max(0, stock)))
}

export const isSoldOut = ({ stock = 0 }: SeckillGoods) => stock <= 0
