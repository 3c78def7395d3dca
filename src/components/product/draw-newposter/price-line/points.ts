/*
 * Draws a points price piece by piece, either points alone or points with money, and then the
 * struck-through old price. Each x is worked out from the widths of the texts before it, so a
 * change to one text or size moves those after it. While a limited-time price is running, the
 * discounted points lead and the full price becomes the old one; otherwise the market price does.
 */
import { measureText, writeText } from '@/kit/canvas'
import { LIMITED_TIME_STATUS, POINTS_DEDUCTION_TYPE } from '@/service/product'
import type { PointsGoods } from '@/service/product'
import { readAmount } from '@/utils/amount'
import { baseline, crossOut, figure, left, sign, unit } from './styles'

type Context = CanvasRenderingContext2D

const points = '积分'
const pointsAndMoney = `${points}+${sign}`

const amountText = (amount?: number) => String(readAmount(amount) ?? '-')

export function drawPoints(context: Context, goods: PointsGoods) {
  const isDiscounted = goods.limitedTimeStatus === LIMITED_TIME_STATUS.RUNNING
  const fullPoints = amountText(goods.points) + points
  const amount = amountText(isDiscounted ? goods.discountPoints : goods.points)
  const marketPrice = readAmount(goods.marketPrice)
  // Stays empty without a market price, which makes drawOldPrice draw nothing.
  const market = marketPrice ? `${sign}${marketPrice}${goods.startingPrice ? ' 起' : ''}` : ''
  writeText(context, amount, left, baseline, figure())
  if (goods.pointsDeductionType === POINTS_DEDUCTION_TYPE.POINTS_ONLY) {
    const oldPrice = isDiscounted ? fullPoints : market
    drawPointsOnly(context, amount, oldPrice, goods)
  } else {
    // The discount lowers only the points, so the same money amount appears in both prices.
    const oldPrice = isDiscounted ? `${fullPoints} + ${sign}${amountText(goods.price)}` : market
    drawPointsAndMoney(context, amount, oldPrice, goods)
  }
}

function drawPointsOnly(
  context: Context,
  amount: string,
  oldPrice: string,
  { startingPrice }: PointsGoods,
) {
  const start = paddedWidth(context, amount)
  // Amounts of four or more characters push the unit 10 further: with a padded width of 60, "3000"
  // has it at 60 + 45 + 10 = 115.
  const shift = amount.length >= 4 ? 10 : 0
  writeText(context, points, start + 45 + shift, baseline, unit)
  if (startingPrice) writeText(context, '起', start + 100 + shift, baseline, unit)
  drawOldPrice(context, oldPrice, start + 85 + paddedWidth(context, points))
}

function drawPointsAndMoney(
  context: Context,
  amount: string,
  oldPrice: string,
  { price, startingPrice }: PointsGoods,
) {
  const money = amountText(price)
  const start = paddedWidth(context, amount)
  writeText(context, pointsAndMoney, start + 45 + (amount.length >= 4 ? 10 : 0), 598, unit)

  // Measured at 36, the size of the figures. For "50" the padded widths may be 54 and 144; with
  // the extra 12 for a short amount the end is 210, and the money starts at 175.
  const end =
    paddedWidth(context, amount, 36) +
    paddedWidth(context, pointsAndMoney, 36) +
    (amount.length <= 2 ? 12 : 0)
  const moneyStart = end - 35
  writeText(context, money, moneyStart, baseline, figure())
  if (startingPrice) {
    const moneyEnd = moneyStart + measureText(context, money, figure())
    // Keeps 起 clear of a long amount. With the end at 216 and the money reaching from 181 to 235,
    // it goes to 239 instead of 226.
    writeText(context, '起', Math.max(end + 10, moneyEnd + 4), baseline, unit)
  }
  drawOldPrice(
    context,
    oldPrice,
    start + 85 + paddedWidth(context, pointsAndMoney) + paddedWidth(context, money),
  )
}

function drawOldPrice(context: Context, text: string, x: number) {
  // The bar starts at the text's own x and runs slightly past its end.
  if (text) crossOut(context, { text, x, barWidth: paddedWidth(context, text) + 9 })
}

/** The width of a text plus one narrow character of spacing. */
const paddedWidth = (context: Context, text: string, size = 24) =>
  measureText(context, `(${text}`, { size })
