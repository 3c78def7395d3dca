/*
 * Draws the receipt of a single order line on a frame of fixed size. The picture, frame and price
 * banner are layered first, then the texts are written over them. Only the variant's text can push
 * the rows below it down; the subtotal and the order's total have fixed places. Long texts are
 * measured and shortened to stay within their column.
 */
import { drawPicture, loadPicture } from '@/kit/canvas'
import type { OrderDetail, OrderLine } from '@/service/order'
import { formatAmount, toCents, toYuan } from '@/utils/amount'
import { breakText, ellipsisText } from '@/utils/canvas'
import { formatOrderTime } from '../components/order-time'
import { pictureTotal } from './costs'
import { BRAND, INK, SOFT, loadProductPicture, setFont, write, writeBefore } from './drawing'
import type { Context, Font } from './drawing'
import frameUrl from './frame.svg'
import { maskAddress, maskMobile, maskName } from './masks'
import bannerUrl from './price-banner.svg'
import { drawPrice } from './product-price'

const labelFont = { size: 26, color: '#909090' }
const valueFont = { size: 26, color: SOFT }
const SKU_WIDTH = 394

/** The largest centred part of a picture with the ratio 3:2. */
export function cropOf(width: number, height: number): [number, number, number, number] {
  // A picture of 900 × 400 is limited by its height: 600 × 400 is kept, starting at x 150. One of
  // 800 × 800 keeps its full width and loses height above and below.
  const cropWidth = Math.min(width, (height * 3) / 2)
  const cropHeight = (cropWidth * 2) / 3
  return [(width - cropWidth) / 2, (height - cropHeight) / 2, cropWidth, cropHeight]
}

function shorten(context: Context, text: string | undefined, width: number, font: Font) {
  // Measuring uses the context's current font, so it must be set before the text is shortened.
  setFont(context, font)
  return ellipsisText(text || '--', context, width)
}

/** Returns the y of the next row. */
function drawSku(context: Context, { skuName, qty }: OrderLine, y: number) {
  write(context, '规   格', 82, y, labelFont)
  // The label just written has the same size as the value, so the text is measured at the right
  // width although the value's font isn't set yet.
  const [first, rest] = breakText(skuName?.replace(/\s/g, '') || '--', context, SKU_WIDTH)
  write(context, first, 212, y, valueFont)
  // Whatever doesn't fit the first line goes on a second, which is shortened if it is still too
  // long.
  if (rest) write(context, shorten(context, rest, SKU_WIDTH, valueFont), 212, y + 40, valueFont)
  writeBefore(context, `x${qty ?? 0}`, 668, rest ? y + 10 : y, { size: 26, color: INK })
  // Facts are 46 apart, so a variant on two lines takes the room of two rows.
  return y + (rest ? 92 : 46)
}

function drawFacts(context: Context, order: OrderDetail, top: number) {
  const facts = [
    ['收件人', `${maskName(order.receiver)} ${maskMobile(order.receiverMobile)}`],
    ['地   址', maskAddress(order.addressDetail)],
    ['订单号', order.orderNo],
    ['下单时间', formatOrderTime(order.createTime)],
  ] as const
  facts.forEach(([label, value], index) => {
    write(context, label, 82, top + 46 * index, labelFont)
    write(context, shorten(context, value, 478, valueFont), 212, top + 46 * index, valueFont)
  })
}

function drawSubtotal(context: Context, { productOrgAmt, productSubsidyAmt }: OrderLine) {
  write(context, '平台补贴', 82, 898, { size: 28, color: SOFT })
  writeBefore(context, `-¥${productSubsidyAmt ?? 0}`, 666, 898, { size: 28, color: INK })
  write(context, '小计', 82, 952, { size: 28, bold: true, color: INK })
  // Subtracts in cents, since yuan as decimals could leave a rounding error.
  const amount = formatAmount(toYuan(toCents(productOrgAmt) - toCents(productSubsidyAmt)))
  const font = { bold: true, color: BRAND }
  // Written from right to left: of "12.50", the "50" comes first in the smaller size, then "¥12."
  // ends where it begins. This relies on the amount having two decimals.
  const left = writeBefore(context, amount.slice(-2), 668, 956, { ...font, size: 30 })
  writeBefore(context, `¥${amount.slice(0, -2)}`, left, 956, { ...font, size: 34 })
}

function drawOrderTotal(context: Context, { productQty, freightAmt, costs }: OrderDetail) {
  const font = { size: 24, color: SOFT }
  // The freight's width varies, so it goes first and the item count ends 12 to the left of it.
  const freightLeft = writeBefore(context, `运费 ¥${formatAmount(freightAmt)}`, 666, 1038, font)
  writeBefore(context, `订单共计 ${productQty ?? 0} 件商品`, freightLeft - 12, 1038, font)
  const total = `¥${formatAmount(pictureTotal(costs ?? []))}`
  const totalLeft = writeBefore(context, total, 666, 1086, { size: 24, color: BRAND })
  writeBefore(context, '订单合计：', totalLeft, 1086, { size: 24, color: INK })
}

/** Resolves with the blob address of one line's receipt. */
export async function drawProductReceipt(
  order: OrderDetail,
  line: OrderLine,
  marketPrice?: number,
) {
  // Only the product picture has a fallback; if the frame or the banner fails to load, the whole
  // receipt fails.
  const [picture, frame, banner] = await Promise.all([
    loadProductPicture(line.productImg),
    loadPicture(frameUrl),
    loadPicture(bannerUrl),
  ])
  // The order has a single title, which would misname all but one of several lines.
  const title = (order.products.length === 1 && order.productTitle) || line.productName
  const titleFont = { size: 30, bold: true, color: INK }

  return drawPicture({ width: 750, height: 1272 }, (context) => {
    // The crop is taken in the picture's own pixels, whatever size it would be displayed at.
    const crop = cropOf(picture.naturalWidth, picture.naturalHeight)
    context.drawImage(picture, ...crop, 82, 78, 586, 400)
    // The order of these layers matters: the frame goes over the picture, and the banner then
    // covers the picture's lowest 80, from 398 to 478.
    context.drawImage(frame, 0, 0, 750, 1272)
    context.drawImage(banner, 80, 398, 588, 80)
    drawPrice(context, order, line, marketPrice)
    write(context, shorten(context, title, 586, titleFont), 82, 530, titleFont)
    // The inner call runs first and draws the variant from 586. The facts then begin at 632, or at
    // 678 after a variant on two lines.
    drawFacts(context, order, drawSku(context, line, 586))
    drawSubtotal(context, line)
    drawOrderTotal(context, order)
  })
}
