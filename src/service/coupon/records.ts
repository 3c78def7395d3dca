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
