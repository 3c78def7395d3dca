import type { OrderFlag } from '@/service/order'

/** One order line under after-sale. Amounts are in yuan. */
export interface AftersaleLineAnswer {
  skuId: number
  productId?: number
  skuName: string
  productImg: string
  productName: string
  /** The unit price. */
  orgAmt?: number
  /** The pieces under after-sale. */
  saleQty?: number | null
  qty?: number
  exchangeSkuId?: number
  exchangeSkuName?: string
  skuFreightId?: number | null
  skuFreightAmt?: number
  /** The amount paid. */
  realPrice?: number
  points?: number
  pointsDeductionType?: number
}

/** A line with the field names that the product-line components read. */
export interface AftersaleLine extends AftersaleLineAnswer {
  image: string
  title: string
  price?: number
  freightText?: string
}

/** A courier who collects the return parcel at the door. */
export interface PickupChannel {
  /** Such as "SF" or "KDN". */
  pickChannel: string
  pickChannelTitle?: string
  pickChannelIcon?: string
  pickChannelContent?: string
  pickChannelHint?: string
}

/** What the order cost and how the money goes back. */
interface MoneyFields {
  totalRefundAmt?: number
  refundAmt?: number
  totalCompensateAmt?: number
  totalWithdrawCompensateAmt?: number
  compensateFee?: number
  saleWithdrawRecord?: { id: number; optAccountId?: number; totalWithdrawCompensateAmt?: number }[]
  realPayAmt?: number
  freeShippingAmt?: number
  reducePriceAmt?: number
  pointsDeductAmt?: number
  payReduceAmount?: number
  redEnvelopeAmt?: number
  redEnvelopeDesc?: string
  redEnvShowLabel?: string
  totatPoints?: number
  payWay?: string
  refundDetailId?: number
  refundDetailIPath?: string
  refundWayDtos?: {
    payWay: string
    payWayName: string
    refundAmt: number
    refundDetailId?: number
  }[]
  couponGiftOrder?: {
    /** The gift is taken back with this request. */
    isRefund?: OrderFlag
    giftImg?: string
    couponIcon?: string
    giftName?: string
    couponName?: string
    giftWorth?: number
  }
  /** The transfer warehouse's extra fee: 2 unpaid, 10 paid. */
  stationDifferState?: number
  stationDifferFee?: number
  stationDifferNo?: string
  stationPaySupports?: string
}

/** How the goods travel back, and what the merchant sends in return. */
interface ReturnFields {
  /** 1 when goods must be sent back, 0 when not. */
  showBack?: number | string
  showPick?: OrderFlag
  showSelfBack?: OrderFlag
  pickUpConfig?: PickupChannel[]
  returnPackageHint?: string
  backTransportAddr?: { optLog?: string; remark?: string; address?: string }
  pickNo?: string
  pickCode?: string
  /** Set by the app: the channel that the user has chosen. */
  pickChannel?: string
  /** A pickup fee is unpaid. */
  needPay?: OrderFlag
  pickUpAmt?: number
  freightComCode?: string
  insureAmount?: number
  freightStaAmt?: number
  freightInsType?: number
  freightInsState?: number
  freightInsAmt?: number
  userBackSenderAddress?: { addressId: number }
  /** 1 when an account is needed to reimburse the freight. */
  showAlipay?: number
  alipayName?: string
  alipayAccount?: string
  transport?: {
    comeTransportNo?: string
    comeTransportName?: string
    comeTransferTransportNo?: string
    backTransportNo?: string
    backTransportCode?: string
    backTransportName?: string
    backReceiverName?: string
    backReceiverMobile?: string
    backImage?: string
    backPayImage?: string
    isBxFee?: OrderFlag
  }
  comTransportNo?: string
  comeTransportName?: string
  exchangeTransportNo?: string
}

/** An earlier rating. Unlike in the body that was sent, "labels" is spelt with a small letter. */
export interface UserEvaluation {
  evaluateContent?: string
  productUserScore?: number
  productlabels?: string
  transportUserScore?: number
  transportlabels?: string
  afterUserScore?: number
  afterlabels?: string
}

export interface AftersaleAnswer extends MoneyFields, ReturnFields {
  saleNo: string
  orderNo: string
  /** A `value` of `AFTERSALE_TYPES`. */
  type: number
  typeName?: string
  /** For type 6: 0 a refusal, 1 a parcel that never arrived. */
  rejectExtendType?: number
  /** 1 when a refusal ends in a reissue. */
  refuseType?: number
  isQuality?: OrderFlag
  state: number
  stateName?: string
  fromType?: number
  orderTime?: string
  createTime?: string
  endTime?: string
  /** The merchant's deadline, in milliseconds or as a text. */
  overTime?: number | string
  /** The deadline for sending the goods back, in milliseconds or as a text. */
  backOverTime?: number | string
  reason?: string
  description?: string
  /** URLs joined by commas. */
  certificateImage?: string
  appendInfo?: { leaveMsg?: string; leaveImage?: string }[]
  isAppend?: OrderFlag
  details?: AftersaleLineAnswer[]
  /** The latest progress entry, as rich text. */
  trace?: { optLog?: string }
  isModifyType?: OrderFlag
  isCancelSale?: OrderFlag
  enableEvaluate?: number | string
  isEvaluate?: OrderFlag
  userEvaluate?: UserEvaluation
  showFreebieResult?: OrderFlag
  freebieId?: number
  productId?: number
  takeAlongBuyCheck?: number
}

export interface AftersaleRequest extends AftersaleAnswer {
  details: AftersaleLine[]
}
