/** Amounts are in yuan, times are texts such as "2030-05-01 10:00:00", and flags are 1 or 0. */

export interface GiveGiftsGoods {
  skuId: number
  thumb: string
  goodsName: string
  skuName?: string
  price: number
  /** In one share. */
  goodsQty: number
}

export interface PackageProgress {
  /** A `PACKAGE_STATE`. */
  giftsState: number
  /** The number of shares: one for each receiver. */
  giftsNum: number
  receiveNum: number
}

/** A gift package as its giver sees it. */
export interface GiveGifts extends PackageProgress {
  giveGiftsNo: string
  /** A `PACKAGE_TYPE`. */
  giftsType: number
  giftsTypeName: string
  createTime: string
  /** When receiving ends. */
  endTime: string
  mysterious: number
  /** In a draw, receivers see the level of their prize. */
  levelMode: number
  /** Only the named receivers may receive. */
  specifyUser: number
  totalGoodsAmt: number
  totalEconomizePrice?: number
  totalPlatformPrice?: number
  payAmt: number
  payNo?: string
  /** Empty until the giver has chosen a box. */
  boxName?: string
  boxImageUrl?: string
  blessings?: string
  /** The giver's own title for the shared card. */
  customizeShare?: string
  giveGiftsDetails?: GiveGiftsGoods[]
}

export interface GiftPerson {
  userName: string
  userPhoto?: string
}

export interface GiftReceiver extends GiftPerson {
  uid: number
  userIdStr: string
}

export interface GiftOrderLine {
  id: number
  productImg: string
  productName: string
  skuName?: string
  price: number
  totalAmt: number
  qty: number
}

/** A received share becomes one order for each of its SKUs. */
export interface GiftOrder {
  skuId: number
  orderNo: string
  state: number
  stateName: string
  createTime: string
  orderDetails?: GiftOrderLine[]
}

export interface PrizeLevel {
  /** 1 is the best prize of a draw. */
  giftLevel?: number
  levelMode?: number
}
