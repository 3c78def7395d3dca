import type { CouponTerms } from './terms.ts'

/** A coupon that a user holds or once held. */
export interface Coupon extends CouponTerms {
  /** The app knows it as `couponReceiveId`, or inside the `recordCode` of a gifted coupon. */
  id: number
  uid: number
  endTime: number
  giverName?: string
  /** The order that it paid for. */
  orderNo?: string
  /** The give that it is in, or that it left with. */
  giveCode?: string
  isGivenAway?: boolean
  /** The giver's coupon, which is valid again when this one lapses unused. */
  returnsTo?: number
}

/** Some coupons of one sort on their way to whoever opens the link first. */
export interface Give {
  code: string
  giverUid: number
  giverName: string
  couponIds: number[]
  /** One of the coupon's `givePeriods`. */
  period: number
  /** It has to be received before this. */
  deadline: number
  receipt?: { uid: number; time: number }
  /** Why it ended without a receipt. */
  endReason?: string
}

export const recordCodeOf = ({ id }: Coupon) => `R${id}`

export const couponsCodeOf = ({ couponId }: CouponTerms) => `C${couponId}`

export const isLapsed = (coupon: Coupon, now: number) =>
  !coupon.orderNo && (Boolean(coupon.isGivenAway) || coupon.endTime <= now)

/** A coupon can neither pay nor be given once it is used, lapsed or being given. */
export const isAvailable = (coupon: Coupon, now: number) =>
  !coupon.orderNo && !coupon.giveCode && !isLapsed(coupon, now)

export const isGivable = ({ givePeriods, givesLeft }: Coupon) =>
  Boolean(givePeriods) && givesLeft !== 0
