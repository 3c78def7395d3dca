import { $formatQuery } from '@/framework/utils/common'
import type { PayChannel } from '@/service/pay'
import type { PayOrderInfo } from '@/service/payment/app'

/** The query of the page that ends a payment for the sibling platform. Records travel as JSON. */
export interface CouponResultQuery {
  payState: 'success' | 'timeout' | 'error' | 'cancel'
  orderInfo: PayOrderInfo
  channel?: PayChannel
}

export const couponResultUrl = (query: CouponResultQuery) =>
  `/sp-order/app/jex-pay-app${$formatQuery(query)}`
