declare module '@/kit/bus' {
  interface BusEvents {
    /** An order has changed. `source` names the sender, so that it can skip its own event. */
    'event-order-update': [order?: { saleNo?: string; orderNo?: string }, source?: string]
  }
}
export interface OrderLineAnswer {
  productId: number
  skuId: number
  skuName: string
  productImg: string
  productName: string
  /** The total of the line, in yuan. */
  productOrgAmt: number
  qty: number
}

/** An order line with the field names that the product-line components read. */
export interface OrderLine extends OrderLineAnswer {
  image: string
  title: string
  /** The unit price. */
  price?: number
}

interface Order {
  orderNo: string
  /** Shared by orders that are paid together. */
  mainOrderNo: string
  state: number
  stateName: string
  totalAmt: number
  createTime: number
  /** Until when an unpaid order can be paid. */
  autoCancelTime?: number
}

export interface OrderAnswer extends Order {
  products: OrderLineAnswer[]
}

export interface OrderDetail extends Order {
  products: OrderLine[]
}

/** Keyed by order state. */
export type OrderCounts = Partial<Record<number, { count: number }>>
