import type { PricingChoices } from '@/service/cart'
import type { Call } from '../../gateway/call.ts'
import { yuan } from '../../money.ts'
import { CAN_COMBINE_COUPONS } from '../coupons/book.ts'
import { recordCodeOf } from '../coupons/coupon.ts'
import type { Coupon } from '../coupons/coupon.ts'
import { fitsPurchase } from '../coupons/terms.ts'
import { candidatesFor, keyOf } from './goods-coupons.ts'
import type { GoodsCoupons } from './goods-coupons.ts'
import type { Goods } from './quote.ts'

type Kind = 'platform' | 'gifted'

/** The coupon that the request names for each product; one that matches none stands for "none". */
function selectionsOf({ selectCoupons = [], selectLuckyRedEnvelopes = [] }: PricingChoices) {
  return {
    platform: new Map(selectCoupons.map((one) => [Number(one.goodsId), String(one.couponId)])),
    gifted: new Map(
      selectLuckyRedEnvelopes.map((one) => [Number(one.goodsId), String(one.redEnvelopeCode)]),
    ),
  }
}

/** Each of the two has to reach its threshold after the other. */
function goTogether({ product, amount }: Goods, coupon: Coupon, other?: Coupon) {
  if (!other) return true
  return (
    CAN_COMBINE_COUPONS &&
    fitsPurchase(coupon, product, amount - other.value) &&
    fitsPurchase(other, product, amount - coupon.value)
  )
}

/** Follows the request's choices, then gives each other product the best coupons that are left. */
export function chooseCoupons(call: Call<PricingChoices>, goods: Goods[]): GoodsCoupons[] {
  const selections = selectionsOf(call.fields)
  const { useCouponIds = [], useRedEnvelopeCodes = [] } = call.fields
  // The confirm page lists the other consignee's coupons here. The live room lists the order's own,
  // and names no platform coupon when it wants the best one picked anew.
  const listsOwn = selections.gifted.size > selections.platform.size
  const taken = new Set(listsOwn ? [] : [...useCouponIds, ...useRedEnvelopeCodes].map(String))
  const chosen = goods.map((): GoodsCoupons => ({}))

  function choose(kind: Kind, index: number, suits: (coupon: Coupon) => boolean) {
    const coupon = candidatesFor(call, goods[index]!, kind).find(suits)
    if (!coupon) return
    chosen[index]![kind] = coupon
    taken.add(keyOf(coupon))
  }

  const slots = goods.flatMap(({ product }, index) =>
    (['platform', 'gifted'] as const).map((kind) => ({
      kind,
      index,
      selected: selections[kind].get(product.id),
    })),
  )
  for (const { kind, index, selected } of slots) {
    if (selected) choose(kind, index, (coupon) => keyOf(coupon) === selected)
  }
  for (const { kind, index } of slots.filter(({ selected }) => !selected)) {
    const other = chosen[index]![kind === 'platform' ? 'gifted' : 'platform']
    const isFree = (coupon: Coupon) =>
      !taken.has(keyOf(coupon)) && goTogether(goods[index]!, coupon, other)
    choose(kind, index, isFree)
  }
  return chosen
}

export function describeCoupons(
  call: Call<unknown>,
  goods: Goods,
  { platform, gifted }: GoodsCoupons,
) {
  return {
    platformUsableCoupon: candidatesFor(call, goods, 'platform').length > 0,
    useCouponId: platform?.id,
    useCouponAmt: platform && yuan(platform.value),
    userUsableCoupon: candidatesFor(call, goods, 'gifted').length > 0,
    redEnvelopeCode: gifted && recordCodeOf(gifted),
    redEnvelopeAmt: gifted && yuan(gifted.value),
    shopUserName: gifted?.giverName,
    platformUsableCouponGift: candidatesFor(call, goods, 'voucher').length > 0,
  }
}
