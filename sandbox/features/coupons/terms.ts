import type { Product } from '../catalogue/products.ts'

/** Issued by the shop, handed on by a user, or standing for a gift that comes with the order. */
export type CouponKind = 'platform' | 'gifted' | 'voucher'

/** What a coupon is worth and where it is valid. Amounts are in cents. */
export interface CouponTerms {
  couponId: number
  kind: CouponKind
  name: string
  /** The discount, or the worth of a voucher's gift. */
  value: number
  minimumSpend?: number
  /** Valid for this long after receipt. */
  days: number
  /** Without any of these three, the coupon is valid for all goods. */
  category?: string
  goodsIds?: number[]
  brands?: string[]
  description?: string
  /** The picture file of a voucher's gift. */
  picture?: string
  isForMembers?: boolean
  /** The periods that a giver chooses from: days for a platform coupon, hours for a gifted one. */
  givePeriods?: number[]
  /** How often a gifted coupon can still change hands; without limit when missing. */
  givesLeft?: number
}

export const isForSomeGoods = ({ category, goodsIds, brands }: CouponTerms) =>
  Boolean(category ?? goodsIds ?? brands)

/** The catalogue has no brand field; a product's title starts with its brand. */
export const isOfBrand = ({ title }: Product, brand: string) => title.startsWith(brand)

/** Points goods take no coupons. */
export function appliesTo(terms: CouponTerms, product: Product): boolean {
  if (product.skuList[0]!.skuPointsInfo) return false
  const { category, goodsIds = [], brands = [] } = terms
  return (
    !isForSomeGoods(terms) ||
    category === product.category ||
    goodsIds.includes(product.id) ||
    brands.some((brand) => isOfBrand(product, brand))
  )
}

/** `amount` is what the product costs before this coupon, without freight. */
export const fitsPurchase = (terms: CouponTerms, product: Product, amount: number) =>
  appliesTo(terms, product) && amount >= (terms.minimumSpend ?? 0)
