import type { OrderUpdateSubject } from '@/service/order'

interface View {
  orderNo: string
  /** "1" for a promotion order's own goods, "2" for one of its child orders. */
  isChild?: string
}

/** What a detail page does after an order was deleted: reload, or leave this many pages. */
export function afterDeletion(view: View, deleted?: OrderUpdateSubject): 'reload' | 0 | 1 | 2 {
  const isOwn = deleted?.orderNo === view.orderNo
  if (!deleted?.isProOrder) return isOwn ? 1 : 0
  if (view.isChild) return view.isChild === '1' ? 2 : 1
  return isOwn ? 0 : 'reload'
}
