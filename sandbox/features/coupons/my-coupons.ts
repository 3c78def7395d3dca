import type { couponUseCheck } from '@/service/coupon'
import { COUPON_STATE, COUPON_TYPE } from '@/service/coupon/codes'
import type { couponList, shopkeeperCouponList } from '@/service/user/user'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { coupons, couponsOf } from './book.ts'
import { isAvailable, isLapsed } from './coupon.ts'
import type { Coupon } from './coupon.ts'
import { describeCoupon } from './describe.ts'
import type { CouponKind } from './terms.ts'

type ListCall = Call<Paging & { type: number; couponType?: number | '' }>

function stateOf(coupon: Coupon, now: number) {
  if (coupon.orderNo) return COUPON_STATE.USED
  return isLapsed(coupon, now) ? COUPON_STATE.EXPIRED : COUPON_STATE.USABLE
}

function list({ world, account, fields, now }: ListCall, kind: CouponKind) {
  const rows = couponsOf(world, account.uid, kind)
    .filter((coupon) => stateOf(coupon, now) === Number(fields.type))
    .map((coupon) => describeCoupon(coupon, now))
  return pageOf(rows.reverse(), fields)
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/coupon/list': (call: ListCall): Answer<typeof couponList> =>
    list(call, call.fields.couponType === COUPON_TYPE.VOUCHER ? 'voucher' : 'platform'),

  'POST /pym-activity/api/auth/user/lucky/red/envelope/list': (
    call: ListCall,
  ): Answer<typeof shopkeeperCouponList> => list(call, 'gifted'),

  'GET /pym-marketing/api/auth/coupon/use_type_check'({
    world,
    account,
    fields,
    now,
  }: Call<{ couponId: string }>): Answer<typeof couponUseCheck> {
    const held = coupons(world).filter(
      ({ uid, couponId }) => uid === account.uid && couponId === Number(fields.couponId),
    )
    if (held.some((coupon) => isAvailable(coupon, now))) return
    const isBeingGiven = held.some((coupon) => stateOf(coupon, now) === COUPON_STATE.USABLE)
    throw new Refusal(isBeingGiven ? '优惠券转赠中，暂不能使用' : '优惠券已失效')
  },
}
