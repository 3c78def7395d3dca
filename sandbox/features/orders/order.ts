import type { StepAward } from '@/service/order'

/** Every amount of an order is in whole cents. */
export interface Order {
  orderNo: string
  /** The number that is paid; the orders of one checkout share it. */
  mainOrderNo: string
  /** For exchange goods: the order of the goods that they were bought with. */
  parentOrderNo?: string
  uid: number
  /** One of the `STATE_…` codes of `@/constants/order`. */
  state: number
  /** The kind of order, such as a gift or a group relay; missing for an ordinary one. */
  fromType?: number
  createTime: number
  autoCancelTime?: number
  payTime?: number
  sendTime?: number
  /** When a shipped order counts as received by itself. */
  autoReceiveTime?: number
  completeTime?: number
  cancelTime?: number
  cancelReason?: string
  /** The state that a deleted order is restored to. */
  stateBeforeDeletion?: number
  /** The further numbers under which it can be paid together with other orders. */
  mergedNos?: string[]
  consignee: Consignee
  lines: OrderLine[]
  /** The rows of the bill; discounts are negative. They add up to `total`. */
  costs: Cost[]
  total: number
  /** What has been paid back so far. */
  refunded?: number
  /** Points spent, as the price or as a deduction. */
  points?: number
  /** What the checkout request said besides the goods, for the features that listen for orders. */
  options: OrderOptions
  wishes?: Wishes
  offers?: Offers
  consolidation?: Consolidation
}

/** What the buyer has asked for since ordering. */
export interface Wishes {
  addressChanges?: number
  hasReminded?: boolean
  hasPriority?: boolean
  /** Such as "2030-05-01". */
  deliveryDay?: string
  deliveryDayChanges?: number
  receiptDelays?: number
}

/** What the merchant and the campaigns have attached to an order. */
export interface Offers {
  priorityDelivery?: boolean
  delayedDelivery?: boolean
  /** Shown before a cancellation; with type 3 the user cannot cancel. */
  cancelPrompt?: { type: number; html: string; freeShippingId?: number }
  /** A second question before a paid order is cancelled. */
  cancelWarning?: string
  /** The order discount in which this order has entitled its buyer to an exchange purchase. */
  orderDiscountId?: number
  /** The first-buyer gift rounds that the order took part in. */
  freebies?: { id: number; title: string; isWon?: boolean }[]
  freeOrder?: 'won' | 'lost'
  /** The rewards of a purchase campaign that the order has earned. */
  stepAwards?: StepAward[]
}

/** The goods' progress through the warehouse of `options.overseaPackageChannel`. */
export interface Consolidation {
  /** 1 announced, 20 to be inspected, 30 ready to leave, 100 forwarded. */
  state: number
  /** The buyer has no account with the warehouse yet. */
  isUnbound?: boolean
  isVerifying?: boolean
  owesFreight?: boolean
}

export interface Consignee {
  addressId: number
  name: string
  cellphone: string
  provinceName: string
  cityName: string
  regionName: string
  address: string
}

export interface OrderLine {
  goodsId: number
  skuId: number
  qty: number
  /** Of one piece, before discounts. */
  price: number
  /** Of the whole line, after its share of the discounts and without freight. */
  paid: number
  isSkuChanged?: boolean
  /** A surprise from a friend: the order's owner is not told what it is. */
  isMysterious?: boolean
}

export interface Cost {
  /** "goods", "freight", "freight_insurance", "coupon" and so on. */
  type: string
  name: string
  amount: number
}

export interface OrderOptions {
  remark?: string
  groupBuyActId?: number
  subGroupIndex?: number
  groupRelayId?: number
  fullDiscountId?: number
  liveRoomId?: string
  liveSource?: string
  materialId?: number
  invoiceId?: number
  declinesInvoice?: boolean
  giftRecordId?: number
  /** The friend who has paid for it, and may follow its parcels. */
  giverUid?: number
  pointsGoodsId?: number
  supplementOrderNo?: string
  overseaPackageChannel?: string
  /** Set for take-along goods that have an order of their own. */
  takeAlongBuy?: number
  freightInsType?: number
  isTransfer?: boolean
}
