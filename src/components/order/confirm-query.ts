import { common } from '@/framework'
import type { PageQuery } from '@/kit/pages/address'
import type { ProductId } from '@/service/product'

/** The order confirmation's query for buying one SKU directly. */
export interface BuyNowQuery {
  isBuyNow: 1
  skuId: number
  nums: number
  isHaitao?: number
  /** NaN when the purchase didn't start from a community post. */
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

/** The order confirmation's query for selected cart lines. Ids are comma-separated. */
export interface CartSettleQuery {
  cartIds: string
  goodIds?: string
  skuIds?: string
  /** Each line as a `ShoppingCartEntry`, or an empty list when no goods are taken along. */
  shoppingCartList: string
}

/** Claims a gift that the user has received. */
export interface GiftClaimQuery {
  giftNo: string
  giftId: number
  giftNum?: number
}

/** Exchanges points for goods of the points store. */
export interface PointsStoreQuery {
  integralId: number
}

const mapTexts = <Query extends object>(query: Query, change: (text: string) => string) =>
  Object.fromEntries(
    Object.entries(query).map(([field, value]) => [
      field,
      typeof value === 'string' ? change(value) : value,
    ]),
  )

export const confirmUrl = (
  query: BuyNowQuery | CartSettleQuery | GiftClaimQuery | PointsStoreQuery,
) => `/pages/order/confirm${common.$formatQuery(mapTexts(query, common.$encodeChineseChar))}`

/** Decodes the strings that `confirmUrl` encoded; objects stay JSON text. */
export const readConfirmQuery = (query: PageQuery): PageQuery =>
  mapTexts(query, common.$decodeChineseChar)
