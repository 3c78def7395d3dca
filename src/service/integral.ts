import { service } from '@/framework'

/** Goods of the points store. */
export interface PointsGoods {
  id: number
  /** The product, for `goodsType` 1. */
  goodsId?: number
  /** 1 a product of the shop, 2 a virtual prize, anything else goods that are sent. */
  goodsType: number
  title: string
  /** Separated by commas. */
  images: string
  /** HTML. */
  content?: string
  points: number
  /** `limitedTimePoints` is the price while both of these are 1. */
  limitedTimeDiscount?: number
  limitedTimeStatus?: number
  limitedTimePoints?: number
  discountStartTime?: string
  discountEndTime?: string
  /** A `POINTS_DEDUCTION_TYPE`. */
  deductionType: number
  /** The yuan to pay besides the points. */
  exchangePrice?: number
  price?: number
  marketPrice?: number
  stock: number
  sales?: number
  /** The most that one user may exchange; 0 for no limit. */
  quota?: number
  /** 100 and 105 not on sale yet, 110 on sale, 30 ended. */
  status: number
  startTime?: string
  endTime?: string
  /** The same period in milliseconds. */
  st?: number
  et?: number
  startingPrice?: number | boolean
  goodsSaleLabel?: { labelName: string }[]
  couponGoodsShow?: boolean
  /** `prizeType`: 1 a coupon, 2 a title, 3 an avatar frame. */
  virtualGoodsList?: { prizeId?: number; prizeName: string; prizeType: number }[]
}

/** Resolves with nothing when the goods are gone. */
export const selectIntegralDetail = (pointsGoodsId: number | string) =>
  service.postForm<PointsGoods | null>({
    url: '/pym-marketing/api/transform/points_goods/detail',
    data: { pointsGoodsId },
  })

/** Whether the goods are delivered to the address; `freightType` is a `FREIGHT_TYPE`. */
export const checkInteralAddress = (pointsGoodsId?: number, addressId?: number | string) =>
  service.postForm<{ freightType?: number } | null>({
    url: '/pym-marketing/api/auth/points_goods/check_address',
    data: { pointsGoodsId, addressId },
  })
