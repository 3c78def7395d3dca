import type { ORDER_ENGINE } from './codes'

type Id = number | string

interface Line {
  productId: number
  remark?: string | null
  /** The second consignee's remark. */
  remarks?: string
  groupBuyActId?: number
  takeAlongBuy?: number
  takeAlongBuyMainGoodsId?: number
}

export interface CartOrderLine extends Line {
  cartId: number
  /** The exchange goods bought with this line. */
  proSkuList: { nums?: number; proSkuId: number }[]
}

export interface FullOrderLine extends Line {
  skuId: number
  qty?: number
  price: number
  freightAmt?: number
  saleNo?: string | null
  couponId?: Id
  activityId: ''
  cartId: ''
}

/** Its `productId` is the gift's number. */
export interface GiftOrderLine extends Line {
  qty: number
  giftRecordId: number | ''
}

export type NewOrderLine = CartOrderLine | FullOrderLine | GiftOrderLine

/** An entry for one product of one consignee. */
export interface GoodsEntry {
  addressId?: Id | null
  productId: number
}

export interface PointsEntry extends GoodsEntry {
  usePoints: number | null
  pointsDeductAmt: number | null
  pointsSwitch: boolean
}

export interface ShippingEntry {
  addressId?: Id | null
  goodsId: number
  /** 1 with return-freight insurance, 0 without. */
  freightInsType: number
  insuranceId?: number
  /** 1 through the transfer warehouse. */
  freightTransferFlag?: number
  /** For exchange goods: the product that they are bought with. */
  proGoodsId?: number
}

export interface CreateOrderRequest {
  engine: (typeof ORDER_ENGINE)[keyof typeof ORDER_ENGINE]
  products: NewOrderLine[]
  /** The ids of both consignees are separated by a comma, and so are their tokens. */
  addressId: Id
  token?: string
  /** Yuan, with two decimals. */
  totalAmt: number | string
  totalPoints?: number | ''
  /** An `ORDER_FROM`. */
  from?: number
  /** The discount on the whole order. */
  fullDiscountId?: Id
  /** The order that a replenishment completes. */
  supplementOrderNo?: string | null
  pointsDeduct?: PointsEntry[]
  shipToAddressVoList?: ShippingEntry[]
  coupons?: (GoodsEntry & { couponId: Id })[]
  luckyRedEnvelopes?: (GoodsEntry & { redEnvelopeCode: string })[]
  reducePrices?: (GoodsEntry & { fullDiscountId: number })[]
  freeShippings?: (GoodsEntry & { fullDiscountId: number })[]
  couponGifts?: (GoodsEntry & { couponGiftId: Id })[]
  /** An `INVOICE_SWITCH`. */
  invoiceSwitch?: number
  invoiceId?: Id
  roomId?: Id
  liveSource?: string
  groupBuyActId?: number
  subGroupIndex?: number
  groupRelayId?: Id
  /** The community post that the purchase came from. */
  materialId?: number
  /** The buyer of cross-border goods. */
  realName?: string
  idNo?: string
  overseaPackageChannel?: string
}

export type CreateOrderBody = Omit<CreateOrderRequest, 'roomId'> & { liveRoomId?: Id }

export interface CreateOrderResult {
  /** The number to pay. */
  mainOrderNo: string
  orderNo?: string
  /** Milliseconds. */
  autoCancelTime?: number
  paySupports?: string
  wxFriendPay?: number | boolean
  /** `POINTS_SETTLED` when a points order needs no payment and is complete. */
  pointsSubmitState?: number
}
