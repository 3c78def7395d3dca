/*
 * Serves the parts of a product page, each from its own route. Those that need the product fetch
 * it through demandProduct and derive their answer from it and, where the sale matters, from the
 * time of the call. The detail route also adds what the caller has done: reminders, wishes and
 * purchases.
 */
import type { CardStyle, ProductAnswer, SkuInfo } from '@/service/product'
import { productDetail } from '../catalogue/detail.ts'
import { saleStatus } from '../catalogue/products.ts'
import { anniversaryStyle, flashSaleStyle } from '../catalogue/styles.ts'
import { Refusal } from './call.ts'
import type { Endpoints } from './call.ts'
import { demandProduct } from './product-call.ts'
import type { ProductCall } from './product-call.ts'
import { boughtNumber } from './purchase-checks.ts'
import { addReminder, isReminded } from './reminders.ts'
import { isWished } from './wishes.ts'

export const productPage: Endpoints = {
  'GET /pym-marketing/api/transform/seckill_goods/detail'(call: ProductCall): ProductAnswer {
    const product = demandProduct(call)
    // The caller's own values come after the spread, so they win over equal names in the product
    // detail.
    return {
      ...productDetail(product, call.now),
      isRemind: isReminded(call, product.id),
      hasWish: isWished(call, product.id),
      buyNum: boughtNumber(call, product.id),
    }
  },

  'POST /pym-marketing/api/auth/seckill_goods/remind'(call: ProductCall): null {
    const product = demandProduct(call)
    // A reminder is taken in status 20 alone; in any other the sale counts as begun.
    if (saleStatus(product, call.now) !== 20) throw new Refusal('商品已开售')
    addReminder(call, product.id)
    return null
  },

  'GET /pym-marketing/api/transform/seckill_goods/sku_list'(call: ProductCall): SkuInfo {
    const { attrList, skuList } = demandProduct(call)
    return { attrList, skuList }
  },

  'GET /pym-marketing/api/transform/seckill_goods/label'(
    call: ProductCall,
  ): { labelName: string }[] {
    return demandProduct(call).labels.map((labelName) => ({ labelName }))
  },

  'GET /pym-marketing/api/transform/seckill_goods/card_style'(call: ProductCall): CardStyle | null {
    const { labels, terms } = demandProduct(call)
    // Comes first, so a product with both the anniversary term and the flash sale label gets the
    // anniversary style.
    if (terms.includes('anniversary')) return anniversaryStyle
    return labels.includes('限时直降') ? flashSaleStyle : null
  },

  /** 1 hides the licences. */
  'GET /pym-marketing/api/transform/seckill_goods/flag': (call: ProductCall): number =>
    Number(demandProduct(call).category !== '美妆'),

  /** Bags come in a gift box. */
  'GET /pym-marketing/api/auth/seckill_goods/whether/gift_goods'(call: ProductCall): boolean {
    const product = demandProduct(call)
    const { category, labels, skuList } = product
    const hasBox = category === '包袋' || labels.includes('送礼佳选')
    // All three must hold: a bag whose first SKU has points info gets no box, nor does one outside
    // status 30. The list needs at least one SKU once hasBox is true.
    return hasBox && !skuList[0]!.skuPointsInfo && saleStatus(product, call.now) === 30
  },

  'POST /pym-user/api/auth/report/collection/shade': (): null => null,
}
