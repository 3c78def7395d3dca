/*
 * Gathers the cashier's parameters from the order itself or, for a promotion order, from the
 * answer to the merge request. Only the second way waits for an answer, so only there can the user
 * have left before the cashier opens.
 */
import { mergeOrder, ORDER_FROM_TYPE } from '@/service/order'
import type { OrderDetail } from '@/service/order'
import { gotoPay } from '@/service/payment/app'

/** Opens the cashier for an unpaid order. A promotion order is first merged with its child orders. */
export async function payOrder(
  order: OrderDetail,
  isInFront: () => boolean,
  { isOrderPage = true } = {},
) {
  // The order's own amount is used on both paths; the merge answer does not replace it.
  const { totalAmt } = order
  const busSource = order.fromType === ORDER_FROM_TYPE.POINTS ? 'integral' : ''

  // Either list is enough to call for a merge; empty lists count as none.
  if (order.proProducts?.length || order.promotionOrderDetailList?.length) {
    const mergeOrders = [order.orderNo]
    const merged = await mergeOrder({ mergeOrders, totalAmt, existPrmotionOrder: true })
    if (!isInFront()) return
    return gotoPay({
      mainOrderNo: merged.mainOrderNo,
      totalAmt,
      autoCancelTimestamp: merged.autoCancelTime,
      orderNo: merged.orderNo ?? '',
      paySupports: merged.paySupports ?? '',
      isMergePay: 1,
      fromOrder: 1,
      busSource,
    })
  }

  return gotoPay({
    mainOrderNo: order.mainOrderNo,
    totalAmt,
    autoCancelTime: order.autoCancelTime,
    orderNo: order.orderNo ?? '',
    paySupports: order.paySupports ?? '',
    wxFriendPay: order.wxFriendPay ? 1 : 0,
    fromOrder: isOrderPage ? 1 : undefined,
    busSource,
  })
}
