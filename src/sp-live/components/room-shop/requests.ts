/*
 * Describes requests about one product; a purchase also says "buy" or "cart".
 */
import type { ProductId } from '@/service/product'

export interface GoodsRequest {
  productId: ProductId
}

export interface BuyRequest extends GoodsRequest {
  type: 'buy' | 'cart'
}
