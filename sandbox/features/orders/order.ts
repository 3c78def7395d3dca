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
  giftRecordId?: number
  pointsGoodsId?: number
  supplementOrderNo?: string
  overseaPackageChannel?: string
  takeAlongBuy?: number
  freightInsType?: number
  isTransfer?: boolean
}
