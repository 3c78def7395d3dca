import { service } from '@/framework'
import { globalData } from '@/framework/app'
import type { PageResult } from '@/framework/page-result'
import type { PayOrderInfo } from '../payment/app'
import type { GiftReceiver } from './records'

export interface GiftSku {
  skuId: number
  /** In one share. */
  nums: number
}

export interface GiftSkuLine extends GiftSku {
  goodsId: number
  title: string
  thumb: string
  propertiesName?: string
  /** Of one piece, before and after discounts. */
  price: number
  tradePrice: number
  /** The most pieces in one purchase. */
  singleLimit?: number
  /** How many SKUs the goods has. */
  goodsSkuNum: number
  goods?: { singleLimit?: number }
}

export interface GiftGoodsTotal {
  goodsId: number
  goodsType: number
  /** Over all lines of the goods. */
  goodsQty: number
  singleLimit?: number
}

/** The quote for one share. */
export interface GiftGoodsPricing {
  goodsSkuList?: GiftSkuLine[]
  goodsList?: GiftGoodsTotal[]
  economizePrice?: number
  platformPrice?: number
  showInvoiceSwitch?: boolean
  /** Only goods of the same type can be added. */
  showGoodsTypeTips?: boolean
  /** The goods may be hidden from the receivers. */
  openMysterious?: boolean
  nums?: number
}

export const queryGiftsGoodsMoney = (data: { skuInfoList?: GiftSku[] } = {}) =>
  service.postJson<GiftGoodsPricing>({
    url: '/pym-marketing/api/auth/confirm/give/gifts/goods',
    data,
    needsData: true,
  })

export interface GiftCandidateGoods {
  id: number
  image: string
  title: string
  price: number
  maxPrice?: number
  singleLimit?: number
}

export interface GiftGoodsSearch {
  pageNum?: number
  pageSize?: number
  keyWord?: string
  cateId?: number
  /** The type and the first goods of the package, which the offered goods must go with. */
  goodsType?: number | ''
  selectGoodsId?: number
}

export const queryGiftsGoodsPage = (data: GiftGoodsSearch = {}) =>
  service.postJson<PageResult<GiftCandidateGoods>>({
    url: '/pym-marketing/api/auth/seckill_goods/gift_goods_page',
    data,
  })

export interface GoodsCategory {
  id: number
  cateName: string
}

export const queryCateLevel1 = () =>
  service.postJson<GoodsCategory[]>({ url: '/pym-marketing/api/goods/cate/level1', fallback: [] })

/** `searchKey` is an id or a nickname. */
export const searchUser = (data: { searchKey?: string; uids?: string[] }) =>
  service.postJson<GiftReceiver[]>({
    url: '/pym-moments/api/auth/give/gifts/search/user/list',
    data,
    fallback: [],
  })

export interface NewPackage {
  giftsType: number
  levelMode: number
  mysterious: number
  giftsNum: number
  specifyUser: number
  specifyUserIds?: number[]
  giveGiftsDetails: { skuId: number; goodsQty: number }[]
  invoiceSwitch?: number
  invoiceId?: number
}

/** Resolves with what the cashier needs for the new package. */
export const createGifts = (fields: NewPackage) =>
  service.postJson<PayOrderInfo>({
    url: '/pym-moments/api/auth/give/gifts/create',
    data: { ...fields, liveRoomId: globalData.liveRoomId },
    needsData: true,
  })
