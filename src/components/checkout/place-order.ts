import { CREATE_ORDER } from '@/constants/log-event'
import type { Failure } from '@/framework/hooks'
import { $toast } from '@/framework/utils/common'
import { createOrder } from '@/service/cart'
import type { CreateOrderRequest, CreateOrderResult } from '@/service/cart'
import { isRefusal } from '@/utils/init-hooks'
import { logger } from '@/utils/logger'
import { offerRecords, wasLost } from '@/utils/offer-records'
import { orderListUrl } from '../order/urls'
import { removeLostCoupons } from './lost-coupons'
import type { Confirmation } from './use-confirmation'

/** For a created order that the user doesn't go on to pay. */
export const SUBMITTED = '订单已提交，请在订单列表查看'

/** For the `catch` of a request that orders the purchase. */
export const offerOrders = (purchase: object) =>
  offerRecords('下单', '订单可能已提交', '订单列表', orderListUrl(), purchase)

/**
 * Creates the order of these confirmations and logs it. When it rejects, the user has seen why, and
 * coupons that can't be used any more have left the order.
 */
export async function placeOrder(
  body: CreateOrderRequest,
  confirmations: [Confirmation, ...Confirmation[]],
): Promise<CreateOrderResult | null> {
  const [purchase] = confirmations
  const result = await createOrder(body).catch(async (failure: Failure) => {
    // The order that may exist has spent the coupons. A new price would bring a token for another.
    if (isRefusal(failure) && !wasLost(purchase)) await followRefusal(confirmations)
    return offerOrders(purchase)(failure)
  })
  const productIds = body.products.map(({ productId }) => productId).join(',')
  logger.logEvent({ event: CREATE_ORDER, productIds })
  return result
}

async function followRefusal(confirmations: Confirmation[]) {
  const removals = await Promise.all(confirmations.map(removeLostCoupons))
  if (removals.includes(true)) void $toast('优惠券已失效，已从订单中移除，请确认新的价格')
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
