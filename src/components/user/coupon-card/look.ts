import type { CouponInfo } from '@/service/coupon'

const expired = 2
const voucher = 2

export const isVoucher = ({ couponType }: CouponInfo) => couponType === voucher

export const isForSomeGoods = ({ goodsScope, useScopeType }: CouponInfo) =>
  goodsScope === 1 || useScopeType === 1

/** The colours that tell the kinds apart. */
export function couponLook(coupon: CouponInfo, active: number, isFromUser: boolean) {
  if (active === expired) return 'expired'
  if (isFromUser) return 'from-user'
  if (isVoucher(coupon)) return 'voucher'
  return coupon.threshold === 0 ? 'free' : 'threshold'
}

/** What has become of a coupon, as a stamp says it. */
export function couponStamp(active: number, useStatus?: number): string {
  const isGivenAway = useStatus === 15
  if (active === 1) return '已使用'
  if (active === expired) return isGivenAway ? '已转赠' : '已失效'
  return ''
}
