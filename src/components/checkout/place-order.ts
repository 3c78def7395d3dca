import { CREATE_ORDER } from '@/constants/log-event'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { createOrder } from '@/service/cart'
import type { CreateOrderRequest, CreateOrderResult } from '@/service/cart'
import { isRefusal } from '@/utils/init-hooks'
import { logger } from '@/utils/logger'
import { removeLostCoupons } from './lost-coupons'
import type { Confirmation } from './use-confirmation'

/** For a created order that the user doesn't go on to pay. */
export const SUBMITTED = '订单已提交，请在订单列表查看'

/** The token of an order that may exist, as the answer to its creation was lost. */
let uncertainToken = ''

/** An order that exists has taken its coupons, so they aren't lost. */
async function followRefusal(failure: Failure, token: string, confirmations: Confirmation[]) {
  if (!isRefusal(failure)) uncertainToken = token
  else if (token !== uncertainToken) {
    const removals = await Promise.all(confirmations.map(removeLostCoupons))
    if (removals.includes(true)) void $toast('优惠券已失效，已从订单中移除，请确认新的价格')
  }
}

/**
 * Creates the order of these confirmations and logs it. When it rejects, the user has seen why, and
 * coupons that can't be used any more have left the order.
 */
export async function placeOrder(
  body: CreateOrderRequest,
  confirmations: Confirmation[],
): Promise<CreateOrderResult | null> {
  const result = await createOrder(body).catch(async (failure: Failure) => {
    await followRefusal(failure, body.token!, confirmations)
    throw failure
  })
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
