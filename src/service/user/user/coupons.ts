import { service } from '@/framework'
import type { CouponInfo } from '@/service/coupon'

interface CouponPage {
  list: CouponInfo[]
  total?: number
}

interface CouponQuery {
  /** 0 not used yet, 1 used, 2 expired. */
  type: number
  pageNum: number
  pageSize: number
}

/** `couponType` is empty for platform coupons and 2 for gift vouchers. */
export const couponList = (data: CouponQuery & { couponType: '' | 2 }) =>
  service.postJson<CouponPage>({ url: '/pym-marketing/api/auth/coupon/list', data })

/** The coupons that other users have given. */
export const shopkeeperCouponList = (data: CouponQuery) =>
  service.postJson<CouponPage>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/list',
    data,
  })
