/*
 * Supplies the cashier's own reactions to the shared payment steps: where to go after a payment or
 * a timeout, and what to do about a short balance or a failure. `usePayment` receives them as
 * callbacks. The two handlers return true when they have dealt with the case by a message or a
 * redirect, and false otherwise.
 */
import { orderDetailUrl } from '@/components/order/urls'
import { couponResultUrl } from '@/components/payment/store-coupon-result'
import type { PayChannels } from '@/components/payment/use-pay-channels'
import { usePayment } from '@/components/payment/use-payment'
import { STATE_CANCELED } from '@/constants/order'
import { $toast } from '@/framework/utils/common'
import { back, redirect } from '@/kit/pages/stack'
import { giftSendUrl } from '@/service/give-gifts'
import { getByMainOrderNo, isBalance, isShort, payTimeOver } from '@/service/pay'
import { cashierUrl, isFlagSet } from '@/service/payment/app'
import type { PayOrderInfo } from '@/service/payment/app'
import { ignoreFailure } from '@/utils/ignore-failure'
import { useIsInFront } from '@/utils/in-front'
import { isRefusal } from '@/utils/init-hooks'
import { isStoreCoupon } from './rules'

export const showOrderList = () => redirect('/pages/order/list')

/** The payment steps, with the pages that follow the cashier. */
export function useCashierPayment(orderInfo: PayOrderInfo, channels: PayChannels) {
  const isInFront = useIsInFront()
  const showOrders = () => (isFlagSet(orderInfo.fromOrder) ? back() : showOrderList())

  /** An order can be cancelled elsewhere while its cashier is open. */
  async function leaveIfCancelled() {
    // `isToastError` comes after the spread so that the order cannot override it. The list may be
    // empty, hence the optional access below.
    const [order] = (await getByMainOrderNo({ ...orderInfo, isToastError: false })).order
    // Checked after the request, since the user may have moved to another page meanwhile, which a
    // redirect would replace.
    if (order?.state === STATE_CANCELED && isInFront())
      await redirect(orderDetailUrl({ orderNo: order.orderNo }))
  }

  return usePayment(channels, {
    afterTimeout: showOrders,

    afterPaid() {
      if (isStoreCoupon(orderInfo))
        return redirect(couponResultUrl({ payState: 'success', orderInfo }))
      return orderInfo.giveGiftsNo ? redirect(giftSendUrl(orderInfo.giveGiftsNo)) : showOrders()
    },

    // Reopening with `balanceAmt` makes the order a mixed one: with 9 of 50.00 in the balance, the
    // new cashier asks another channel for 41.00.
    handleShortBalance({ order, channel }) {
      if (!isShort(order, channel)) return false
      // The gift endpoint knows no balance part, and would charge the whole amount.
      if (order.giveGiftsNo) void $toast('余额不足，请选择其他支付方式')
      else
        void redirect(
          cashierUrl({ ...order, wxFriendPay: undefined, balanceAmt: channel.balanceAmt }),
        )
      return true
    },

    /** If only the answer was lost, the next try finds the coupon paid. */
    handleFailure(failure, { channel }) {
      // Not awaited, so the failure is handled without waiting for the order's state.
      if (!isStoreCoupon(orderInfo)) leaveIfCancelled().catch(ignoreFailure)
      if (!isStoreCoupon(orderInfo) || !isBalance(channel) || !isRefusal(failure)) return false
      const payState = failure.code === payTimeOver ? 'timeout' : 'error'
      void redirect(couponResultUrl({ payState, orderInfo, channel }))
      return true
    },
  })
}
