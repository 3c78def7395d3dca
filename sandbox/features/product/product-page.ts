/*
 * Serves the calls of a product's page: details, SKUs, labels, card style and the sale reminder.
 * Most handlers start with `requireProduct` and then pick fields from the product. The detail
 * answer joins the shared description, which is the same for everyone, with the caller's own
 * reminder, wish and purchase count.
 */
import type {
  collectionShade,
  getProductCardStyle,
  getProductLabels,
  getProductSkuInfo,
  isGoodExtends,
  queryProductDetail,
  remind,
} from '@/service/product'
import { SALE_STATUS } from '@/service/product/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Endpoints } from '../../gateway/call.ts'
import { requireProduct } from '../catalogue/product-call.ts'
import type { ProductCall } from '../catalogue/product-call.ts'
import { saleStatus } from '../catalogue/products.ts'
import { boughtNumber } from '../checkout/purchase-checks.ts'
import { productDetail } from './detail.ts'
import { addReminder, isReminded } from './reminders.ts'
import { anniversaryStyle, flashSaleStyle } from './styles.ts'
import { isWished } from './wishes.ts'

export const endpoints: Endpoints = {
  'GET /pym-marketing/api/transform/seckill_goods/detail'(
    call: ProductCall,
  ): Answer<typeof queryProductDetail> {
    const product = requireProduct(call)
    // The caller's fields come last, so they win over any of the same name in the shared detail.
    // `isRemind` and `hasWish` are 0 or 1, and 0 when nobody is logged in.
    return {
      ...productDetail(product, call.now),
      isRemind: isReminded(call, product.id),
      hasWish: isWished(call, product.id),
      buyNum: boughtNumber(call, product.id),
    }
  },

  'POST /pym-marketing/api/auth/seckill_goods/remind'(call: ProductCall): Answer<typeof remind> {
    const product = requireProduct(call)
    // Checked before anything is stored, so a reminder is only kept for a sale that is still to
    // come.
    if (saleStatus(product, call.now) !== SALE_STATUS.UPCOMING) throw new Refusal('商品已开售')
    // Asking twice is harmless, because `addReminder` stores an id once.
    addReminder(call, product.id)
  },

  'GET /pym-marketing/api/transform/seckill_goods/sku_list'(
    call: ProductCall,
  ): Answer<typeof getProductSkuInfo> {
    // Sends just these two fields, not the whole catalogue product.
    const { attrList, skuList } = requireProduct(call)
    return { attrList, skuList }
  },

  'GET /pym-marketing/api/transform/seckill_goods/label'(
    call: ProductCall,
  ): Answer<typeof getProductLabels> {
    return requireProduct(call).labels.map((labelName) => ({ labelName }))
  },

  'GET /pym-marketing/api/transform/seckill_goods/card_style'(
    call: ProductCall,
  ): Answer<typeof getProductCardStyle> {
    const { labels, traits } = requireProduct(call)
    // The trait is tested first, so an anniversary product that also has the flash-sale label gets
    // the anniversary style. A product with neither gets null.
    if (traits.includes('anniversary')) return anniversaryStyle
    return labels.includes('限时直降') ? flashSaleStyle : null
  },

  /** 1 hides the licences. */
  'GET /pym-marketing/api/transform/seckill_goods/flag': (
    call: ProductCall,
  ): Answer<typeof isGoodExtends> => Number(requireProduct(call).category !== '美妆'),

  'POST /pym-user/api/auth/report/collection/shade': (): Answer<typeof collectionShade> => null,
}
