import { service } from '@/framework'

/** The texts of an order or of an after-sale request, as the user hands them on. */
export const copyOrderInfo = (data: { isShowAll: 1; orderNo?: string; saleNo?: string }) =>
  service.get<string[] | null>({ url: '/pym-order-app/api/auth/order/copy_info', data })
