import { service } from '@/framework'
import type { SeckillGoods } from '../product'

/** Goods of the points store. */
export interface PointsGoods {
  id: number
  /** The product, for `goodsType` 1. */
  goodsId?: number
  /** A `POINTS_GOODS_TYPE`; any other value is goods that are sent. */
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
  /** A `POINTS_GOODS_STATUS`. */
  status: number
  startTime?: string
  endTime?: string
  /** The same period in milliseconds. */
  st?: number
  et?: number
  startingPrice?: number | boolean
  goodsSaleLabel?: { labelName: string }[]
  couponGoodsShow?: boolean
  /** `prizeType` is a `VIRTUAL_PRIZE`. The first prize is the one exchanged. */
  virtualGoodsList?: { prizeId?: number; prizeName: string; prizeType: number }[]
}

/** A tab of the points store. */
export interface ExchangeGroup {
  id: number
  title: string
  isShow?: number | boolean
}

export interface PointsGoodsQuery {
  groupId: number | ''
  keyword?: string
  pageNum: number
  pageSize: number
}

export const getGrouplist = () =>
  service.get<ExchangeGroup[]>({
    url: '/pym-marketing/api/transform/points/exchange/group/list',
    fallback: [],
  })

export const selectIntegralList = (data: PointsGoodsQuery) =>
  service.postJson<{ list: PointsGoods[]; total?: number } | null>({
    url: '/pym-marketing/api/transform/points_goods/list',
    data,
  })

export const queryJxGoodsTop = () =>
  service.get<PointsGoods[]>({
    url: '/pym-marketing/api/transform/points_goods/top10',
    fallback: [],
  })

/** The goods that a coupon of the store is valid for. */
export const getGoodslist = (couponId: number) =>
  service.postForm<SeckillGoods[]>({
    url: '/pym-marketing/api/auth/coupon/goods/list',
    isExtra: true,
    data: { couponId },
    fallback: [],
  })

/** Exchanges a virtual prize. Goods that are sent are ordered with `createIntegralOrder`. */
export const createIntegral = (data: { addressId: ''; pointsGoodsId: number; remark: null }) =>
  service.postJson<unknown>({ url: '/pym-marketing/api/auth/points_goods/exchange', data })

/** Resolves with nothing when the goods are gone. */
export const selectIntegralDetail = (pointsGoodsId: number | string) =>
  service.postForm<PointsGoods | null>({
    url: '/pym-marketing/api/transform/points_goods/detail',
    data: { pointsGoodsId },
  })

const costOf = (goods: PointsGoods) => {
  const { limitedTimeDiscount, limitedTimeStatus, limitedTimePoints, points } = goods
  const isReduced = limitedTimeDiscount === 1 && limitedTimeStatus === 1
  return `${isReduced ? limitedTimePoints : points}+${goods.exchangePrice}`
}

/** To be asked before an exchange: resolves with the goods if they cost something else by now. */
export async function queryRepriced(shown: PointsGoods): Promise<PointsGoods | undefined> {
  const goods = await selectIntegralDetail(shown.id)
  return goods && costOf(goods) !== costOf(shown) ? goods : undefined
}

export const POINTS_PRICE_CHANGED = '兑换价格有变化，请确认后再兑换'

/** Whether the goods are delivered to the address; `freightType` is a `FREIGHT_TYPE`. */
export const checkInteralAddress = (pointsGoodsId?: number, addressId?: number | string) =>
  service.postForm<{ freightType?: number } | null>({
    url: '/pym-marketing/api/auth/points_goods/check_address',
    data: { pointsGoodsId, addressId },
  })
