import type {
  PointsGoods,
  PriceRange,
  ProductDetail,
  ProductId,
  ProductSku,
  SkuAttribute,
} from '@/service/product'
import { LIMIT_NUM_TYPE, LIMITED_TIME_STATUS } from '@/service/product/codes'
import { readAmount } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'

type PurchaseFields =
  | keyof PriceRange
  | 'goodsId'
  | 'title'
  | 'thumb'
  | 'stock'
  | 'status'
  | 'startTime'
  | 'endTime'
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

/** The fields that a purchase needs of a product, whether from its page, a list or the cart. */
export interface PurchaseProduct extends Partial<Pick<ProductDetail, PurchaseFields>> {
  /** What some lists have in place of `goodsId`. */
  productId?: ProductId
  /** The attribute value that the product page is filtered to, and its attribute. */
  selectedAttrId?: number
  selectedAttr?: SkuAttribute
}

type Offer = Partial<Omit<ProductSku, 'price' | 'marketPrice'>> &
  Omit<PointsGoods, 'price' | 'marketPrice'>

/** The chosen SKU; while none is chosen, the product's own data, without a `skuId`. */
export interface ChosenSku extends Offer {
  /** A range like "99~199" until a SKU is chosen. */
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
    minNum: limitNumType === LIMIT_NUM_TYPE.ALL_SKUS ? 1 : Number(limitNum) || 1,
    maxNum: Number(singleLimit) || undefined,
    limitNumTypeName,
  }
}

const moneyOffer = ({ thumb, stock, ...range }: PurchaseProduct) => ({
  thumb,
  stock,
  price: rangeText(range.price, range.maxPrice),
  marketPrice: rangeText(range.marketPrice, range.maxMarketPrice),
})

function rangeText(from: RawAmount, to: RawAmount) {
  const highest = readAmount(to)
  const lowest = readAmount(from) ?? highest ?? 0
  return highest && highest !== lowest ? `${lowest}~${highest}` : lowest
}

function pointsOffer({ thumb, stock, pointsGoods }: PurchaseProduct, sku?: ProductSku) {
  const offer = sku
    ? { ...sku, ...sku.skuPointsInfo }
    : { ...pointsGoods, thumb, stock, skuId: undefined }
  return {
    ...offer,
    pointsDeductionType: pointsGoods?.pointsDeductionType,
    isShowSiscount: offer.limitedTimeStatus === LIMITED_TIME_STATUS.RUNNING,
  }
}

export function priceRange(skus: ProductSku[]): PriceRange {
  const prices = skus.flatMap(({ price }) => readAmount(price) ?? [])
  return prices.length ? { price: Math.min(...prices), maxPrice: Math.max(...prices) } : {}
}
