import type { OrderDiscount } from '@/service/product'
import type { AftersaleTypeSupport, AftersaleViewFields } from './aftersale-view'
import type { OrderDetailFields, PromotionTotals } from './detail-records'

/**
 * What has happened to an order; the after-sale pages add tags that contain "aftersale". One that was
 * found "outdated" has moved on by itself, and what is on screen must be read again. After an
 * "unanswered" request, only the order itself can tell whether it was done.
 */
export type OrderUpdateTag =
  | 'cancel'
  | 'confirm'
  | 'remind'
  | 'del'
  | 'del2'
  | 'restore'
  | 'changeSku'
  | 'changeAddress'
  | 'outdated'
  | 'unanswered'
  | `${string}aftersale${string}`

/** The order or after-sale request that has changed; senders pass the whole record. */
export type OrderUpdateSubject = Partial<
  Pick<OrderDetail, 'orderNo' | 'proProducts' | 'isProOrder'> & { saleNo: string }
>

declare module '@/kit/bus' {
  interface BusEvents {
    /** Without arguments, any order may have changed. */
    'event-order-update': [subject?: OrderUpdateSubject, tag?: OrderUpdateTag]
  }
}

/** The back end sends yes and no as 1 and 0, or as booleans. */
export type OrderFlag = number | boolean

/** Amounts are in yuan. */
export interface OrderLineAnswer {
  productId: number
  skuId: number
  skuName: string
  /** The SKU's attribute value ids, joined by commas. */
  skuProId?: string
  productImg: string
  productName: string
  /** The total of the line before discounts. */
  productOrgAmt: number
  productTotalAmt?: number
  productSubsidyAmt?: number
  qty: number
  /** The order discount that the line counts towards. */
  fullAmountActivityVo?: OrderDiscount
  /** The pieces that are under after-sale already. */
  detailSaleQty?: number
  afterSaleTypeSupports?: AftersaleTypeSupport[]
  /** Lines with the same id share one freight. */
  skuFreightId?: number
  skuFreightAmt?: number
  /** The SKU has been changed once and cannot be changed again. */
  isModifySku?: OrderFlag
  goodsAttr?: number
  takeAlongBuy?: number
  pointsGoodsId?: number
  pointsDeductionType?: number
  points?: number
}

/** An order line with the field names that the product-line components read. */
export interface OrderLine extends OrderLineAnswer {
  image: string
  title: string
  /** The unit price. */
  price?: number
  /** Only in the detail: the pieces still open for after-sale. */
  maxSaleQty?: number
  freightText?: string
}

/** A parcel as the order card shows it. */
export interface ParcelSummary {
  /** The logistics state code. */
  action?: string
  estimatedDate?: string
  pickUpCode?: string
  lastTrace?: string
  overseaJumpUrl?: string
  overseaJumpRuleId?: number
}

export interface OrderAftersale {
  saleNo: string
  skuId?: number
  saleQty?: number
  /** Until when the goods may be ordered again as a replacement. */
  allowSupplementTime?: number | string
  supplementedNum?: number
}

/** What decides which actions an order offers, and what they ask. */
interface ActionFields {
  afterSaleFlag?: OrderFlag
  afterSales?: OrderAftersale[]
  isCancel?: OrderFlag
  cancelPrecheckFlag?: OrderFlag
  orderActivityList?: { activityType: number }[]
  isRefund?: OrderFlag
  showUrgeOrder?: OrderFlag
  /** 1 when no further reminder can be sent. */
  urgeOrderFlag?: number
  isInvoice?: number
  haveInvoice?: number
  /** The amount that an invoice would cover. */
  invoiceAmt?: number
  /** 1 when the buyer chose to have no invoice. */
  invoiceSwitch?: number
  /** 1 or 2 when the order may not be deleted. */
  deleteAt?: number
  /** 1 when priority delivery has been asked for. */
  userOrderPush?: number
  /** The time that priority delivery would bring; empty when it is not on offer. */
  userOrderPushMsg?: string
  /** The button text of priority delivery. */
  delayDeliveryName?: string
  delayPushMessage?: string
  totalDelayNum?: number
  delayNum?: number
  /** First-buyer gifts: whether there are results, which, and whether this order has won. */
  showFreebieResult?: OrderFlag
  freebieDto?: { id: number; title: string }[]
  freebieId?: number
  joinFreebie?: OrderFlag
}

/** For goods that go abroad through a consolidation warehouse. */
export interface ConsolidationFields {
  /** Above 0 for a consolidated order. */
  overseaPackageState?: number
  /** 1 while the warehouse verifies the goods. */
  overseaPackageVerify?: number
  /** 1 while the user has no account with the warehouse. */
  overseaPackageUserUnbind?: number
  overseaPackageUserUnbindHint?: string
  /** The web address at which the account is bound. */
  overseaPackageJump?: string
  overseaPackageChannel?: string
}

/** An order as a list row or the detail describes it. Amounts are in yuan. */
export interface OrderAnswer
  extends ActionFields, AftersaleViewFields, ConsolidationFields, OrderDetailFields {
  orderNo: string
  /** Shared by orders that are paid together. */
  mainOrderNo: string
  state: number
  stateName: string
  /** The state of a promotion order taken as a whole. */
  gatherState?: number
  gatherStateName?: string
  fromType?: number
  fromTypeName?: string
  shopType?: number
  shopName?: string
  shopPhoto?: string
  shopSuffix?: string
  createTime: number
  /** Until when an unpaid order can be paid. */
  autoCancelTime?: number
  autoReceiveTime?: number
  totalAmt: number
  freightAmt?: number
  totatPoints?: number
  payState?: OrderFlag
  paySupports?: string
  wxFriendPay?: OrderFlag
  productId?: number
  products: OrderLineAnswer[]
  /** In the list row of a promotion order: the lines of its child orders. */
  proProducts?: { productImg: string }[]
  addressId?: number
  receiver?: string
  receiverMobile?: string
  addressDetailFull?: string
  /** How often the address has been changed. */
  addressModify?: number
  showEditAddress?: OrderFlag
  showEditSku?: OrderFlag
  takeAlongBuy?: number
  takeAlongBuyCheck?: number
  /** 1 for a free order, 2 when the bid for one has failed. */
  isFreeOrder?: number
  freeOrderDesc?: string
  refundMsg?: string
  /** The goods go through the transfer warehouse. */
  transState?: OrderFlag
  latestDeliveryTime?: string
  orderTransportInfoList?: ParcelSummary[]
}

export interface OrderDetail extends OrderAnswer, Partial<PromotionTotals> {
  products: OrderLine[]
  isChild?: ChildView
  isProOrder?: boolean
}

/** Any truthy value asks for the order's own goods and amounts, without its child orders. */
export type ChildView = string | number | boolean

/** Keyed by order state. */
export type OrderCounts = Partial<Record<number, { count: number }>>
