import type { ProductSku } from '@/service/product'
import type { QualifyingGoods } from '@/service/promotion'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Scheduled } from '../campaigns/schedule.ts'
import { findProduct } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { goodsRow } from '../catalogue/rows.ts'

/** Goods at exchange prices, for those who meet a campaign's condition. */
export interface ExchangeOffer extends Scheduled {
  id: number
  name: string
  goodsIds: number[]
  /** The exchange price as a part of the usual one. */
  rate: number
}

/** In yuan. */
export const exchangePrice = ({ rate }: ExchangeOffer, { price }: ProductSku) =>
  Math.round(price * rate)

export const lowestPrice = (offer: ExchangeOffer, { skuList }: Product) =>
  Math.min(...skuList.map((sku) => exchangePrice(offer, sku)))

export const productsOf = (world: World, ids: number[]) => ids.map((id) => findProduct(world, id)!)

/** These lists name two fields of a goods row differently. */
export function qualifyingRow(world: World, product: Product): QualifyingGoods {
  const row = goodsRow(product, now(world))
  return {
    ...row,
    specialStyle: row.isSpecialClothing,
    isSpecialClothing: undefined,
    totalSales: undefined,
  }
}
