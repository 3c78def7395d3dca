import type {
  PointsGoods,
  PriceRange,
  ProductDetail,
  ProductId,
  ProductSku,
  SkuAttribute,
} from '@/service/product'

type Facts =
  | keyof PriceRange
  | 'goodsId'
  | 'thumb'
  | 'stock'
  | 'status'
  | 'shopType'
  | 'isHaitao'
  | 'pointsGoods'
  | 'mainAttrShow'
  | 'openSkuChangeId'
  | 'limitNum'
  | 'limitNumType'
  | 'limitNumTypeName'
  | 'singleLimit'
  | 'purchaseLimit'
  | 'buyNum'
  | 'multipleNum'

/** A product as its page, a list or the cart has it. */
export interface PurchaseProduct extends Partial<Pick<ProductDetail, Facts>> {
  /** What some lists have in place of `goodsId`. */
  productId?: ProductId
  /** The value to which the product's page is narrowed, and the attribute that it belongs to. */
  selectedAttrId?: number
  selectedAttr?: SkuAttribute
}

type Offer = Partial<Omit<ProductSku, 'price' | 'marketPrice'>> &
  Omit<PointsGoods, 'price' | 'marketPrice'>

/** The SKU that is chosen, or without a `skuId` the product while none is. */
export interface ChosenSku extends Offer {
  /** "99~199" while it depends on the choice. */
  price?: number | string
  marketPrice?: number | string
  isShowSiscount?: boolean
  minNum: number
  maxNum?: number
  limitNumTypeName?: string
}

export function chosenSku(
  product: PurchaseProduct,
  sku: ProductSku | undefined,
  isPointsGoods = false,
): ChosenSku {
  const { limitNum, limitNumType, limitNumTypeName, singleLimit } = product
  return {
    ...(isPointsGoods ? pointsOffer(product, sku) : (sku ?? moneyOffer(product))),
    minNum: limitNumType === 2 ? 1 : limitNum || 1,
    maxNum: singleLimit,
    limitNumTypeName,
  }
}

const moneyOffer = ({ thumb, stock, ...range }: PurchaseProduct) => ({
  thumb,
  stock,
  price: rangeText(range.price, range.maxPrice),
  marketPrice: rangeText(range.marketPrice, range.maxMarketPrice),
})

const rangeText = (lowest = 0, highest?: number) =>
  highest && highest !== lowest ? `${lowest}~${highest}` : lowest

function pointsOffer({ thumb, stock, pointsGoods }: PurchaseProduct, sku?: ProductSku) {
  const offer = sku
    ? { ...sku, ...sku.skuPointsInfo }
    : { ...pointsGoods, thumb, stock, skuId: undefined }
  return {
    ...offer,
    pointsDeductionType: pointsGoods?.pointsDeductionType,
    isShowSiscount: offer.limitedTimeStatus === 1,
  }
}

export function priceRange(skus: ProductSku[]): PriceRange {
  const prices = skus.map(({ price }) => price)
  return prices.length ? { price: Math.min(...prices), maxPrice: Math.max(...prices) } : {}
}
