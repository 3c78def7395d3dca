import { ORDER_DISCOUNT_TYPE } from '@/service/product'
import type { OrderDiscount } from '@/service/product'
import { readAmount } from '@/utils/amount'

/** The threshold of an order discount, such as "300 元" or "5 件". */
export function ruleTips({ activityType, payAmount, productQty }: OrderDiscount): string {
  const { AMOUNT, EVERY_AMOUNT, QUANTITY } = ORDER_DISCOUNT_TYPE
  if (activityType === AMOUNT || activityType === EVERY_AMOUNT)
    return `${readAmount(payAmount) ?? 0} 元`
  return activityType === QUANTITY ? `${productQty ?? 0} 件` : ''
}
