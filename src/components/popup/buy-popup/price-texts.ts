import type { ChosenSku } from '@/utils/sku'

interface PriceTexts {
  sign: string
  /** What is written large. */
  amount: string
  rest: string
  before: string
}

export const moneyTexts = ({ price, marketPrice }: ChosenSku): PriceTexts => {
  const isRange = String(price).includes('~')
  const [amount = '', decimals = '00'] = isRange ? [`${price}`, ''] : String(price).split('.')
  return {
    sign: '￥',
    ...(Number(price) || isRange
      ? { amount, rest: decimals && `.${decimals}` }
      : { amount: '-', rest: '' }),
    before: `￥${marketPrice || '-'}`,
  }
}

export function pointsTexts(sku: ChosenSku): PriceTexts {
  const { points, discountPoints, price, marketPrice, startingPrice } = sku
  const isTimed = sku.limitedTimeStatus === 1
  const money = sku.pointsDeductionType === 2 ? `+￥${price}` : ''
  const from = startingPrice ? '起' : ''
  return {
    sign: '',
    amount: String((isTimed ? discountPoints : points) ?? '-'),
    rest: `积分${money}${from}`,
    before: (isTimed ? `${points}积分${money}` : `￥${marketPrice || '-'}`) + from,
  }
}
