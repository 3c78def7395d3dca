import type { ProductDetail, ProductId } from '@/service/product'

export interface SharedGoods extends Partial<ProductDetail> {
  title: string
  /** The value of the main attribute that the product was opened with. */
  selectedAttrId?: number
  /** The picture of goods that the user has bought. */
  goodsImg?: string
}

interface ProductShare {
  type?: undefined
  product: SharedGoods
}

/** Several goods behind one share code; the first one represents them. */
interface CartShare {
  type: 'cart-order-share'
  productList: SharedGoods[]
  shareCode: string
  shareText?: string
}

export type ShareSheetOptions = ProductShare | CartShare

export const goodsOf = (options: ShareSheetOptions): SharedGoods =>
  options.type ? options.productList[0]! : options.product

/** A share that the host of a half-screen product performs instead of the sheet. */
export type HalfShareRequest = { productId?: ProductId; pageTitle: string } & (
  { type: 'appShare'; miniImage?: string } | { type: 'copyLink' }
)
