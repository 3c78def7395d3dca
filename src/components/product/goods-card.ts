import { SALE_STATUS, SHOP_TYPE } from '@/service/product'
import type { SeckillGoods } from '@/service/product'
import { readAmount } from '@/utils/amount'
import { isPriceRange } from './price-range'

/** "badge" looks like a button but has no action. */
type CardButton = 'cart' | 'icon' | 'twoLineAddText' | 'addIcon' | 'badge'

interface CardSettings {
  product: SeckillGoods
  size: number | string
  lines?: number | string
  buyBtn: string
  isShowBtn: boolean
}

const screenWidth = 750

/** The column count in which each button is shown. */
const buttonColumns: Record<string, number> = { cart: 1, icon: 1, twoLineAddText: 2, addIcon: 3 }

/** Derives everything a card shows in one pass: a list may have a thousand cards. */
export function describeCard(settings: CardSettings) {
  const { product, size, lines, buyBtn } = settings
  const price = readAmount(product.price)
  const { maxPrice, marketPrice, maxMarketPrice, stock } = product
  const sales = Number(product.sales) || 0
  const columns = columnsOf(Number(lines) || Math.floor(screenWidth / Number(size)))
  const isOffShelf = product.status === SALE_STATUS.OFF_SALE
  const isSoldOut = (stock ?? 1) <= 0
  const priceLength = price ? String(price).length : Infinity
  /** Reserves the height of a text button, which the card beside it may have. */
  const isTall = columns === 2 && buyBtn === 'twoLineAddText'
  return {
    price,
    marketPrice: readAmount(marketPrice),
    columns,
    isOffShelf,
    isTall,
    isHealthGoods: product.shopType === SHOP_TYPE.HEALTH,
    button: isOffShelf ? undefined : buttonOf(settings, columns),
    state: isOffShelf ? '已下架' : isSoldOut ? '已抢光' : '',
    soldPercent: sales && (100 * sales) / (sales + Math.max(0, Number(stock ?? 0))),
    priceSize: columns === 3 || (isTall && priceLength > 4) ? 32 : 40,
    isFromPrice: isPriceRange(price, maxPrice),
    isFromMarketPrice: isPriceRange(marketPrice, maxMarketPrice) && priceLength < 4,
  }
}

/** Pictures small enough for four columns are used by the one-column row layout. */
const columnsOf = (fitting: number) => (fitting > 3 ? 1 : fitting)

function buttonOf({ buyBtn, isShowBtn }: CardSettings, columns: number): CardButton | undefined {
  if (buttonColumns[buyBtn] === columns) return buyBtn as CardButton
  return columns === 1 && isShowBtn ? 'badge' : undefined
}
