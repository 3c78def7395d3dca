import { service } from '@/framework'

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

/** The kind is empty for platform coupons and 2 for gift vouchers. */
export const couponList = (data: CouponQuery & { couponType: '' | 2 }) =>
  service.postJson<CouponPage>({ url: '/pym-marketing/api/auth/coupon/list', data })

/** The coupons that other users have given. */
export const shopkeeperCouponList = (data: CouponQuery) =>
  service.postJson<CouponPage>({
    url: '/pym-activity/api/auth/user/lucky/red/envelope/list',
    data,
  })
