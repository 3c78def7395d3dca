import {
  getOrderPromotionProductSkuInfo,
  getProductSkuInfo,
  getPromotionProductSkuInfo,
} from '@/service/product'
import type { PriceRange, ProductId, SkuInfo } from '@/service/product'
import { readAmount } from '../amount'
import { priceRange } from './chosen-sku'

interface Promotion {
  /** Load the SKUs at their add-on prices. */
  isPromotion?: boolean
  /** An order discount with prices of its own. */
  orderDiscountId?: ProductId
}

interface LoadedSkus {
  skuInfo: SkuInfo
  /** The price range under the promotion, if there is one. */
  prices?: PriceRange
}

/** Resolves with undefined when the order discount has no prices for the product. */
export async function loadSkus(
  goodsId: ProductId,
  { isPromotion, orderDiscountId }: Promotion,
): Promise<LoadedSkus | undefined> {
  if (isPromotion) {
    const skuInfo = await getPromotionProductSkuInfo(goodsId)
    return { skuInfo, prices: priceRange(skuInfo.skuList) }
  }
  const skuInfo = await getProductSkuInfo(goodsId, {}, true)
  if (!orderDiscountId) return { skuInfo }

  const discounts = await getOrderPromotionProductSkuInfo(goodsId, orderDiscountId)
  if (!discounts) return
  const discountPrices = new Map(discounts.map((sku) => [sku.skuId, sku.discountPrice]))
  const skuList = skuInfo.skuList.map((sku) => ({
    ...sku,
    price: readAmount(discountPrices.get(sku.skuId)) ?? sku.price,
  }))
  return { skuInfo: { ...skuInfo, skuList }, prices: priceRange(skuList) }
}
