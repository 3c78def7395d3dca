import { service } from '@/framework'
import type { ProductId } from './product/records'

/** The lists that a coupon can be in; a gift voucher also has this as its own `couponType`. */
export const COUPON_TYPE = { PLATFORM: 0, FROM_USER: 1, VOUCHER: 2 } as const

/** The tab that a coupon is shown on; `NONE` outside the user's own lists. */
export const COUPON_STATE = { USABLE: 0, USED: 1, EXPIRED: 2, NONE: 4 } as const

export const COUPON_USE_STATUS = { BEING_GIVEN: 10, GIVEN_AWAY: 15 } as const

/** Values of `goodsScope` and `useScopeType`. */
export const COUPON_SCOPE = { SOME_GOODS: 1 } as const

export const COUPON_TIME_TYPE = { DAYS_AFTER_RECEIPT: 1 } as const

/** The values of `useType` that limit a coupon to some users. */
export const COUPON_LIMITED_USE_TYPES = [1, 2]

/** The failure code of `receiveCoupon` when the user can't receive another one. */
export const COUPON_LIMIT_REACHED = 400

/** A coupon of any kind; each kind fills only the fields that apply to it. */
export interface CouponInfo {
  id?: number
  couponId?: number
  /** Identifies a platform coupon that the user holds. */
  couponReceiveId?: number
  /** Identifies a coupon given by another user. */
  recordCode?: string
  couponsCode?: string
  couponName?: string
  title?: string
  /** 2 a gift voucher, anything else a discount coupon. */
  couponType?: number
  icon?: string
  giftWorth?: number
  discountPrice?: number | string
  conditionPrice?: number | string
  /** 0 when there is no minimum spend. */
  threshold?: number
  useThresholdName?: string
  couponsAmount?: number
  description?: string
  /** 1 and 2: for some users only. */
  useType?: number
  /** 1: valid for some goods only; `useScopeType` 1 means the same. */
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
  /** In an order's coupon list: already used for other goods of that order. */
  whetherUse?: boolean
  disabled?: boolean
}

export const requestProductCoupons = (goodsId: ProductId) =>
  service.get<CouponInfo[] | null>({
    url: '/pym-marketing/api/transform/seckill_goods/coupon_list',
    data: { goodsId },
    isToastError: false,
  })

/** Never rejects: the product page must load even without its coupons. */
export const getCouponListByProduct = async (goodsId: ProductId): Promise<CouponInfo[]> => {
  try {
    const coupons = await requestProductCoupons(goodsId)
    return coupons ?? []
  } catch {
    return []
  }
}

/** Rejects with code 400 when the user cannot claim another one. */
export const receiveCoupon = (couponId: number) =>
  service.postForm<unknown>({ url: '/pym-marketing/api/auth/coupon/receive', data: { couponId } })

/** Rejects with the reason when the coupon cannot be used now. */
export const couponUseCheck = (couponId: number) =>
  service.get<unknown>({
    url: '/pym-marketing/api/auth/coupon/use_type_check',
    data: { couponId },
  })
