import { $formatQuery } from '@/framework/utils/common'
import type { OrderDetail } from '@/service/order'

export interface OrderListQuery {
  keyword?: string
  /** An order state; missing for all orders. -1 opens the recycle bin, 80 the after-sale requests. */
  state?: number
}

export function orderListUrl({ keyword, state }: OrderListQuery = {}) {
  const query = $formatQuery({ keyword: keyword && encodeURIComponent(keyword), state }, true)
  return `/pages/order/list${query && `?${query}`}`
}

export interface OrderDetailQuery {
  orderNo: string
  /** For a promotion order: 1 shows the main order's own goods, 2 one of its child orders. */
  isChild?: 1 | 2
}

export const orderDetailUrl = (query: OrderDetailQuery) =>
  `/pages/order/detail${$formatQuery(query)}`

export function orderTransportUrl({ orderNo, createTime, products }: OrderDetail) {
  const picture = products[0]?.productImg
  const image = picture && encodeURIComponent(picture)
  return `/pages/order/transport${$formatQuery({ orderNo, time: createTime ?? '', image })}`
}
