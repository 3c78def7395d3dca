import { $formatQuery } from '@/framework/utils/common'

/** After a payment by balance or by points. */
interface PaidQuery {
  mainOrderNo?: string
  orderNo?: string
  totalAmt?: number | string
  /** Shown in place of the amount when `pointsDeductionType` is 1. */
  totalPoints?: number | string
  pointsDeductionType?: number | string
  /** Not empty when the user has paid a friend's order. */
  friend?: number | string
  /** The page offers to share the product only when this is 0. */
  hasMultGoodsList?: number | string
}

export type PaySuccessQuery =
  PaidQuery | { gift: 1; orderNo?: string } | { integral: 1; orderNo?: string }

export const paySuccessUrl = (query: PaySuccessQuery) =>
  `/pages/order/success${$formatQuery(query)}`
