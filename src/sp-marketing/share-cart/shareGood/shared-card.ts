import type { SharedGoodsEntry } from '@/service/share-cart'

/** A card's result after adding all goods to the cart. */
export const ADD_STATE = { NONE: 0, ADDED: 1, FAILED: 2 } as const

export interface SharedCard extends SharedGoodsEntry {
  skuName?: string
  image?: string
  addState: (typeof ADD_STATE)[keyof typeof ADD_STATE]
}

export const cardOf = (entry: SharedGoodsEntry): SharedCard => ({
  ...entry,
  skuName: entry.skuPropertiesName,
  image: entry.thumb,
  addState: ADD_STATE.NONE,
})
