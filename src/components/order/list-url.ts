import { $formatQuery } from '@/framework/utils/common'

export interface OrderListQuery {
  keyword?: string
  /** An order state; missing for all orders. -1 opens the recycle bin, 80 the after-sale requests. */
  state?: number
}

export function orderListUrl({ keyword, state }: OrderListQuery = {}) {
  const query = $formatQuery({ keyword: keyword && encodeURIComponent(keyword), state }, true)
  return `/pages/order/list${query && `?${query}`}`
}
