/** A row of the bill. Amounts are in yuan. */
export interface OrderCost {
  type: string
  name?: string
  simpleName?: string
  amt?: number
  showLabel?: string
  /** 1 adds to the total, 2 is a deduction. */
  intoType?: number
}

/** The order of exchange goods that were bought with a promotion order. */
export interface ChildOrder {
  orderNo: string
  state: number
  stateName: string
  productId: number
  deleteAt?: number
  freightAmt?: number
  freightInsType?: number
  freightInsAmt?: number
  skuList: {
    productName: string
    productImg: string
    productTotalAmt: number
    qty: number
    skuName: string
  }[]
}

/** A line of a child order, with the field names that the product-line components read. */
export interface PromotionLine extends Pick<
  ChildOrder,
  'orderNo' | 'state' | 'stateName' | 'productId' | 'deleteAt'
> {
  title: string
  image: string
  price?: number
  qty: number
  skuName: string
  freightText: string
}

export interface PromotionTotals {
  promotionSkus: PromotionLine[]
  totalPromotionAmount: number
  totalPromotionFreight: number
  totalPromotionIns: number
  /** The number of child orders; missing when there are none. */
  hasPromotionOrders?: number
}

export interface OrderAward {
  id?: number
  title?: string
  freebieId?: number
  /** 1 points, 2 a coupon, 0 nothing; any other value is goods. */
  freebieType?: number
  awardImage?: string
  awardTitle?: string
  num?: number
  awardNum?: number
  /** Rich text. */
  awardInfo?: string
  unReceiveGiftNum?: number
}

export interface StepAward extends OrderAward {
  type?: number
  img?: string
  desc?: string
  rewardQuantity?: number
}

export interface CouponGiftOrder {
  couponName?: string
  couponIcon?: string
  giftName?: string
  giftImg?: string
  giftWorth?: number
  goodsInfoList?: {
    goodsId?: number
    /** 1 when the gift has been taken back. */
    isRefund?: number
    skuImage?: string
    goodsImage?: string
    goodsName?: string
    skuName?: string
  }[]
}

export interface OverseaPackageInfo {
  overseaRuleId?: number
  overseaPackageRuleId?: number
  overseaPackageChannel?: string
  overseaPackageChannelAddressId?: number
  overseaPackageChannelName?: string
  overseaPackageNeedPay?: number
  overseaPackageVerify?: number
  overseaPackageState?: number
}

/** Milliseconds, or a ready-made text. */
type Time = number | string

interface PayWay {
  payWay: string
  payWayName: string
}

/** The fields that only the detail answer has. */
export interface OrderDetailFields {
  promotionOrderDetailList?: ChildOrder[]
  costs?: OrderCost[]
  productQty?: number
  productTitle?: string
  histPointsOrder?: number | boolean
  /** The region names, joined by "/". */
  addressDetail?: string
  /** "high" or "middle". */
  riskArea?: string
  /** The address book holds the order's consignee. */
  userAddressExist?: boolean
  buyerRemark?: string
  cancelReason?: string

  payTime?: Time
  cancelTime?: Time
  sendTime?: Time
  completeTime?: Time
  refundTime?: Time
  userExpectDeliverTime?: string
  userExpectRemainCount?: number

  /** Begins with "MIX" for a mixed payment. */
  payWay?: string
  payWayName?: string
  payWayDtos?: (PayWay & { payAmt: number })[]
  payerName?: string
  refundWayName?: string
  totalRefundAmt?: number
  refundWayDtos?: (PayWay & { refundAmt: number })[]

  /** The transfer warehouse's extra fee: 2 unpaid, 10 paid. */
  stationDifferState?: number
  stationDifferFee?: number
  stationDifferNo?: string
  stationPaySupports?: string

  /** 1 or 2 with the return-freight cover; with 2 the buyer has paid for it. */
  freightInsType?: number
  /** 1 in force, 3 subsidised, -10 subsidy failed, -20 expired. */
  freightInsState?: number
  freightInsAmt?: number
  freightComCode?: string
  freightStaAmt?: number

  groupId?: number
  groupName?: string
  /** 2 while the group forms, 1 when it has failed. */
  groupState?: number
  couponGiftOrder?: CouponGiftOrder
  freebieList?: OrderAward[]
  freebieStepAwardList?: StepAward[]

  /** The latest event of the order's parcels. */
  transportTrade?: { acceptStation?: string; actionName?: string; acceptTime?: string }
  transportList?: {
    transportName?: string
    transportNo?: string
    actionName?: string
    estimatedDate?: string
  }[]

  overseaPackageStateName?: string
  overseaPackageStateDesc?: string
  overseaPackageInfo?: OverseaPackageInfo
}
