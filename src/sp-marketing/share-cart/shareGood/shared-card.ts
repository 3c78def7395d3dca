import type { SharedGoodsEntry } from '@/service/share-cart'

export interface SharedCard extends SharedGoodsEntry {
  skuName?: string
  image?: string
  /** How the attempt to add everything went: 1 this is in the cart, 2 it isn't. */
  addState: 0 | 1 | 2
}

export const cardOf = (entry: SharedGoodsEntry): SharedCard => ({
  ...entry,
  skuName: entry.skuPropertiesName,
  image: entry.thumb,
  addState: 0,
})
