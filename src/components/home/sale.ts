import type { PropType } from 'vue'
import type { PriceRange, SeckillGoods } from '@/service/product'
import type { HomeStyle } from './home-style'

/** What goods of a flash sale are shown by, whatever their shape. */
export const saleProps = {
  product: { type: Object as PropType<SeckillGoods>, required: true as const },
  homeStyle: { type: Object as PropType<HomeStyle>, required: true as const },
  /** What the buyer saves, and how long the sale lasts or is still to come. */
  showTime: Boolean,
  from: { type: String, default: '' },
}

export function splitPrice(price?: number) {
  const [num, digit] = String(price ?? '').split('.')
  return { num, digit }
}

/** Nothing where there is nothing to save. */
export function savedAmount({ marketPrice = 0, price = 0 }: PriceRange): string {
  const saved = marketPrice - price
  return saved > 0 ? saved.toFixed(2).replace('.00', '') : ''
}

const leastShown = 5

/** In percent. Whatever is sold can be seen. */
export function soldShare({ sales = 0, stock = 0 }: SeckillGoods): number {
  if (sales <= 0) return 0
  return Math.max(leastShown, (100 * sales) / (sales + Math.max(0, stock)))
}

export const isSoldOut = ({ stock = 0 }: SeckillGoods) => stock <= 0
