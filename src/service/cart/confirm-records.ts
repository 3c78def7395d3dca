import type { CouponInfo } from '@/service/coupon'
import type { ReduceActivityDetail } from './settle'

// Amounts are in yuan. A type named `…Answer` is what the back end sends; its twin without the
// suffix has the fields that the app adds.

export interface FreightRule {
  skuIds: number[]
  /** A `FREIGHT_TYPE`. */
  freightType?: number
  freightPrice?: number
  freightTransferFlag?: boolean | number
  freightTransferPrice?: number
}

/** Return-freight insurance. */
export interface Insurance {
  /** An `INSURANCE_TYPE`. */
  insuranceType?: number
  insuranceId?: number
  premiumAmount?: number
  /** The premium before a discount, and a note on that discount. */
  orgPremiumAmount?: number
  orgPremiumRemark?: string
  companyCode?: string
}

/** The terms on which points can pay for a part of a product. */
export interface PointsTerms {
  bonusPoints: number
  /** The points that one yuan costs. */
  deductOneAmtPoints: number
  /** The largest deduction; 0 for no limit. */
  maxDeductionAmt: number
  /** The largest deduction as a percentage of the price. */
  maxProportionAmt: number
}

export interface ConfirmSkuAnswer {
  skuId: number
  goodsId?: number
  /** The quantity; some answers call it `num`. */
  nums?: number
  num?: number
  price: number
  marketPrice?: number
  /** The price of points goods. */
  points?: number
  thumb?: string
  propertiesName?: string
  title?: string
  isHaitao?: number
  /** The after-sale that a replenishment line belongs to. */
  saleNo?: string
  /** The id of the cart line. */
  shopCardId?: number
  takeAlongBuy?: number
  takeAlongBuyMainGoodsId?: number
  /** For exchange goods: the SKU that they are bought with. */
  promotionActivitySkuId?: number
}

export interface ConfirmSku extends ConfirmSkuAnswer {
  qty: number
  image?: string
  skuName?: string
  /** The position of the SKU's freight rule; -1 when it has none. */
  freightSort?: number
  /** Only the last SKU under a freight rule has the rule's two texts. */
  freightText?: string
  freightTransfeText?: string
  /** The most that a replenishment may order. */
  singleLimit?: number
  isLowStock?: boolean
}

export interface ConfirmGoodsAnswer extends Insurance {
  goodsId: number
  title: string
  skus?: ConfirmSkuAnswer[]
  nums?: number
  shopType?: number
  pointsDeductionType?: number
  /** A `TAKE_ALONG_TYPE`. */
  takeAlongBuy?: number
  takeAlongBuyMainGoodsId?: number
  startTime?: number
  endTime?: number
  isHaitao?: number
  /** The customs channel of cross-border goods. */
  haitaoSource?: number
  remark?: string

  /** Freight is set per SKU, by `freightDetail`. */
  multiFreightSwitch?: boolean | number
  freightDetail?: FreightRule[]
  /** A `FREIGHT_TYPE`. */
  freightType?: number
  freightPrice?: number
  /** The transfer warehouse is offered. */
  freightTransferFlag?: boolean | number
  freightTransferPrice?: number
  /** What choosing the transfer warehouse takes off the total. */
  freightTransferDifferPrice?: number

  /** For merged goods: their SKUs, and their insurance with the goods that it is booked under. */
  multGoodsList?: ConfirmSkuAnswer[]
  insuranceVoList?: (Insurance & { goodsId?: number })[]

  /** The price of the SKUs alone. */
  totalPrice?: number
  /** With freight, but before coupons, spend-and-save, free shipping, points and insurance. */
  actualTotalPrice: number
  totalDiscountAmt?: number
  platformPrice?: number
  economizePrice?: number
  totalPoints?: number
  /** For brand take-along goods: the amount to pay. */
  payAmt?: number
  /** For exchange goods: the price of their SKUs. */
  totalPromotionActivityPrice?: number

  platformUsableCoupon?: boolean | number | ''
  useCouponId?: number
  useCouponAmt?: number
  userUsableCoupon?: boolean | number | ''
  redEnvelopeCode?: string
  redEnvelopeAmt?: number
  shopUserName?: string
  platformUsableCouponGift?: boolean | number
  reducePriceId?: number
  reducePriceAmt?: number
  allReducePriceActivityDetails?: ReduceActivityDetail[]
  freeShippingId?: number
  freeShippingAmt?: number
  pointsAvailable?: boolean | number
  pointsVO?: PointsTerms
}

/** What the user has chosen for a product. */
export interface GoodsChoices {
  coupon?: CouponInfo | null
  shopkeeperCoupon?: CouponInfo | null
  useCouponGiftId?: number | ''
  useCouponGiftName?: string
  buyInsurance?: boolean
  buyTransfer?: boolean
  /** The amount that points pay for. */
  disCount?: number
  /** 1 points are used, 2 they aren't, 3 there aren't enough. */
  pointValue?: number
  /** The points spent. */
  usershopPoints?: number
}

export interface ConfirmGoods extends ConfirmGoodsAnswer, GoodsChoices {
  skus: ConfirmSku[]
  /** For merged goods: the product that their insurance is booked under. */
  insuranceVoGoodsId?: number
}

/** A SKU that cannot be bought. The back end spells "reason" this way. */
export interface DisabledSku extends ConfirmSkuAnswer {
  goodTitle: string
  disabledResaon: string
}

export interface OrderActivity {
  /** The id of the discount on the whole order; 0 or missing when there is none. */
  fullAmountDiscount?: number
  joinFullAmountDiscount?: boolean | number
}

export interface ReducePriceActivity {
  fullDiscountId?: number
  /** HTML. */
  discountAmtContentStr?: string
  reducePriceActivityJoinGoodsDetails?: { price: number }[]
}

export interface ConfirmAnswer {
  /** Must be sent back with the order. */
  token: string
  goodsList?: ConfirmGoodsAnswer[]
  mergeGoodList?: ConfirmGoodsAnswer[]
  goodsDisabledList?: { title: string; disabledResaon: string; skus?: ConfirmSkuAnswer[] }[]
  /** Exchange goods, by the id of the product that they are bought with. */
  promotionVoMap?: Record<number, ConfirmGoodsAnswer[]>
  /** The sum of the same field of all goods, exchange goods included. */
  actualTotalPrice: number
  activityVo?: OrderActivity
  reducePriceActivity?: ReducePriceActivity
  totalPoints?: number
  /** The number of pieces, without exchange goods. */
  nums?: number
  showInvoiceSwitch?: boolean | number
  /** The pay channels that the order will allow; all when it is missing. */
  paySupports?: string
  /** 1 when an overseas consolidation warehouse can be the consignee. */
  overseaPackageSupport?: number
}

/** The priced order of one consignee. */
export interface ConfirmInfo extends ConfirmAnswer {
  goodsList: ConfirmGoods[]
  promotionVoMap: Record<number, ConfirmGoods[]>
  /** Missing in a replenishment. */
  disabledGoods?: DisabledSku[]
}
