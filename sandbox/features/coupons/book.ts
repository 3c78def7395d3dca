import { day } from '../../durations.ts'
import { worldEvent } from '../../events.ts'
import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Product } from '../catalogue/products.ts'
import { orderCancelled } from '../orders/order-events.ts'
import { isAvailable } from './coupon.ts'
import type { Coupon } from './coupon.ts'
import { sampleCoupons } from './samples.ts'
import { fitsPurchase } from './terms.ts'
import type { CouponKind, CouponTerms } from './terms.ts'

/** One product can take a platform coupon and a gifted one together. */
export const CAN_COMBINE_COUPONS = true

/** Every coupon of every user, the oldest first. */
export const coupons = table('coupons', sampleCoupons)

export const couponGranted = worldEvent<[coupon: Coupon]>()

export const couponsOf = (world: World, uid: number, kind: CouponKind) =>
  coupons(world).filter((coupon) => coupon.uid === uid && coupon.kind === kind)

/** The coupons that a user can still spend: the most valuable first, then the first to lapse. */
export const availableCoupons = (world: World, uid: number, kind: CouponKind) =>
  couponsOf(world, uid, kind)
    .filter((coupon) => isAvailable(coupon, now(world)))
    .sort((one, other) => other.value - one.value || one.endTime - other.endTime)

/** Those of `availableCoupons` that are valid for a product bought for `amount` cents. */
export const usableCoupons = (
  world: World,
  uid: number,
  kind: CouponKind,
  product: Product,
  amount: number,
) => availableCoupons(world, uid, kind).filter((coupon) => fitsPurchase(coupon, product, amount))

/** Gives a user a new coupon, such as a prize. The shop's own terms are in `COUPONS`. */
export function grantCoupon(world: World, uid: number, terms: CouponTerms, more?: Partial<Coupon>) {
  const id = (coupons(world).at(-1)?.id ?? 0) + 1
  const coupon: Coupon = { ...terms, id, uid, endTime: now(world) + terms.days * day, ...more }
  coupons(world).push(coupon)
  couponGranted.emit(world, coupon)
  return coupon
}

/** Spends a coupon on an order. It comes back when that order is cancelled. */
export function useCoupon(world: World, coupon: Coupon, orderNo: string) {
  if (!isAvailable(coupon, now(world))) throw new Refusal('优惠券已失效，请重新选择')
  coupon.orderNo = orderNo
}

orderCancelled.on((world, { orderNo }) => {
  for (const coupon of coupons(world)) {
    if (coupon.orderNo === orderNo) delete coupon.orderNo
  }
})
