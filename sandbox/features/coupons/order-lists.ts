/*
 * Answers the calls that list an account's coupons for the goods of an order. Three endpoints
 * share one routine and differ only in the kind of coupon they pass to it. The routine fetches the
 * available coupons of that kind once, then judges them separately for each product by its total
 * price. A fourth endpoint needs no input and returns a constant.
 */
import type {
  CouponPurchase,
  getCouponListForOrder,
  getCouponWithUse,
  getShopkeeperCouponListForOrder,
  OrderCoupons,
} from '@/service/coupon'
import type { getGiftCouponList } from '@/service/order'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { findProduct } from '../catalogue/products.ts'
import { availableCoupons, CAN_COMBINE_COUPONS } from './book.ts'
import { recordCodeOf } from './coupon.ts'
import { describeCoupon } from './describe.ts'
import { fitsPurchase } from './terms.ts'
import type { CouponKind } from './terms.ts'

type ListCall = Call<{
  buyData: CouponPurchase[]
  filterDisabled?: boolean
  useCouponIds?: number[]
  useRedEnvelopeCodes?: string[]
}>

/** For each product: the coupons that fit it, then those that don't. */
function listForOrder({ world, account, fields, now }: ListCall, kind: CouponKind): OrderCoupons {
  const { buyData, filterDisabled, useCouponIds = [], useRedEnvelopeCodes = [] } = fields
  // Fetched once for the whole call; `listFor` maps it to new objects, so one product's `disabled`
  // doesn't leak into another's list.
  const held = availableCoupons(world, account.uid, kind)

  function listFor({ goodsId, totalPrice }: CouponPurchase) {
    // An unknown product doesn't fail the call: all its coupons come out disabled, or are dropped
    // when `filterDisabled` is set.
    const product = findProduct(world, Number(goodsId))
    const amount = cents(totalPrice)
    return held
      .map((coupon) => ({
        ...describeCoupon(coupon, now),
        disabled: !product || !fitsPurchase(coupon, product, amount),
        whetherUse:
          useCouponIds.includes(coupon.id) || useRedEnvelopeCodes.includes(recordCodeOf(coupon)),
      }))
      .filter(({ disabled }) => !(filterDisabled && disabled))
      .sort((one, other) => Number(one.disabled) - Number(other.disabled))
  }

  // The result is keyed by `goodsId`, so of two purchases with the same one, only the last keeps
  // its list.
  return Object.fromEntries(buyData.map((purchase) => [purchase.goodsId, listFor(purchase)]))
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/seckill_goods/available_coupon_list': (
    call: ListCall,
  ): Answer<typeof getCouponListForOrder> => listForOrder(call, 'platform'),

  'POST /pym-activity/api/auth/user/lucky/red/envelope/page': (
    call: ListCall,
  ): Answer<typeof getShopkeeperCouponListForOrder> => listForOrder(call, 'gifted'),

  'POST /pym-marketing/api/auth/seckill_goods/available_coupon_gift_list': (
    call: ListCall,
  ): Answer<typeof getGiftCouponList> => listForOrder(call, 'voucher'),

  'GET /pym-marketing/api/auth/coupon/superposition': (): Answer<typeof getCouponWithUse> =>
    CAN_COMBINE_COUPONS,
}
