import { CREATE_ORDER } from '@/constants/log-event'
import { createOrder } from '@/service/cart'
import type { CreateOrderRequest, CreateOrderResult } from '@/service/cart'
import { getOrderList } from '@/service/order'
import { doOnce } from '@/utils/do-once'
import { logger } from '@/utils/logger'
import { serverClock } from '@/utils/server-time'

/** For a created order that the user doesn't go on to pay. */
export const SUBMITTED = '订单已提交，请在订单列表查看'

/** The server clock ticks once a second. */
const CLOCK_STEP = 1000

/** Resolves with null when the order was made, but its answer was lost. */
export function orderOnce<Result>(purchase: object, create: () => Promise<Result>) {
  const start = serverClock.time - CLOCK_STEP
  return doOnce(purchase, create, async () =>
    (await getOrderList()).list.some(({ createTime }) => createTime >= start),
  )
}

/** Creates the order and logs it. The user has seen the reason when it rejects. */
export async function placeOrder(
  purchase: object,
  body: CreateOrderRequest,
): Promise<CreateOrderResult | null> {
  const result = await orderOnce(purchase, () => createOrder(body))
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
