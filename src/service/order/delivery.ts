import { service } from '@/framework'

/** Postpones the automatic receipt; may answer with a text for the user. */
export const delayOrder = (orderNo: string) =>
  service.get<string | null>({
    url: '/pym-order-app/api/auth/order/extend_order_receiveing',
    data: { orderNo },
  })

/** Reminds the merchant to ship. */
export const urgeOrder = (orderNo: string) =>
  service.postForm({ url: '/pym-order-app/api/auth/order/urge_order', data: { orderNo } })

export const setPriorityDelivery = (data: { orderNo: string }) =>
  service.postForm({ url: '/pym-order-app/api/auth/order/priority_delivery', data })

/** The day on which the user wants the order shipped. Days are texts such as "2025-03-08". */
export interface ExpectedDelivery {
  userExpectDeliverTime?: string
  /** The first and the last day that may be chosen. */
  optionalDateRange?: string[]
  tips?: string
  /** How many changes are allowed in all. */
  userExpectEditCount?: number
  userExpectRemainCount?: number
}

export const getExpectDeliverTime = (data: { orderNo: string }) =>
  service.get<ExpectedDelivery>({
    url: '/pym-order-app/api/auth/order/query/expect_deliver_time',
    data,
    fallback: {},
  })

export const modifyExpectDeliverTimetDeliverTime = (data: {
  orderNo: string
  userExpectDeliverTime: string
}) => service.get({ url: '/pym-order-app/api/auth/order/modify_expect_deliver_time', data })
