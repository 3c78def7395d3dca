import { service } from '@/framework'
import type { CouponPurchase, OrderCoupons } from '@/service/coupon'

/** Who asks for an unpaid transfer fee. */
export const STATION_ORDER_TYPE = { CHECKOUT: 1, AFTER_SALE: 2 } as const

/** The `stationDifferType` of a fee that is paid as an order of its own. */
export const STATION_DIFFER_ORDER = 1

/** The transfer warehouse charged more than was paid at checkout. */
export interface UnpaidTransferFee {
  /** Empty when nothing is owed. */
  stationDifferNo?: string
  stationDifferType?: number
}

export const transferOrderInfo = (data: { stationOrderType: number }) =>
  service.get<UnpaidTransferFee | null>({
    url: '/pym-order-app/api/auth/transport/unpay/transfer_order',
    data,
  })

export const getGiftCouponList = (data: { buyData: CouponPurchase[]; filterDisabled: boolean }) =>
  service.postJson<OrderCoupons | null>({
    url: '/pym-marketing/api/auth/seckill_goods/available_coupon_gift_list',
    data,
  })
