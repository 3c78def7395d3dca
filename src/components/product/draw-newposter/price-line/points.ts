import { measureText, writeText } from '@/kit/canvas'
import type { PointsGoods } from '@/service/product'
import { baseline, crossOut, figure, left, sign, unit } from './looks'

type Context = CanvasRenderingContext2D

const points = '积分'
const pointsAndMoney = `${points}+${sign}`

export function drawPoints(context: Context, goods: PointsGoods) {
  const isDiscounted = goods.limitedTimeStatus === 1
  const amount = String(isDiscounted ? goods.discountPoints : goods.points)
  const market = sign + goods.marketPrice + (goods.startingPrice ? ' 起' : '')
  writeText(context, amount, left, baseline, figure())
  if (goods.pointsDeductionType === 1) {
    const before = isDiscounted ? goods.points + points : market
    drawPointsOnly(context, amount, before, goods)
  } else {
    const before = isDiscounted ? `${goods.points}${points} + ${sign}${goods.price}` : market
    drawPointsAndMoney(context, amount, before, goods)
  }
}

function drawPointsOnly(
  context: Context,
  amount: string,
  before: string,
  { startingPrice }: PointsGoods,
) {
  const start = place(context, amount)
  const shift = amount.length >= 4 ? 10 : 0
  writeText(context, points, start + 45 + shift, baseline, unit)
  if (startingPrice) writeText(context, '起', start + 100 + shift, baseline, unit)
  drawBefore(context, before, start + 85 + place(context, points))
}

function drawPointsAndMoney(
  context: Context,
  amount: string,
  before: string,
  { price, startingPrice }: PointsGoods,
) {
  const money = String(price)
  const start = place(context, amount)
  writeText(context, pointsAndMoney, start + 45 + (amount.length >= 4 ? 10 : 0), 598, unit)

  const end =
    place(context, amount, 36) + place(context, pointsAndMoney, 36) + (amount.length <= 2 ? 12 : 0)
  const moneyStart = end - 35
  writeText(context, money, moneyStart, baseline, figure())
  if (startingPrice) {
    const moneyEnd = moneyStart + measureText(context, money, figure())
    writeText(context, '起', Math.max(end + 10, moneyEnd + 4), baseline, unit)
  }
  drawBefore(context, before, start + 85 + place(context, pointsAndMoney) + place(context, money))
}

const drawBefore = (context: Context, text: string, x: number) =>
  crossOut(context, { text, x, barWidth: place(context, text) + 9 })

/** A text takes its place with a sign to spare. */
const place = (context: Context, text: string, size = 24) =>
  measureText(context, `(${text}`, { size })
