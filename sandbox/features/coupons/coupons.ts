import type { CouponInfo, receiveCoupon, requestProductCoupons } from '@/service/coupon'
import type { couponReceives, getCouponGiftList } from '@/service/product'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { table } from '../../world.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import type { Product } from '../catalogue/products.ts'

type Coupon = CouponInfo & { id: number }

const giftVoucher = 2

const newcomer: Coupon = {
  id: 1,
  couponName: '全场通用券',
  threshold: 0,
  discountPrice: 20,
  useTimeType: 1,
  useDays: 7,
}

const reduction = (
  id: number,
  category: string,
  conditionPrice: number,
  discountPrice: number,
) => ({
  id,
  couponName: `${category}专享券`,
  threshold: 1,
  conditionPrice,
  discountPrice,
  useTimeType: 1,
  useDays: 15,
  goodsScope: 1,
  description: `限${category}使用，每笔订单限用一张，不与其他平台券叠加。`,
})

const cleaningVoucher = (): Coupon => ({
  id: 3,
  couponType: giftVoucher,
  couponName: '皮具清洁套装',
  icon: picture('goods/brush-set.webp'),
  giftWorth: 59,
  useTimeStr: '随订单一起发出，赠完为止',
  useType: 1,
})

/** Coupons by product category. */
const offers = (): Record<string, Coupon[]> => ({
  包袋: [reduction(2, '包袋', 599, 60), newcomer, cleaningVoucher()],
  美妆: [reduction(4, '美妆', 300, 40), newcomer],
  配饰: [newcomer],
})

const couponsOf = ({ category, skuList }: Product) =>
  skuList[0]!.skuPointsInfo ? [] : (offers()[category] ?? [])

export const giftCouponsOf = (product: Product) =>
  couponsOf(product).filter(({ couponType }) => couponType === giftVoucher)

/** Received coupon ids by uid. */
const receipts = table('couponReceipts', (): Record<number, number[]> => ({}))

/** A user gets each coupon once. Returns the number of newly received ones. */
function receive({ world, account }: Call<unknown>, ids: number[]): number {
  const known = Object.values(offers()).flat()
  const held = (receipts(world)[account.uid] ??= [])
  const fresh = new Set(
    ids.filter((id) => !held.includes(id) && known.some((one) => one.id === id)),
  )
  held.push(...fresh)
  return fresh.size
}

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/seckill_goods/coupon_list': (
    call: ProductCall,
  ): Answer<typeof requestProductCoupons> => couponsOf(requireProduct(call)),

  'GET /pym-marketing/api/transform/seckill_goods/coupon_gift_list': (
    call: ProductCall,
  ): Answer<typeof getCouponGiftList> => giftCouponsOf(requireProduct(call)),

  'POST /pym-marketing/api/auth/coupon/receive'(
    call: Call<{ couponId: string }>,
  ): Answer<typeof receiveCoupon> {
    if (!receive(call, [Number(call.fields.couponId)])) {
      throw new Refusal('您已领取过该优惠券', 400)
    }
  },

  'POST /pym-marketing/api/auth/coupon/receives': (
    call: Call<{ couponIds: number[] }>,
  ): Answer<typeof couponReceives> => receive(call, call.fields.couponIds),
}
