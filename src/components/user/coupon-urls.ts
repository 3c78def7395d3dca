import { common } from '@/framework'

export const myCouponsUrl = '/sp-user/user/coupon'

export interface GiveCouponQuery {
  /** The `couponReceiveId` of a platform coupon, or the `recordCode` of a coupon from a user. */
  id?: number | string
  /** The `COUPON_STATE` of the tab that the coupon was on. */
  active?: number | string
  /** A `COUPON_TYPE`. */
  couponType?: number | string
}

export const giveCouponUrl = (query: GiveCouponQuery) =>
  `/sp-user/user/transferdetail${common.$formatQuery(query)}`

export interface GiveLinkQuery extends Omit<GiveCouponQuery, 'id'> {
  activecode?: string
  /** The giver. */
  uid?: number | string
}

/** The page at which a friend receives the coupon. */
export const giveLink = ({ activecode = '', uid = '', active, couponType }: GiveLinkQuery) =>
  `/sp-user/user/couponrecord?activecode=${activecode}&uid=${uid}&active=${active}&couponType=${couponType}`
