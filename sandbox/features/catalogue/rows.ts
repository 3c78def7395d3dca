/*
 * Turns products into the answers that lists and the product page show. `offerOf` sums up the SKUs
 * into price ranges and total stock and adds the fields of the traits; `goodsRow` builds on it for
 * lists. The current time is passed in because the sale status depends on it.
 */
import type { ProductAnswer, SeckillGoods } from '@/service/product'
import { picture } from '../../pictures.ts'
import { saleStatus } from './products.ts'
import type { Product } from './products.ts'
import { traits } from './traits.ts'

/**
 * From this number on, sales are shown cut to whole thousands: 5999 sold reads 已售5000+.
 */
const bestseller = 5000

/** The fields that lists and the product page share. */
export function offerOf(product: Product, now: number) {
  const { title, sell, sold, skuList, startTime, endTime } = product
  const prices = skuList.map((sku) => sku.price)
  const marketPrices = skuList.map((sku) => sku.marketPrice!)
  const image = picture(`goods/${product.picture}.webp`)
  // The trait fields are spread last, so a trait can replace any field above them.
  return {
    title,
    sell,
    image,
    thumb: image,
    price: Math.min(...prices),
    maxPrice: Math.max(...prices),
    marketPrice: Math.min(...marketPrices),
    maxMarketPrice: Math.max(...marketPrices),
    stock: skuList.reduce((sum, sku) => sum + sku.stock, 0),
    sales: sold,
    cumulativeSalesInfo: sold < bestseller ? undefined : `已售${Math.floor(sold / 1000)}000+`,
    status: saleStatus(product, now),
    startTime,
    endTime,
    ...traitFields(product),
  }
}

/**
 * If two traits set the same field, the later one wins. Traits without an entry, such as campaign
 * names, add nothing.
 */
export const traitFields = (product: Product): Partial<ProductAnswer> =>
  Object.assign({}, ...product.traits.map((name) => traits[name]))

/** For wide frames, which would crop the square picture. */
export const widePicture = (product: Product) => picture(`goods-wide/${product.picture}.webp`)

export const videoOf = (product: Product) =>
  product.traits.includes('video') ? picture(`video/${product.picture}.mp4`) : undefined

/** A product in any list of goods. */
export const goodsRow = (product: Product, now: number): SeckillGoods => ({
  ...offerOf(product, now),
  id: product.id,
  totalSales: product.sold,
  brandName: 'QOV 自营',
  videoUrl: videoOf(product),
  goodsActivityLabels: product.labels.map((labelName) => ({ labelName })),
})
