import { service } from '@/framework'
import { missingAsEmpty } from './missing'

export interface PaidState {
  paySuccess?: boolean
  /** The balance has paid its part, and the rest is open. */
  mixPay?: boolean
  balanceAmt?: number | string
}

export interface PayQueryResult extends PaidState {
  /** A payment has been started before. */
  hasOrder?: boolean
  /** What to ask the user before another one. */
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

/** Notes where a paid order has come from. */
export const buryingPoint = (data: { fromType: 1; mainOrderNo: string }) =>
  service.postJson<null>({ url: '/pym-order-mgr/api/auth/user/order/burying/point', data })
