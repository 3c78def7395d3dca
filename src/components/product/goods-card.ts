import type { SeckillGoods } from '@/service/product'

/** The badge only looks like a button. */
type CardButton = 'cart' | 'icon' | 'twoLineAddText' | 'addIcon' | 'badge'

interface CardSettings {
  product: SeckillGoods
  size: number | string
  lines?: number | string
  buyBtn: string
  isShowBtn: boolean
}

const screen = 750

/** In how many columns each button belongs. */
const buttonColumns: Record<string, number> = { cart: 1, icon: 1, twoLineAddText: 2, addIcon: 3 }

/** What a card makes of its product, all at once: there may be a thousand cards. */
export function describeCard(settings: CardSettings) {
  const { product, size, lines, buyBtn } = settings
  const { price, maxPrice, marketPrice, maxMarketPrice, sales = 0, stock } = product
  const columns = columnsOf(Number(lines) || Math.floor(screen / Number(size)))
  const isOffShelf = product.status === 10
  const isSoldOut = (stock ?? 1) <= 0
  const priceLength = price ? String(price).length : Infinity
  /** Room for a text button, which a neighbour may have. */
  const isTall = columns === 2 && buyBtn === 'twoLineAddText'
  return {
    columns,
    isOffShelf,
    isTall,
    button: isOffShelf ? undefined : buttonOf(settings, columns),
    state: isOffShelf ? '已下架' : isSoldOut ? '已抢光' : '',
    soldPercent: sales && (100 * sales) / (sales + Math.max(0, stock ?? 0)),
    priceSize: columns === 3 || (isTall && priceLength > 4) ? 32 : 40,
    isFromPrice: !!maxPrice && maxPrice !== price,
    isFromMarketPrice: !!maxMarketPrice && maxMarketPrice !== marketPrice && priceLength < 4,
  }
}

/** A card alone in its row has its picture on the left. */
const columnsOf = (fitting: number) => (fitting > 3 ? 1 : fitting)

function buttonOf({ buyBtn, isShowBtn }: CardSettings, columns: number): CardButton | undefined {
  if (buttonColumns[buyBtn] === columns) return buyBtn as CardButton
  return columns === 1 && isShowBtn ? 'badge' : undefined
}
