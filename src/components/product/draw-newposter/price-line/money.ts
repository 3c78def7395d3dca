/*
 * Draws a money price from the left margin and the struck-through market price beside it. The font
 * size is settled first, because the position of the old price depends on the final width of the
 * price.
 */
import { measureText, writeText } from '@/kit/canvas'
import type { PriceRange } from '@/service/product'
import { readAmount } from '@/utils/amount'
import { baseline, crossOut, figure, left, old, sign, unit } from './styles'

type Context = CanvasRenderingContext2D

const maxWidth = 513

export function drawMoney(context: Context, product: PriceRange) {
  const marketPrice = readAmount(product.marketPrice) ?? 0
  const maxMarketPrice = readAmount(product.maxMarketPrice)
  const price = rangeText(readAmount(product.price), readAmount(product.maxPrice))
  const market = sign + rangeText(marketPrice, maxMarketPrice)
  const size = fitPrice(context, price, market)
  const start = left + measureText(context, sign, unit)
  writeText(context, sign, left, baseline, unit)
  writeText(context, price, start, baseline, figure(size))
  // A missing or zero market price leaves the price standing alone.
  if (!marketPrice) return

  const width = measureText(context, price, figure(size))
  const marketWidth = measureText(context, market, old)
  const isLong = marketPrice > 10_000 && marketPrice !== maxMarketPrice
  // All offsets are added to the price's width. A price 72 wide is below 80, so the old price
  // starts at 54 + 72 = 126 and its bar at 56 + 72 = 128.
  const [x, barX, barWidth] =
    width < 80
      ? [54, start, marketWidth + 9]
      : isLong
        ? [52, 50, marketWidth + 5]
        : [start + 10, 69, marketWidth + 9]
  crossOut(context, { text: market, x: x + width, barX: barX + width, barWidth })
}

/**
 * Equal or missing limits give a single number, 99 and 199 give "99-199", and no number at all
 * gives "-".
 */
const rangeText = (from?: number, to = from) =>
  from === undefined || from === to ? `${to ?? '-'}` : `${from}-${to}`

/** Shrinks the font of a long price range until the old price fits beside it. */
function fitPrice(context: Context, price: string, market: string): number {
  const rest = left + measureText(context, sign, unit) + 10 + measureText(context, market, old)
  let size = 48
  // The lower limit of 12 ends the loop even when the two prices still do not fit.
  while (size > 12 && rest + measureText(context, price, figure(size)) >= maxWidth) size -= 2
  return size
}
