import { common } from '@/framework'
import type { PageQuery } from '@/kit/pages/address'
import type { ProductId } from '@/service/product'

/** The purchase of one SKU, as the page that confirms the order takes it. */
export interface BuyNowQuery {
  isBuyNow: 1
  skuId: number
  nums: number
  isHaitao?: number
  /** Not a number when no community post has led to the purchase. */
  materialId: number
  groupBuyActId?: number
  subGroupIndex?: number
  orderDiscountId: ProductId
  isDirect: 0 | 1
  roomId?: number | string
  liveSource?: string
  goodIds: ProductId
  shopType?: number | string
  pointsDeductionType?: number
  groupRelayId?: number
}

/** Chosen lines of the cart, as the same page takes them. Ids are separated by commas. */
export interface CartSettleQuery {
  cartIds: string
  goodIds: string
  skuIds: string
  /** Each line as a `ShoppingCartEntry`, or an empty list when no goods are taken along. */
  shoppingCartList: string
}

const mapTexts = <Query extends object>(query: Query, change: (text: string) => string) =>
  Object.fromEntries(
    Object.entries(query).map(([field, value]) => [
      field,
      typeof value === 'string' ? change(value) : value,
    ]),
  )

export const confirmUrl = (query: BuyNowQuery | CartSettleQuery) =>
  `/pages/order/confirm${common.$formatQuery(mapTexts(query, common.$encodeChineseChar))}`

/** The texts as `confirmUrl` took them; records are still JSON. */
export const readConfirmQuery = (query: PageQuery): PageQuery =>
  mapTexts(query, common.$decodeChineseChar)
