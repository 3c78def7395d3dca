import { service } from '@/framework'
import { missingAsEmpty } from './missing'

export interface PaidState {
  paySuccess?: boolean
  /** The balance has covered its share; the rest is still unpaid. */
  mixPay?: boolean
  balanceAmt?: number | string
}

export interface PayQueryResult extends PaidState {
  /** A payment has been started before. */
  hasOrder?: boolean
  /** The question to show before another payment is started. */
  alertMessage?: string
}

export const checkPayResult = (mainOrderNo: string, orderNo?: string, version = 1.1) =>
  service.get<PayQueryResult | null>({
    url: '/pym-pay-trade/api/auth/trade/order/pay_query',
    data: { mainOrderNo, orderNo: missingAsEmpty(orderNo), version },
    isToastError: false,
  })

export const queryCouponPayResult = (couponsCode: string) =>
  service.get<PaidState | null>({
    url: '/pym-pay-trade/api/auth/trade/order/v2/pay_query',
    data: { orderNo: couponsCode },
  })

/** Reports the source of a paid order. */
export const buryingPoint = (data: { fromType: 1; mainOrderNo?: string }) =>
  service.postJson<null>({
    url: '/pym-order-mgr/api/auth/user/order/burying/point',
    isExtra: true,
    data,
  })
