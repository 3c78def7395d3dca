import type { receiveCoupon, requestProductCoupons } from '@/service/coupon'
import { COUPON_LIMIT_REACHED } from '@/service/coupon/codes'
import type { couponReceives, getCouponGiftList } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import type { Product } from '../catalogue/products.ts'
import { couponsOf, grantCoupon } from './book.ts'
import { COUPONS } from './catalogue.ts'
import { describeOffer } from './describe.ts'
import { appliesTo } from './terms.ts'
import type { CouponTerms } from './terms.ts'

/** The coupons on product pages, by category. */
const offers: Record<string, CouponTerms[]> = {
  包袋: [COUPONS.bags, COUPONS.newcomer, COUPONS.cleaningSet],
  美妆: [COUPONS.beauty, COUPONS.newcomer],
  配饰: [COUPONS.newcomer],
}

const offersFor = (product: Product) =>
  (offers[product.category] ?? []).filter((terms) => appliesTo(terms, product))

export const giftCouponsOf = (product: Product) =>
  offersFor(product)
    .filter(({ kind }) => kind === 'voucher')
    .map(describeOffer)

/** A user gets each offer once. Returns the number of newly received coupons. */
function receive({ world, account: { uid } }: Call<unknown>, ids: number[]): number {
  const isNew = ({ kind, couponId }: CouponTerms) =>
    !couponsOf(world, uid, kind).some((held) => held.couponId === couponId)
  const offered = [...new Set(Object.values(offers).flat())]
  const received = offered.filter((terms) => ids.includes(terms.couponId) && isNew(terms))
  for (const terms of received) grantCoupon(world, uid, terms)
  return received.length
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/seckill_goods/coupon_list': (
    call: ProductCall,
  ): Answer<typeof requestProductCoupons> => offersFor(requireProduct(call)).map(describeOffer),

  'GET /pym-marketing/api/transform/seckill_goods/coupon_gift_list': (
    call: ProductCall,
  ): Answer<typeof getCouponGiftList> => giftCouponsOf(requireProduct(call)),

  'POST /pym-marketing/api/auth/coupon/receive'(
    call: Call<{ couponId: string }>,
  ): Answer<typeof receiveCoupon> {
    if (!receive(call, [Number(call.fields.couponId)])) {
      throw new Refusal('您已领取过该优惠券', COUPON_LIMIT_REACHED)
    }
  },

  'POST /pym-marketing/api/auth/coupon/receives': (
    call: Call<{ couponIds: number[] }>,
  ): Answer<typeof couponReceives> => receive(call, call.fields.couponIds),
}
