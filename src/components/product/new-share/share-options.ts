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

/** Several goods behind one code; the first of them stands for all. */
interface CartShare {
  type: 'cart-order-share'
  productList: SharedGoods[]
  shareCode: string
  shareText?: string
}

export type ShareSheetOptions = ProductShare | CartShare

export const goodsOf = (options: ShareSheetOptions): SharedGoods =>
  options.type ? options.productList[0]! : options.product

/** What the host of a half-screen product does in the sheet's place. */
export type HalfShareRequest = { productId?: ProductId; pageTitle: string } & (
  { type: 'appShare'; miniImage?: string } | { type: 'copyLink' }
)
