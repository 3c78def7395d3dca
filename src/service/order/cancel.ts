import { service } from '@/framework'
import { showModal } from '@/kit/feedback'

interface OrderNumber {
  orderNo: string
}

export const CANCEL_SCOPE = { THIS_ORDER: 1, RELATED_ORDERS: 2 } as const

/** The `activityType` of a special-price exchange purchase. */
export const EXCHANGE_ACTIVITY = 1

/** Why a cancellation affects more than its order. */
export interface CancelPrecheck {
  /** 1 and 2: related orders are cancelled too; 4 and 5: a warning; others: it isn't possible. */
  promptType?: number
  /** Rich text. */
  promptContent?: string
  orderNo?: string
  mainOrderNo?: string
  /** The free-shipping campaign that the user is led back to. */
  freeShippingId?: number
}

type CancelRequest = OrderNumber & { reason: string; fullDiscountCancelType?: number }

export const requestCancel = ({
  orderNo,
  reason,
  fullDiscountCancelType = CANCEL_SCOPE.THIS_ORDER,
}: CancelRequest) =>
  service.postJson<{ tips?: string } | null>({
    url: '/pym-pay-trade/api/auth/trade/order/cancel',
    data: { orderNo, reason, fullDiscountCancelType },
  })

export async function cancelOrder(request: CancelRequest) {
  const answer = await requestCancel(request)
  if (answer?.tips) {
    const content = answer.tips
    void showModal({ title: '提示', content, showCancel: false, confirmText: '我知道了' })
  }
  return answer
}

/** Succeeds when a payment of the unpaid order was started; the back end refuses otherwise. */
export const checkHasPay = (data: OrderNumber) =>
  service.postJson({
    url: '/pym-order-app/api/auth/order/confirm_cancel',
    data,
    isToastError: false,
  })

/** Makes the back end ask the pay channel whether the money has arrived. */
export const fixOrderState = (data: OrderNumber) =>
  service.postJson({
    url: '/pym-order-app/api/auth/order/correct_order_state',
    data,
    isToastError: false,
  })

/** True when the cancellation needs no warning. */
export const activityCheck = (orderNo: string, activityType: number) =>
  service.postForm<boolean | null>({
    url: '/pym-order-app/api/auth/order/cancel/activity_check',
    data: { orderNo, activityType },
  })

export const activityPostageCheck = (orderNo: string) =>
  service.postJson<CancelPrecheck>({
    url: '/pym-order-app/api/auth/order/cancel/precheck',
    data: { orderNo },
    fallback: {},
  })

/** A further question that the user must confirm, or nothing. */
export const cancelOrderValid = (data: OrderNumber) =>
  service.get<string | null>({ url: '/pym-activity/api/auth/activity/cancel_order/valid', data })
