import type {
  CouponGoodsQuery,
  getCouponGoodsList,
  getCouponSpecifyBrandGoodsList,
  getCouponSpecifyBrandList,
  getCouponSpecifyGoodsList,
} from '@/service/coupon'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import { picture } from '../../pictures.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'
import { coupons } from './book.ts'
import { COUPONS } from './catalogue.ts'
import { couponsCodeOf } from './coupon.ts'
import { appliesTo, isOfBrand } from './terms.ts'
import type { CouponTerms } from './terms.ts'

/** `key` is a coupon's id or its code. Prizes have terms that are not among the shop's own. */
function requireTerms(world: World, key: string) {
  const known: CouponTerms[] = [...Object.values(COUPONS), ...coupons(world)]
  const terms = known.find((one) => [String(one.couponId), couponsCodeOf(one)].includes(key))
  if (!terms) throw new Refusal('优惠券不存在')
  return terms
}

const goodsWhere = (world: World, matches: (product: Product) => boolean) =>
  shopGoods(world)
    .filter(matches)
    .map((product) => ({
      ...goodsRow(product, now(world)),
      title: product.title,
      thumb: picture(`goods/${product.picture}.webp`),
      price: Math.min(...product.skuList.map(({ price }) => price)),
    }))

function pageWhere(
  { world, fields }: Call<CouponGoodsQuery>,
  matches: (product: Product) => boolean,
) {
  const { list, total } = pageOf(goodsWhere(world, matches), fields)
  return { list, pages: Math.ceil(total / fields.pageSize) }
}

export const endpoints: Endpoints = {
  'POST /pym-marketing/api/auth/coupon/goods/list'({
    world,
    fields,
  }: Call<{ couponId: string }>): Answer<typeof getCouponGoodsList> {
    const terms = requireTerms(world, String(fields.couponId))
    return goodsWhere(world, (product) => appliesTo(terms, product))
  },

  'POST /pym-activity/api/auth/store/lucky/red/envelope/specify/goods/list'(
    call: Call<CouponGoodsQuery>,
  ): Answer<typeof getCouponSpecifyGoodsList> {
    const terms = requireTerms(call.world, call.fields.couponsCode)
    return pageWhere(
      call,
      (product) => terms.goodsIds?.includes(product.id) ?? appliesTo(terms, product),
    )
  },

  'POST /pym-activity/api/auth/store/lucky/red/envelope/specify/goods/brand/list'({
    world,
    fields,
  }: Call<{ couponsCode: string }>): Answer<typeof getCouponSpecifyBrandList> {
    const { brands = [] } = requireTerms(world, fields.couponsCode)
    return brands.map((brand) => ({ brandCode: brand, brandName: brand }))
  },

  'POST /pym-marketing/api/auth/goods/list/by_brand_code': (
    call: Call<CouponGoodsQuery>,
  ): Answer<typeof getCouponSpecifyBrandGoodsList> =>
    pageWhere(call, (product) => isOfBrand(product, call.fields.brandCode)),
}
