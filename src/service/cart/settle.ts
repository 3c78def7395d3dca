import { service } from '@/framework'
import type { FullReductionActivity } from './lines'

/** A selected cart line with its discounted add-on goods. */
export interface ShoppingCartEntry {
  cartId: number
  /** The id of the add-on promotion. */
  promotionId?: number
  promotionSkuList?: { nums: number; skuId: number }[]
}

export interface StockCheck {
  allStockEnough?: number | boolean
  /** The SKUs that lack stock. */
  skuList?: { skuId: number }[]
}

/** The effect of a spend-and-save discount on one product of an order. */
export interface ReduceActivityDetail extends Omit<FullReductionActivity, 'id'> {
  /** 0 or missing when the product gets no discount; `discountAmtContent` then gives the reason. */
  discountAmt?: number
  discountAmtContent?: string
  reducePriceActivityJoinGoodsDetails?: { thumbs: string[]; payAmt: number; discountAmt: number }[]
}

/** `isApply` is 1 when customs require the name on the buyer's identity card. */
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
  /** 2: brand goods, which are billed separately. */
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
 * Rejects with the reason when these lines cannot be ordered together. `shoppingCartList` is empty
 * unless a line has add-on goods.
 */
export const verifyAccount = (data: {
  shoppingCartIds: number[]
  shoppingCartList: ShoppingCartEntry[]
}) =>
  service.postJson<unknown>({
    url: '/pym-marketing/api/auth/shopping_cart_confirm/verify',
    data: { ...data, shoppingCartList: writeEntries(data.shoppingCartList) },
  })

/** The back end expects the entries as a JSON string, but no entries as an empty array. */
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
  bonusPoints: number | ''
  userPoints: number
  placeOrderAmount: number
  goodsSkuNum: number
  goodsId: number
}) =>
  service.postJson<PointsDeduction | null>({
    url: '/pym-marketing/api/auth/confirm_order/points/deduct',
    data,
  })

/** Add-on suggestions for an order. Both arguments are comma-separated ids. */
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
