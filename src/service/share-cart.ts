import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { offerCart } from './cart/additions'

/** A time range for filtering bought goods. */
export interface ShareCondition {
  id: number | string
  name: string
}

export interface BoughtGoodsEntry {
  title: string
  goodsImg: string
  /** The picture used when the goods are shared. */
  shareImage?: string
  totalAmt: number
  orderStateName: string
  productQty: number
  skuIds: number[]
  /** Whether the user has selected the row; set by the page, not by the back end. */
  checked?: boolean
}

export interface BoughtGoodsPage extends PageResult<BoughtGoodsEntry> {
  /** Added to the item count in the share text. */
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
  /** A `SALE_STATUS`; any value other than upcoming or on sale means that the sale has ended. */
  status: number
  /** Milliseconds. */
  startTime?: number
  endTime?: number
}

export interface SharedGoodsDetail {
  userPhoto?: string
  userName?: string
  shareGoodsNum?: number
  /** The number of shared goods that are off sale. */
  initGoodsNum?: number
  /** The number of shared goods that are still on sale. */
  saleGoodsNum?: number
  shareGoodsList?: SharedGoodsEntry[]
}

export interface ShareCartAddResult {
  failGoodsNum?: number
  msg: string
  /** `addState` is 0 for goods that could not be added. */
  goodsAddStateList?: { skuId: number; addState: number }[]
}

export const shareDetail = (shareCode: string) =>
  service.get<SharedGoodsDetail>({
    url: '/pym-marketing/api/auth/user/goods/share/detail',
    data: { shareCode },
    needsData: true,
  })

/** Puts all goods of the share into the user's cart. */
export const addCart = (shareCode: string) =>
  service
    .postJson<ShareCartAddResult>({
      url: '/pym-marketing/api/auth/user/goods/share/add/shopping/cart',
      data: { shareCode },
      needsData: true,
    })
    .catch(offerCart)

export const orderConditions = () =>
  service.get<ShareCondition[] | null>({
    url: '/pym-order-app/api/auth/order/share/goods/conditions',
  })

export const orderProduct = (pk: string | number, dateType: ShareCondition['id']) =>
  service.get<BoughtGoodsPage>({
    url: '/pym-order-app/api/auth/order/share/goods',
    data: { dateType, pk },
  })

/** Resolves with a share code for bought goods. */
export const orderShareCode = (skuIds: number[]) =>
  service.postJson<string>({
    url: '/pym-marketing/api/auth/user/goods/share/order',
    data: { skuIds },
    needsData: true,
  })

/** Resolves with a share code for cart lines. */
export const cartShareCode = (shoppingCartIds: number[]) =>
  service.postJson<string>({
    url: '/pym-marketing/api/auth/user/goods/share/shopping/cart',
    data: { shoppingCartIds },
    needsData: true,
  })

/** Whether the user may write the text of the share. */
export const ownCheck = () =>
  service.get<boolean | null>({ url: '/pym-order-app/api/auth/order/share/goods/own_check' })
