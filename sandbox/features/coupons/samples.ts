/*
 * Builds the coupons and the give-away that a sandbox world starts with. Each coupon is made from
 * catalogue terms, an owner and an end time relative to the world's clock, and some are tied to
 * orders that already exist in the order book. The give-away refers to its coupon by id, which it
 * finds by building the same list again.
 */
import { STATE_END } from '@/constants/order'
import { day } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { COUPONS } from './catalogue.ts'
import type { Coupon, Give } from './coupon.ts'
import type { CouponTerms } from './terms.ts'

export const SAMPLE_GIVE_CODE = '7c1e0b52a9d34f68'

/** 林木 holds every kind in every state, 阿岚 some to give away; the others start without any. */
export function sampleCoupons(world: World): Coupon[] {
  // A negative `daysLeft` gives a coupon that has expired, and 0.6 leaves it 14.4 hours. `more` is
  // spread last, so it wins over the terms.
  const held = (uid: number, terms: CouponTerms, daysLeft: number, more?: Partial<Coupon>) => ({
    ...terms,
    uid,
    endTime: now(world) + daysLeft * day,
    ...more,
  })
  const orderNo = ordersOf(world, 6022).find(({ state }) => state === STATE_END)?.orderNo
  const withVoucher = ordersOf(world, 6022).find(({ offers }) => offers?.stepAwards)?.orderNo
  const giverName = '阿岚'
  // Ids follow the position in this list: the row with the give code is the sixteenth, so it gets
  // 501 + 15 = 516. Inserting a row shifts the ids of those after it.
  return [
    held(6022, COUPONS.members, 21),
    held(6022, COUPONS.members, 21),
    held(6022, COUPONS.autumn, 6),
    held(6022, COUPONS.shoes, 12),
    held(6022, COUPONS.handCream, 25),
    held(6022, COUPONS.thanks, 0.6, { giverName }),
    held(6022, COUPONS.favourites, 9.3, { giverName }),
    held(6022, COUPONS.members, -9, { orderNo }),
    held(6022, COUPONS.thanks, -16, { giverName, orderNo }),
    held(6022, COUPONS.handCream, -3, { orderNo: withVoucher }),
    held(6022, COUPONS.autumn, -4),
    held(6022, COUPONS.handCream, -30),
    held(6022, COUPONS.thanks, -2, { giverName }),
    held(6023, COUPONS.thanks, 13),
    held(6023, COUPONS.thanks, 13),
    held(6023, COUPONS.thanks, 13, { giveCode: SAMPLE_GIVE_CODE }),
    held(6020, COUPONS.handCream, -5, { orderNo: 'Q60208991' }),
  ].map((coupon, index) => ({ ...coupon, id: 501 + index }))
}

/** The sample coupon that 阿岚 is giving away. */
export const givenSampleId = (world: World) =>
  sampleCoupons(world).find(({ giveCode }) => giveCode === SAMPLE_GIVE_CODE)!.id

export const sampleGives = (world: World): Give[] => [
  {
    code: SAMPLE_GIVE_CODE,
    giverUid: 6023,
    giverName: '阿岚',
    couponIds: [givenSampleId(world)],
    period: 72,
    deadline: now(world) + 3 * day,
  },
]
