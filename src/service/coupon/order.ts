import { service } from '@/framework'
import type { CouponInfo } from './records'

export interface CouponPurchase {
  goodsId: number
  /** What the coupon's minimum spend is compared with. */
  totalPrice: number | string
}

/** Coupons by product id. The same coupon can be in several lists. */
export type OrderCoupons = Record<string, CouponInfo[]>

/** `useCouponIds` are the `couponReceiveId`s chosen for other goods of the order. */
export const getCouponListForOrder = (buyData: CouponPurchase[], useCouponIds: number[]) =>
  service.postJson<OrderCoupons | null>({
    url: '/pym-marketing/api/auth/seckill_goods/available_coupon_list',
    data: { buyData, useCouponIds, filterDisabled: false },
  })

/** `useRedEnvelopeCodes` are the `recordCode`s chosen for other goods of the order. */
export const getShopkeeperCouponListForOrder = (
  buyData: CouponPurchase[],
  useRedEnvelopeCodes: string[],
) =>
  service.postJson<OrderCoupons | null>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/page',
    data: { buyData, useRedEnvelopeCodes },
  })

/** Truthy when one product can take both a platform coupon and a coupon from a user. */
export const getCouponWithUse = () =>
  service.get<boolean | number | null>({
    url: '/pym-marketing/api/auth/coupon/superposition',
    data: {},
  })
