/*
 * Requests one order's detail, which must not be empty, and passes the answer through
 * completeOrder, so callers of getOrderDetail get display fields and totals while
 * requestOrderDetail gives the bare answer.
 */
import { service } from '@/framework'
import { completeOrder } from './complete-order'
import type { ChildView, OrderAnswer } from './records'

export const requestOrderDetail = (data: {
  orderNo: string
  flag: string
  pageSource?: string | number
  jumpType?: string | number
}) =>
  service.get<OrderAnswer>({ url: '/pym-order-app/api/auth/order/detail', data, needsData: true })

/** `flag` is "aftersale" for the view of an after-sale application. */
export async function getOrderDetail(
  orderNo: string,
  flag = '',
  isChild?: ChildView,
  pageSource?: string | number,
  jumpType?: string | number,
) {
  // Leaves out falsy values, 0 and empty text included.
  const given = { ...(pageSource && { pageSource }), ...(jumpType && { jumpType }) }
  return completeOrder(await requestOrderDetail({ orderNo, flag, ...given }), isChild)
}
