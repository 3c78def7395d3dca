import { CREATE_ORDER } from '@/constants/log-event'
import { createOrder } from '@/service/cart'
import type { CreateOrderRequest, CreateOrderResult } from '@/service/cart'
import { logger } from '@/utils/logger'

/** For a created order that the user doesn't go on to pay. */
export const SUBMITTED = '订单已提交，请在订单列表查看'

/** Creates the order and logs it. The user has seen the reason when it rejects. */
export async function placeOrder(body: CreateOrderRequest): Promise<CreateOrderResult | null> {
  const result = await createOrder(body)
  const productIds = body.products.map(({ productId }) => productId).join(',')
  logger.logEvent({ event: CREATE_ORDER, productIds })
  return result
}

/** The fields of a `PayOrderInfo` that come from the created order. */
export const payOrderOf = (result: CreateOrderResult, totalAmt: number | string) => ({
  mainOrderNo: result.mainOrderNo,
  totalAmt,
  autoCancelTimestamp: result.autoCancelTime,
  paySupports: result.paySupports ?? '',
  orderNo: result.orderNo ?? '',
  wxFriendPay: result.wxFriendPay ? (1 as const) : (0 as const),
})
