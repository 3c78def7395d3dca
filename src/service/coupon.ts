import { service } from '@/framework'
import type { ProductId } from './product/records'

/** One coupon of any kind; each kind has only the fields that make sense for it. */
export interface CouponInfo {
  id?: number
  couponId?: number
  /** Names a platform coupon that the user holds. */
  couponReceiveId?: number
  /** Names a coupon that another user has given. */
  recordCode?: string
  couponsCode?: string
  couponName?: string
  title?: string
  /** 2 is a gift voucher, anything else takes money off. */
  couponType?: number
  icon?: string
  giftWorth?: number
  discountPrice?: number | string
  conditionPrice?: number | string
  /** 0 when any purchase will do. */
  threshold?: number
  useThresholdName?: string
  couponsAmount?: number
  description?: string
  /** 1 and 2: for some users only. */
  useType?: number
  /** 1: for some goods only, as is `useScopeType` 1. */
  goodsScope?: number
  useScopeType?: number
  brandNum?: number
  goodsNum?: number
  useTimeStr?: string
  /** 1: for `useDays` days after receipt. */
  useTimeType?: number
  useDays?: number
  useEndTime?: string
  useEndTimeStr?: string
  /** Less than a day is left. */
  oneDay?: boolean
  loseEfficacyRemark?: string
  /** Separated by commas. */
  orderNo?: string
  /** 10 while it is being given away, 15 when it has been. */
  useStatus?: number
  giveSwitch?: number
  giveFlag?: boolean
  supportGive?: number
  shopUserName?: string
  giveShareDesc?: string
  giveShareImg?: string
  /** In the lists for an order: taken for another of its goods. */
  whetherUse?: boolean
  disabled?: boolean
}

export const requestProductCoupons = (goodsId: ProductId) =>
  service.get<CouponInfo[] | null>({
    url: '/pym-marketing/api/transform/seckill_goods/coupon_list',
    data: { goodsId },
    isToastError: false,
  })

/** No product page may fail for want of its coupons. */
export const getCouponListByProduct = async (goodsId: ProductId): Promise<CouponInfo[]> => {
  try {
    const coupons = await requestProductCoupons(goodsId)
    return coupons ?? []
  } catch {
    return []
  }
}

/** Fails with the code 400 when the user cannot have another one. */
export const receiveCoupon = (couponId: number) =>
  service.postForm<unknown>({ url: '/pym-marketing/api/auth/coupon/receive', data: { couponId } })

/** Fails, with the reason, when the coupon cannot be used now. */
export const couponUseCheck = (couponId: number) =>
  service.get<unknown>({
    url: '/pym-marketing/api/auth/coupon/use_type_check',
    data: { couponId },
  })
