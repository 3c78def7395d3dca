import { service } from '@/framework'

export interface AfterPayDiscount {
  /** Whether the paid order qualifies. */
  accordWith: boolean
  activityList?: { id: number; image: string }[]
}

/** `orderNo` is the main order's number, here and in `addDeliveryDemand`. */
export const getOrderDiscountAct = (data: { orderNo?: string }) =>
  service.postForm<AfterPayDiscount | null>({
    url: '/pym-activity/api/auth/full_amount_discount/after_pay/detail',
    isExtra: true,
    data,
    isToastError: false,
  })

export const addDeliveryDemand = (data: {
  orderNo?: string
  hopeReceiveDate?: string
  needHomeDelivery: 0 | 1
  deliveryDemand: string
}) => service.postJson<null>({ url: '/pym-order-app/api/auth/order/delivery_demand', data })
