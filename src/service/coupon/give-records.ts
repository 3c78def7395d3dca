import type { CouponInfo } from './records'

export interface CouponUser {
  userName?: string
  userPhoto?: string
  frameImage?: string
}

/** How long a coupon from a user waits to be received. */
export interface GivePeriod {
  effectiveTime: number
  effectiveTimeStr: string
}

export interface GiveSettings<Period> {
  recoveryDateRange?: Period[]
  /**
   * For a platform coupon: the most that one give can carry, or what the running give carries.
   * For a coupon from a user: the gives left, or `UNLIMITED_GIVES`.
   */
  giveMaxCount?: number
  /** For a coupon from a user: the most that one give can carry. */
  giveMaxNum?: number
  /** The days chosen for the running give of a platform coupon. */
  recoveryDay?: number
}

/** The holder's view of a coupon. A platform coupon's periods are days for the friend to use it. */
export interface CouponGiveDetail<Period = number | GivePeriod> {
  couponInfo?: CouponInfo
  recordInfo?: CouponInfo
  receiveInfo?: CouponUser & { time?: string }
  giveInfo?: GiveSettings<Period>
  /** For a coupon from a user: the number of coupons in its give, and the give's code. */
  activeNum?: number
  activeCode?: string
}

export interface GivenCoupon {
  id?: number
  couponInfo?: CouponInfo
  /** The giver's record: an id for a platform coupon, a code for a coupon from a user. */
  recordId?: number
  recordCode?: string
}

/** What anyone sees who opens the link of a give. */
export interface CouponReceiveDetail {
  /** The viewer is the giver. */
  hasOwner?: boolean
  giveInfoList?: GivenCoupon[]
  couponInfo?: CouponInfo
  /** The giver. */
  userInfo?: CouponUser
  /** The give can no longer be received. */
  invalid?: boolean | number
  /** Separated by commas. */
  reason?: string
  selfReceive?: boolean
  showTips?: string
}

export interface PlatformGive {
  id?: number
  count?: number
  recoveryDay: number | ''
  active: number
}

export interface UserGive {
  couponsCode?: string
  recordCode?: string
  giveTime: number | null
  num: number
}
