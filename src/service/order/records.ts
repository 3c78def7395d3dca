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
  /** Of all pieces together, in yuan. */
  productOrgAmt: number
  qty: number
}

/** As the product lines of all pages read it. */
export interface OrderLine extends OrderLineAnswer {
  image: string
  title: string
  /** Of one piece. */
  price: number
}

interface Order {
  orderNo: string
  /** Orders that are paid together share it. */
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

/** By the state of the orders. */
export type OrderCounts = Partial<Record<number, { count: number }>>
