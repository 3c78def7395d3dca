/*
 * Writes the price row of the banner onto a canvas: the label, then the price in points, in points
 * plus cash or in cash alone, and a struck-through market price after it if one is given. Each of
 * the two price writers returns the place for the market price, because its start depends on how
 * wide the text before it turned out. For that, `write` hands back the x at which its text ends.
 */
import type { OrderDetail, OrderLine } from '@/service/order'
import { ORDER_FROM_TYPE } from '@/service/order/line-types'
import { formatAmount, unitPrice } from '@/utils/amount'
import { WHITE, widthOf, write } from './drawing'
import type { Context } from './drawing'

const POINTS_AND_CASH = 2

const white = (size: number, bold = false) => ({ size, bold, color: WHITE })

/** Where the market price goes, and how far its strike line runs past it. */
interface MarketPlace {
  x: number
  y: number
  strikeY: number
  overhang: number
}

function drawPoints(context: Context, order: OrderDetail, price: string): MarketPlace {
  const place = { y: 454, strikeY: 448 }
  const pointsEnd = write(context, String(order.totatPoints ?? 0), 162, 460, white(56, true))
  const end = write(context, '积分', pointsEnd + 6, 452, white(30)) - 6
  if (order.products[0]?.pointsDeductionType !== POINTS_AND_CASH) {
    return { ...place, x: end + 10, overhang: 0 }
  }
  const plusEnd = write(context, '+', end + 6, 452, white(34)) - 6
  const priceEnd = write(context, `￥${price}`, plusEnd, 454, white(34))
  return { ...place, x: priceEnd + 10, overhang: 10 }
}

function drawCash(context: Context, price: string, labelWidth: number): MarketPlace {
  // The last two characters are set smaller than the rest: "12.50" is cut into "12." and "50".
  const whole = price.slice(0, -2)
  const signWidth = write(context, '￥', 162, 452, white(34)) - 162
  const wholeWidth = widthOf(context, whole, white(48, true)) + 6
  write(context, whole, 162 + signWidth, 460, white(56, true))
  write(context, price.slice(-2), 160 + labelWidth + wholeWidth, 460, white(34, true))
  return { x: signWidth + wholeWidth + 228, y: 460, strikeY: 452, overhang: 10 }
}

/** Writes the selling price on the banner, and the market price when it is known. */
export function drawPrice(
  context: Context,
  order: OrderDetail,
  line: OrderLine,
  marketPrice?: number,
) {
  const price = formatAmount(unitPrice(line.productOrgAmt, line.qty))
  const labelWidth = write(context, '售价', 102, 452, white(24)) - 102
  const { x, y, strikeY, overhang } =
    order.fromType === ORDER_FROM_TYPE.POINTS
      ? drawPoints(context, order, price)
      : drawCash(context, price, labelWidth)
  // Only a missing market price ends here; a market price of 0 would still be drawn.
  if (marketPrice === undefined) return
  const end = write(context, `￥${formatAmount(marketPrice)}`, x, y, { size: 24, color: '#eee' })
  // One pixel high, from the start of the market price to its end plus the overhang.
  context.fillRect(x, strikeY, end - x + overhang, 1)
}
