import { SALE_STATUS } from '@/service/product'
import type { ProductId, SkuInfo } from '@/service/product'
import type { PurchaseProduct } from '@/utils/sku'

/** The action of the sheet's button. The empty text shows no button. */
export type PurchaseType = 'buy' | 'cart' | 'gift' | 'addGift' | 'changeSku' | 'changeSkuNum' | ''

export interface BuyPopupOptions {
  type?: PurchaseType
  /** Loaded by `productId` when it is missing. */
  product?: PurchaseProduct
  productId?: ProductId
  skuInfo?: SkuInfo
  /** The value ids of the preselected SKU, separated by commas. */
  properties?: string
  /** The initial quantity, instead of the minimum. */
  nums?: number
  /** The most pieces that the campaign still allows the user. */
  maxNums?: number
  /** Offers only SKUs of exactly this price. */
  changeSkuPriceLimit?: number
  /** The community post that the user came from. */
  materialId?: ProductId
  groupId?: number
  subGroupIndex?: number
  /** Uses the exchange-purchase prices. */
  isPromotion?: boolean
  /** When the campaign ends, if that can be before the product's own sale. */
  endTime?: string
  orderDiscountId?: ProductId
  /** "cart" leaves the product's own picture out of the preview. */
  formType?: string
  isDirect?: boolean
  shareCode?: string
  /** Extra query fields for the order confirmation. */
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

/** Buying needs a product on sale; the cart also takes upcoming ones. */
const isOffered = (type: PurchaseType, { status }: PurchaseProduct) =>
  type !== 'buy' || status === SALE_STATUS.ON_SALE

export function actionText(type: PurchaseType, product: PurchaseProduct, isPointsGoods: boolean) {
  if (!isOffered(type, product)) return ''
  return type === 'buy' && isPointsGoods ? '立即兑换' : texts[type]
}

export const needsAgreement = (type: PurchaseType, product: PurchaseProduct) =>
  type !== '' && type !== 'addGift' && isOffered(type, product)
