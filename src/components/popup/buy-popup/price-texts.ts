/*
 * Turns the prices of a chosen SKU into the strings of one price line, either as money or as
 * points with an optional money part.
 */
import { LIMITED_TIME_STATUS, POINTS_DEDUCTION_TYPE } from '@/service/product'
import { readAmount } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'
import type { ChosenSku } from '@/utils/sku'

interface PriceTexts {
  sign: string
  /** The part in large type. */
  amount: string
  suffix: string
  oldPrice: string
}

/** Without a chosen SKU a price may be a range such as "99~199". */
const isRange = (price: RawAmount) => String(price).includes('~')

/**
 * A range is kept as it stands; an amount that reads as zero or as nothing gives "-".
 */
const amountText = (price: RawAmount) => String(isRange(price) ? price : readAmount(price) || '-')

export function moneyTexts({ price, marketPrice }: ChosenSku): PriceTexts {
  const texts = { sign: '￥', oldPrice: `￥${amountText(marketPrice)}` }
  if (isRange(price) || !readAmount(price))
    return { ...texts, amount: amountText(price), suffix: '' }
  // A whole price has no second part, so the default applies: 99 gives "99" and ".00".
  const [amount = '', decimals = '00'] = amountText(price).split('.')
  return { ...texts, amount, suffix: `.${decimals}` }
}

export function pointsTexts(sku: ChosenSku): PriceTexts {
  const { points, discountPoints, price, marketPrice, startingPrice } = sku
  const isTimed = sku.limitedTimeStatus === LIMITED_TIME_STATUS.RUNNING
  const money =
    sku.pointsDeductionType === POINTS_DEDUCTION_TYPE.POINTS_AND_MONEY
      ? `+￥${readAmount(price) ?? '-'}`
      : ''
  const from = startingPrice ? '起' : ''
  // In a running timed offer the regular points become the old price: 800 instead of 1200 points
  // plus ￥50 gives "800", "积分+￥50" and "1200积分+￥50".
  return {
    sign: '',
    amount: String((isTimed ? discountPoints : points) ?? '-'),
    suffix: `积分${money}${from}`,
    oldPrice: (isTimed ? `${points ?? '-'}积分${money}` : `￥${amountText(marketPrice)}`) + from,
  }
}
