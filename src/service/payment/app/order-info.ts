import { $formatQuery } from '@/framework/utils/common'
import { push, redirect } from '@/kit/pages/stack'

/** 1 or 0 from the page that builds the record, "1" or "0" once it has been a page's query. */
type Flag = 0 | 1 | '0' | '1'

/** What is to be paid. It is the cashier's query, so there every value is a text. */
export interface PayOrderInfo {
  /** For a pickup fee or a transfer-fee difference, their own number. */
  mainOrderNo?: string
  orderNo?: string
  /** The whole amount, also when the balance pays a part of it. */
  totalAmt: number | string
  /** In milliseconds; wins over `autoCancelTime`. */
  autoCancelTimestamp?: number | string
  autoCancelTime?: number | string
  /** The channels that the order allows, as the back end sent them. */
  paySupports?: string
  /** A friend may be asked to pay. */
  wxFriendPay?: Flag
  /** The cashier replaces the page that opens it. */
  formConfirm?: Flag
  isMergePay?: Flag
  /** The cashier ends by going back to the order page below it. */
  fromOrder?: Flag
  /** "integral", "give_gifts", "coupon" or empty. */
  busSource?: string
  hasMultGoodsList?: Flag
  /** The balance's part of a mixed payment. */
  balanceAmt?: number | string
  /** "jexAppPay" with a `couponsCode`: a store coupon of the sibling platform. */
  payType?: string
  couponsCode?: string
  giveGiftsNo?: string
  /** Set when the user pays for a friend's order. */
  friend?: number | string
  /** The goods of a gift package, for the pay-code poster. */
  productTitle?: string
  /** Paid in a sheet: a payment from the balance opens no success page. */
  formHalf?: Flag
  payAmt?: number | string
}

export const isFlagSet = (flag?: Flag) => Number(flag) === 1

export const cashierUrl = (order: PayOrderInfo) => `/pages/order/pay${$formatQuery(order)}`

/** Opens the cashier. */
export const gotoPay = (order: PayOrderInfo) =>
  (isFlagSet(order.formConfirm) ? redirect : push)(cashierUrl(order))
