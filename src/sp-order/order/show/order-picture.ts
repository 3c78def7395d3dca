/*
 * Draws the receipt of a whole order as one tall picture. All pictures are loaded first, then
 * everything is painted from top to bottom in one synchronous pass. The consignee's address can
 * take one or two lines, so each section gets its start from where the one above ended. Texts are
 * placed by their baseline, and whatever is painted later covers what lies beneath.
 */
import { $getQiniuImgUrl } from '@/framework/utils/common'
import { drawCover, drawPicture } from '@/kit/canvas'
import type { OrderDetail, OrderLine, ReceiptStyleConfig } from '@/service/order'
import { ORDER_FROM_TYPE } from '@/service/order/line-types'
import { formatAmount } from '@/utils/amount'
import { formatOrderTime } from '../components/order-time'
import { drawnCosts, pictureTotal, pictureValue, posterHeight, shortPrice } from './costs'
import { BRAND, INK, SOFT, WHITE, loadPictureOr, loadProductPicture } from './drawing'
import { widthOf, wrapText, write, writeBefore } from './drawing'
import type { Context, Font } from './drawing'
import defaultHead from './head.svg'
import { desensitization, maskAddress, maskName } from './masks'
import defaultStamp from './stamp.svg'

const GREY = '#444'
/**
 * `posterHeight` adds the same 196 for each further product, so the two numbers must change
 * together.
 */
const ROW_HEIGHT = 196

interface Paragraph extends Font {
  left: number
  right: number
  y: number
  maxLines: number
  gap: number
}

/** Returns the y below the text. */
function writeParagraph(context: Context, text: string, paragraph: Paragraph) {
  const { left, right, y, maxLines, size, gap } = paragraph
  const lines = wrapText(text, (line) => widthOf(context, line, paragraph), right - left, maxLines)
  lines.forEach((line, index) => write(context, line, left, y + (size + gap) * index, paragraph))
  // With size 24, gap 8 and a first baseline at 24, two lines give 24 + 64 - 8 = 80, which is one
  // text size below the last baseline at 56.
  return y + (size + gap) * lines.length - gap
}

/** Returns the y below the address. */
function drawConsignee(context: Context, { receiver, receiverMobile, addressDetail }: OrderDetail) {
  const font = { size: 30, color: GREY }
  // Stars out the fourth to seventh digits: "12345678901" becomes "123****8901".
  const mobile = desensitization(receiverMobile, 3, 7)
  write(context, `收件人：${maskName(receiver)}  ${mobile}`, 52, 308, font)
  write(context, '地   址：', 52, 368, font)
  const place = { left: 172, right: 700, y: 368, maxLines: 2, gap: 14 }
  return writeParagraph(context, maskAddress(addressDetail), { ...font, ...place })
}

function drawLineTexts(context: Context, order: OrderDetail, line: OrderLine, y: number) {
  const column = { left: 248, right: 640, size: 24, gap: 8 }
  const name = { ...column, y: y + 24, maxLines: 2, color: line === order.products[0] ? GREY : INK }
  const bottom = writeParagraph(context, line.productName || '--', name)
  // The variant follows the name, so it moves up when the name takes one line. The price and
  // quantity below stay at a fixed height in the row.
  const sku = { ...column, y: bottom + 18, maxLines: 1, color: SOFT }
  writeParagraph(context, line.skuName || '--', sku)

  // Both conditions must hold for a price in points; otherwise the line shows its price in yuan.
  const costsPoints = order.fromType === ORDER_FROM_TYPE.POINTS && line.pointsDeductionType === 1
  const price = costsPoints ? `${line.points ?? 0}积分` : shortPrice(line.price)
  write(context, price, 248, y + 160, { size: 30, color: INK })
  writeBefore(context, `x${line.qty ?? 0}`, 700, y + 160, { size: 24, color: INK })
}

function drawBill(context: Context, order: OrderDetail, top: number, color: string) {
  const rows = drawnCosts(order.costs ?? [])
  const font = { size: 24, color: SOFT }
  rows.forEach((cost, index) => {
    // Names end at 228 and values begin at 248, which keeps a straight gap of 20 between the
    // columns.
    writeBefore(context, cost.name || '--', 228, top + 50 * index, font)
    write(context, pictureValue(cost, order.totatPoints), 248, top + 50 * index, font)
  })
  const y = top + 50 * rows.length + 44
  const total = `￥${formatAmount(pictureTotal(rows))}`
  // The amount is written first, because its left edge decides where the label must end.
  const left = writeBefore(context, total, 700, y, { size: 30, color })
  writeBefore(context, '合计：', left, y, { size: 30, color: INK })
}

/** Resolves with the blob address of the whole order's receipt. */
export async function drawOrderReceipt(order: OrderDetail, style: ReceiptStyleConfig = {}) {
  const { products, costs } = order
  const height = posterHeight(products.length, costs ?? [])
  // The order of this list matters: head and stamp come first, then one picture for each product,
  // found again by the product's index. A picture that fails to load is replaced by its default,
  // so it doesn't stop the receipt.
  const [head, stamp, ...pictures] = await Promise.all([
    loadPictureOr(style.backgroundImage, defaultHead),
    loadPictureOr(style.logoImage, defaultStamp),
    ...products.map(({ productImg: url }) =>
      loadProductPicture($getQiniuImgUrl({ url, width: 264, height: 264 })),
    ),
  ])

  return drawPicture({ width: 750, height }, (context) => {
    context.fillStyle = WHITE
    context.fillRect(0, 0, 750, height)
    context.drawImage(head, 0, 0, 750, 300)
    // The card begins at 220 and so overlaps the head, which reaches down to 300; it must be
    // filled after the head and before the stamp and texts.
    context.roundRect(30, 220, 690, height - 300, 10)
    context.fill()
    context.drawImage(stamp, 500, 234, 210, 210)

    const headFont = { size: 24, color: style.frontColor || WHITE }
    write(context, `下单时间：${formatOrderTime(order.createTime) || '--'}`, 32, 120, headFont)
    write(context, `订单号：${order.orderNo || '--'}`, 32, 160, headFont)

    // The card's path is still open, so this stroke outlines the card too.
    const separator = drawConsignee(context, order) + 30
    // A one-line address ends at 368 + 30 = 398, which puts this line at 428 and the first product
    // at 458.
    context.moveTo(52, separator)
    context.lineTo(698, separator)
    context.strokeStyle = '#ddd'
    context.stroke()

    const top = separator + 30
    products.forEach((line, index) => {
      drawCover(context, pictures[index]!, 52, top + ROW_HEIGHT * index, 176, 176)
      drawLineTexts(context, order, line, top + ROW_HEIGHT * index)
    })
    // The head falls back to white for the same setting, but the total stands on the white card
    // and needs a visible colour.
    drawBill(context, order, top + ROW_HEIGHT * products.length + 30, style.frontColor || BRAND)
  })
}
