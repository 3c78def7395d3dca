/*
 * Deletes an order, deletes it for good or restores it, and announces the change under its own tag
 * once the request has succeeded. Both deletions ask first, and declining ends them before the
 * request.
 */
import { deleteOrder, deleteOrder2, restoreOrder } from '@/service/order'
import { announce, ask, toastSuccess } from './steps'
import type { Flow } from './steps'

export const remove: Flow = async (order) => {
  await ask('是否确认删除订单？')
  await deleteOrder(order.orderNo)
  announce(order, 'del')
  toastSuccess('已删除')
}

export const removeForGood: Flow = async (order) => {
  await ask('是否确认彻底删除订单？')
  await deleteOrder2(order.orderNo)
  announce(order, 'del2')
  toastSuccess('已删除')
}

export const restore: Flow = async (order) => {
  await restoreOrder(order.orderNo)
  announce(order, 'restore')
  toastSuccess('已恢复')
}
