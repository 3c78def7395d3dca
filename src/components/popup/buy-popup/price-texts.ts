import { LIMITED_TIME_STATUS, POINTS_DEDUCTION_TYPE } from '@/service/product'
import type { ChosenSku } from '@/utils/sku'

interface PriceTexts {
  sign: string
  /** The part in large type. */
  amount: string
  suffix: string
  oldPrice: string
}

export const moneyTexts = ({ price, marketPrice }: ChosenSku): PriceTexts => {
  const isRange = String(price).includes('~')
  const [amount = '', decimals = '00'] = isRange ? [`${price}`, ''] : String(price).split('.')
  return {
    sign: '￥',
    ...(Number(price) || isRange
      ? { amount, suffix: decimals && `.${decimals}` }
      : { amount: '-', suffix: '' }),
    oldPrice: `￥${marketPrice || '-'}`,
  }
}

export function pointsTexts(sku: ChosenSku): PriceTexts {
  const { points, discountPoints, price, marketPrice, startingPrice } = sku
  const isTimed = sku.limitedTimeStatus === LIMITED_TIME_STATUS.RUNNING
  const money =
    sku.pointsDeductionType === POINTS_DEDUCTION_TYPE.POINTS_AND_MONEY ? `+￥${price}` : ''
  const from = startingPrice ? '起' : ''
  return {
    sign: '',
    amount: String((isTimed ? discountPoints : points) ?? '-'),
    suffix: `积分${money}${from}`,
    oldPrice: (isTimed ? `${points}积分${money}` : `￥${marketPrice || '-'}`) + from,
  }
}
