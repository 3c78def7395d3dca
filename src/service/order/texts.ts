import { service } from '@/framework'

/** The lines of text that the user copies from an order or an after-sale request. */
export const copyOrderInfo = (data: { isShowAll: 1; orderNo?: string; saleNo?: string }) =>
  service.get<string[] | null>({ url: '/pym-order-app/api/auth/order/copy_info', data })
