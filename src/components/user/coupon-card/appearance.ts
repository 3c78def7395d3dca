/*
 * Turns a coupon's fields and the `active` state into the theme name and stamp text of its card.
 */
import { COUPON_SCOPE, COUPON_STATE, COUPON_TYPE, COUPON_USE_STATUS } from '@/service/coupon'
import type { CouponInfo } from '@/service/coupon'
import { readAmount } from '@/utils/amount'

export const isVoucher = ({ couponType }: CouponInfo) => couponType === COUPON_TYPE.VOUCHER

/**
 * The threshold may be a string such as '0.00', so it is read as an amount before the comparison.
 */
export const hasNoThreshold = ({ threshold }: CouponInfo) => readAmount(threshold) === 0

export const isForSomeGoods = ({ goodsScope, useScopeType }: CouponInfo) =>
  [goodsScope, useScopeType].includes(COUPON_SCOPE.SOME_GOODS)

/** The colour theme of a coupon card. */
export function couponTheme(coupon: CouponInfo, active: number, isFromUser: boolean) {
  // The order sets the priority: an expired voucher from a user is 'expired', and a valid one is
  // 'voucher', not 'from-user'.
  if (active === COUPON_STATE.EXPIRED) return 'expired'
  if (isVoucher(coupon)) return 'voucher'
  if (isFromUser) return 'from-user'
  return hasNoThreshold(coupon) ? 'free' : 'threshold'
}

/** The text of the stamp on a used, expired or given-away coupon. */
export function couponStamp(active: number, useStatus?: number): string {
  // Matters only among expired coupons; a used one reads 已使用 whatever its `useStatus`.
  const isGivenAway = useStatus === COUPON_USE_STATUS.GIVEN_AWAY
  if (active === COUPON_STATE.USED) return '已使用'
  if (active === COUPON_STATE.EXPIRED) return isGivenAway ? '已转赠' : '已失效'
  return ''
}
