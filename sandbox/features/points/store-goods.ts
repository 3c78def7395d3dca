/** Goods of the points store that are sent from the shop's stock. */
export interface StoreGoods {
  id: number
  skuId: number
  points: number
  /** The price in points while a limited-time offer runs. */
  reducedPoints?: number
  /** The yuan to pay besides the points. */
  exchangePrice?: number
  /** The most that one user may exchange. */
  quota?: number
}

export const storeGoods: StoreGoods[] = [
  { id: 1, skuId: 140801, points: 950, quota: 2 },
  { id: 2, skuId: 111301, points: 600, exchangePrice: 69.9 },
  { id: 3, skuId: 130501, points: 2190, reducedPoints: 1500, quota: 1 },
]
