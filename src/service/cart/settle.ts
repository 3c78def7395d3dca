import { service } from '@/framework'
import type { FullReductionActivity } from './lines'

/** A chosen line with the goods that are taken along at a lower price. */
export interface ShoppingCartEntry {
  cartId: number
  /** Of the exchange purchase. */
  promotionId?: number
  promotionSkuList?: { nums: number; skuId: number }[]
}

export interface StockCheck {
  allStockEnough?: number | boolean
  /** Those that are short. */
  skuList?: { skuId: number }[]
}

/** What a full reduction does to one product of an order. */
export interface ReduceActivityDetail extends Omit<FullReductionActivity, 'id'> {
  /** 0 or nothing when the product gets no part of it; the content says why. */
  discountAmt?: number
  discountAmtContent?: string
  reducePriceActivityJoinGoodsDetails?: { thumbs: string[]; payAmt: number; discountAmt: number }[]
}

/** 1: customs want the name on the identity card. */
export interface CrossBorderNotice {
  isApply?: number
}

export interface PointsDeduction {
  deductionAmt?: number
  usePoints?: number
  lastPoints?: number
}

export interface TakeAlongGoods {
  goodsId: number
  skuId: number
  title: string
  thumb?: string
  skuName?: string
  properties?: string
  price: number
  marketPrice?: number
  /** 2: of a brand, with a bill of its own. */
  type?: number
  actThumb?: string
  actTitle?: string
  takeAlongBuyMainGoodsId?: number
}

export interface PointsOrder {
  mainOrderNo: string
  orderNo?: string
  /** Milliseconds. */
  autoCancelTime?: number
  paySupports?: string
  wxFriendPay?: number | boolean
}

/**
 * Fails, with the reason, when these lines cannot be ordered together. The list is empty unless
 * goods are taken along with one of them.
 */
export const verifyAccount = (data: {
  shoppingCartIds: number[]
  shoppingCartList: ShoppingCartEntry[]
}) =>
  service.postJson<unknown>({
    url: '/pym-marketing/api/auth/shopping_cart_confirm/verify',
    data: { ...data, shoppingCartList: writeEntries(data.shoppingCartList) },
  })

/** The back end reads entries from a text, and nothing from an empty list. */
const writeEntries = (entries: ShoppingCartEntry[]) =>
  entries.length ? JSON.stringify(entries) : entries

export const queryStock = (data: { buySkus: { skuId: number; num: number }[] }) =>
  service.postJson<StockCheck>({ url: '/pym-marketing/api/auth/goods_stock/check', data })

export const crossborder = (data: { channelId: number | string }) =>
  service.get<CrossBorderNotice | null>({
    url: '/pym-order-app/api/auth/order/query/crossborder',
    data,
  })

export const countPointdeduct = (data: {
  bonusPoints: number
  userPoints: number
  placeOrderAmount: number
  goodsSkuNum: number
  goodsId: number
}) =>
  service.postJson<PointsDeduction | null>({
    url: '/pym-marketing/api/auth/confirm_order/points/deduct',
    data,
  })

/** What fits an order of these goods, whose ids are separated by commas. */
export const takeAlongBuy = (goodIds: string, skuIds: string) =>
  service.get<TakeAlongGoods[] | null>({
    url: '/pym-marketing/api/transform/goods_recommend/take_along_buy',
    data: { recommendPosition: 20, goodsExcluds: goodIds, confirmSkuIds: skuIds },
  })

export const createIntegralOrder = (data: {
  addressId: number
  pointsGoodsId: number
  remark?: string | null
}) =>
  service.postJson<PointsOrder>({
    url: '/pym-marketing/api/auth/points_goods/exchange',
    data,
  })
