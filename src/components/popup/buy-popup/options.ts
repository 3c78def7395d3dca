import type { ProductId, SkuInfo } from '@/service/product'
import type { PurchaseProduct } from '@/utils/sku'

/** What the sheet offers to do with the choice; the empty text: nothing, it only shows the choices. */
export type PurchaseType = 'buy' | 'cart' | 'gift' | 'addGift' | 'changeSku' | 'changeSkuNum' | ''

export interface BuyPopupOptions {
  type?: PurchaseType
  /** Loaded by `productId` when it is missing. */
  product?: PurchaseProduct
  productId?: ProductId
  skuInfo?: SkuInfo
  /** The value ids of the SKU that is chosen at first, separated by commas. */
  properties?: string
  /** The quantity at first, in place of the least one. */
  nums?: number
  /** Offers only SKUs of exactly this price. */
  changeSkuPriceLimit?: number
  /** The community post that has led here. */
  materialId?: ProductId
  groupId?: number
  subGroupIndex?: number
  /** Offers the SKUs at their prices in exchange for a purchase. */
  isPromotion?: boolean
  orderDiscountId?: ProductId
  /** "cart" leaves the product's own picture out of the preview. */
  formType?: string
  isDirect?: boolean
  shareCode?: string
  /** More fields for the page that confirms the order. */
  jumpParam?: object
}

const texts: Record<PurchaseType, string> = {
  buy: '立即购买',
  cart: '加购物车',
  gift: '立即送礼',
  addGift: '加入送礼',
  changeSku: '确定',
  changeSkuNum: '确定',
  '': '',
}

/** Only what is on sale can be bought; the cart takes also what is not yet. */
const isOffered = (type: PurchaseType, { status }: PurchaseProduct) =>
  type !== 'buy' || status === 30

export function actionText(type: PurchaseType, product: PurchaseProduct, isPointsGoods: boolean) {
  if (!isOffered(type, product)) return ''
  return type === 'buy' && isPointsGoods ? '立即兑换' : texts[type]
}

export const asksAgreement = (type: PurchaseType, product: PurchaseProduct) =>
  type !== '' && type !== 'addGift' && isOffered(type, product)
