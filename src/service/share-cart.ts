import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'

/** A period of bought goods. */
export interface ShareCondition {
  id: number | string
  name: string
}

export interface BoughtGoodsEntry {
  title: string
  goodsImg: string
  /** Stands for the goods when they are shared. */
  shareImage?: string
  totalAmt: number
  orderStateName: string
  productQty: number
  skuIds: number[]
  /** The page's own mark of what the user has chosen. */
  checked?: boolean
}

export interface BoughtGoodsPage extends PageResult<BoughtGoodsEntry> {
  /** Joins the number of pieces that the user tells their friends. */
  count?: number
}

export interface SharedGoodsEntry {
  goodsId: number
  skuId: number
  title: string
  skuPropertiesName?: string
  thumb?: string
  nums: number
  price: number
  maxPrice?: number
  /** 20 not yet on sale, 30 on sale, anything else over. */
  status: number
  /** Milliseconds. */
  startTime?: number
  endTime?: number
}

export interface SharedGoodsDetail {
  userPhoto?: string
  userName?: string
  shareGoodsNum?: number
  /** How many of them are off the shelf … */
  initGoodsNum?: number
  /** … and how many aren't. */
  saleGoodsNum?: number
  shareGoodsList?: SharedGoodsEntry[]
}

export interface ShareCartAddResult {
  failGoodsNum?: number
  msg: string
  /** The state is 0 for what didn't go into the cart. */
  goodsAddStateList?: { skuId: number; addState: number }[]
}

export const shareDetail = (shareCode: string) =>
  service.get<SharedGoodsDetail>({
    url: '/pym-marketing/api/auth/user/goods/share/detail',
    data: { shareCode },
  })

/** Puts all goods of the share into the user's cart. */
export const addCart = (shareCode: string) =>
  service.postJson<ShareCartAddResult>({
    url: '/pym-marketing/api/auth/user/goods/share/add/shopping/cart',
    data: { shareCode },
  })

export const orderConditions = () =>
  service.get<ShareCondition[] | null>({
    url: '/pym-order-app/api/auth/order/share/goods/conditions',
  })

export const orderProduct = (pk: string | number, dateType: ShareCondition['id']) =>
  service.get<BoughtGoodsPage>({
    url: '/pym-order-app/api/auth/order/share/goods',
    data: { dateType, pk },
  })

/** Answers the share code of bought goods. */
export const orderShareCode = (skuIds: number[]) =>
  service.postJson<string>({
    url: '/pym-marketing/api/auth/user/goods/share/order',
    data: { skuIds },
  })

/** Answers the share code of lines of the cart. */
export const cartShareCode = (shoppingCartIds: number[]) =>
  service.postJson<string>({
    url: '/pym-marketing/api/auth/user/goods/share/shopping/cart',
    data: { shoppingCartIds },
  })

/** Whether the user may write the text of the share. */
export const ownCheck = () =>
  service.get<boolean | null>({ url: '/pym-order-app/api/auth/order/share/goods/own_check' })
