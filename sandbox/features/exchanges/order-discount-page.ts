/*
 * Answers the pages of the order discounts, from the hint on a product to the exchange prices and
 * the shopper's progress. Campaign data comes from the discount list, prices from the shared
 * exchange functions, and progress from the paid orders. It also completes an order's detail: the
 * discount id noted there at payment is turned into its terms.
 */
import { EXCHANGE_STATE, GOODS_SCOPE } from '@/service/offer-codes'
import type { requestOrderDiscountProgress } from '@/service/cart/order-discount'
import type { getDetail, getProducts } from '@/service/order-discount'
import type { getOrderPromotion, getOrderPromotionProductSkuInfo } from '@/service/product'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { phaseOf, timeTexts } from '../campaigns/schedule.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { offerOf } from '../catalogue/rows.ts'
import { orderDetailed } from '../orders/order-events.ts'
import { progressOf } from './allowance.ts'
import { exchangePrice, lowestPrice, productsOf, qualifyingRow } from './exchange-offer.ts'
import { orderDiscountFor, requireOrderDiscount } from './order-discounts.ts'
import type { OrderDiscount } from './order-discounts.ts'

/**
 * The threshold is in `payAmount` or `productQty`, depending on `activityType`; the other one is
 * undefined.
 */
const termsOf = ({ id, activityType, payAmount, productQty }: OrderDiscount) => ({
  id,
  activityType,
  payAmount,
  productQty,
})

const rules =
  '<p>活动期间付款的订单计入门槛，运费不计；取消订单后，换购资格相应收回。</p><p>换购商品单独下单，不使用优惠券和积分。</p>'

// Orders that raised no allowance are left as they are. For the rest the terms go on the first
// product alone, so the answer must already hold its products when this handler runs.
orderDetailed.on((_world, { offers }, answer) => {
  if (!offers?.orderDiscountId) return
  answer.products![0]!.fullAmountActivityVo = termsOf(requireOrderDiscount(offers.orderDiscountId))
})

export const endpoints: Endpoints = {
  'GET /pym-activity/api/auth/full_amount_discount/simple/:goodsId'(
    call: ProductCall,
  ): Answer<typeof getOrderPromotion> {
    // The lookup needs a running discount that lists the product in `countedIds`. Discount 2
    // counts the whole shop and has no such list, so it is never hinted at here and the answer can
    // be null.
    const discount = orderDiscountFor(requireProduct(call).id)
    return discount ? termsOf(discount) : null
  },

  'GET /pym-activity/api/full_amount_discount/detail/:id'({
    world,
    fields,
  }: Call): Answer<typeof getDetail> {
    const discount = requireOrderDiscount(fields.id)
    // Without `countedIds` the scope is the whole shop and the goods list stays empty, so the page
    // has to go by `goodsScope` and not take the empty list for "no goods".
    const { name, subName, cover, countedIds } = discount
    return {
      ...termsOf(discount),
      name,
      subName,
      image: cover && picture(cover),
      state: EXCHANGE_STATE[phaseOf(world, discount)],
      ...timeTexts(world, discount),
      goodsScope: countedIds ? GOODS_SCOPE.LISTED : GOODS_SCOPE.WHOLE_SHOP,
      goodsList: productsOf(world, countedIds ?? []).map((product) =>
        qualifyingRow(world, product),
      ),
      content: rules,
    }
  },

  'GET /pym-activity/api/full_amount_discount/sale_goods/:id'({
    world,
    now,
    fields,
  }: Call): Answer<typeof getProducts> {
    const discount = requireOrderDiscount(fields.id)
    // `id` and `price` come after the spread so that the lowest exchange price replaces the usual
    // one.
    return productsOf(world, discount.goodsIds).map((product) => ({
      ...offerOf(product, now),
      id: product.id,
      price: lowestPrice(discount, product),
    }))
  },

  'GET /pym-activity/api/auth/full_amount_discount/token/:id': ({
    world,
    account,
    fields,
  }: Call): Answer<typeof requestOrderDiscountProgress> =>
    progressOf(world, account.uid, requireOrderDiscount(fields.id)),

  'GET /pym-activity/api/auth/full_amount_discount/sale_goods/sku_list'(
    call: Call<{ goodsId: string; id: string }>,
  ): Answer<typeof getOrderPromotionProductSkuInfo> {
    // `id` is the discount's here, and `goodsId` the product's.
    const discount = requireOrderDiscount(call.fields.id)
    const { id, skuList } = requireProduct(call)
    // A product that this discount does not sell gets null, not a refusal.
    if (!discount.goodsIds.includes(id)) return null
    // Only the reduced prices are sent, keyed by `skuId`. At a rate of 0.5, a price of 89 gives
    // 44.5, which rounds up to 45.
    return skuList.map((sku) => ({ skuId: sku.skuId, discountPrice: exchangePrice(discount, sku) }))
  },
}
