import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { CAN_COMBINE_COUPONS, usableCoupons } from '../coupons/book.ts'
import { recordCodeOf } from '../coupons/coupon.ts'
import type { Coupon } from '../coupons/coupon.ts'
import type { CouponKind } from '../coupons/terms.ts'
import type { Goods } from './quote.ts'

/** A product takes one coupon of each kind. */
export type GoodsCoupons = Partial<Record<CouponKind, Coupon>>

/** What a request calls the coupon. */
export const keyOf = (coupon: Coupon) =>
  coupon.kind === 'gifted' ? recordCodeOf(coupon) : String(coupon.id)

export const couponValue = ({ platform, gifted }: GoodsCoupons) =>
  (platform?.value ?? 0) + (gifted?.value ?? 0)

export const listCoupons = (all: GoodsCoupons[]) =>
  all.flatMap((own) => Object.values(own).filter(Boolean))

/** The buyer's coupons that are valid for the product, the most valuable first. */
export const candidatesFor = ({ world, account }: Call<unknown>, goods: Goods, kind: CouponKind) =>
  goods.isDiscountable ? usableCoupons(world, account.uid, kind, goods.product, goods.amount) : []

/** The coupons that an order names for a product. */
export function requireCoupons(
  call: Call<unknown>,
  goods: Goods,
  keys: Partial<Record<CouponKind, number | string>>,
): GoodsCoupons {
  function find(kind: CouponKind) {
    if (!keys[kind]) return
    const coupon = candidatesFor(call, goods, kind).find((one) => keyOf(one) === String(keys[kind]))
    if (!coupon) throw new Refusal('优惠券已失效，请重新选择')
    return coupon
  }

  if (keys.platform && keys.gifted && !CAN_COMBINE_COUPONS) throw new Refusal('两种优惠券不可叠加')
  return { platform: find('platform'), gifted: find('gifted'), voucher: find('voucher') }
}

export function checkDistinct(all: GoodsCoupons[]) {
  const coupons = listCoupons(all)
  if (new Set(coupons).size < coupons.length) throw new Refusal('同一张优惠券只能使用一次')
}
