import type { ProductSku } from '@/service/product'
import type { Product } from '../catalogue/products.ts'

interface ExchangeOffer {
  goodsIds: number[]
  /** The exchange price as a part of the usual one. */
  rate: number
}

/** What can be bought together with a cart line, by the id of the line's exchange promotion. */
export const exchangeOffers: Record<number, ExchangeOffer> = {
  1: { goodsIds: [1024, 1116, 1127, 1417], rate: 0.5 },
  2: { goodsIds: [1127, 1327, 1408], rate: 0.6 },
}

/** What can be bought alone after enough orders, by the id of the order discount. */
export const orderDiscountOffers: Record<number, ExchangeOffer> = {
  1: { goodsIds: [1305, 1324, 1407, 1415], rate: 0.5 },
}

/** In yuan; undefined when the offer doesn't have the product. */
export const exchangePrice = (
  offer: ExchangeOffer | undefined,
  { id }: Product,
  sku: ProductSku,
) => (offer?.goodsIds.includes(id) ? Math.round(sku.price * offer.rate) : undefined)
