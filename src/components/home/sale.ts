import type { PropType } from 'vue'
import type { PriceRange, SeckillGoods } from '@/service/product'
import { readAmount, toCents, toYuan } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'
import type { HomeStyle } from './home-style'

/** The props shared by the row and the card of a flash-sale product. */
export const saleProps = {
  product: { type: Object as PropType<SeckillGoods>, required: true as const },
  homeStyle: { type: Object as PropType<HomeStyle>, required: true as const },
  /** Shows the saving and the count-down. */
  showTime: Boolean,
  from: { type: String, default: '' },
}

export function splitPrice(price: RawAmount) {
  const [num, digit] = String(readAmount(price) ?? '').split('.')
  return { num, digit }
}

/** Whether the SKUs differ in price, so that the lowest one gets a "起". */
export const isRange = (lowest: RawAmount, highest: RawAmount) =>
  toCents(highest) > 0 && toCents(highest) !== toCents(lowest)

/** Empty when the price is not below the market price. */
export function savedAmount({ marketPrice, price }: PriceRange): string {
  if (readAmount(price) === undefined) return ''
  const saved = toYuan(toCents(marketPrice) - toCents(price))
  return saved > 0 ? saved.toFixed(2).replace('.00', '') : ''
}

const minVisiblePercent = 5

/** The width of the sold bar in percent. */
export function soldShare({ sales, stock }: SeckillGoods): number {
  const sold = Number(sales) || 0
  if (sold <= 0) return 0
  return Math.max(minVisiblePercent, (100 * sold) / (sold + Math.max(0, Number(stock ?? 0))))
}

export const isSoldOut = ({ stock = 0 }: SeckillGoods) => stock <= 0
