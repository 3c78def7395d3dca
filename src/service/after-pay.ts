import { service } from '@/framework'

export interface AfterPayDiscount {
  /** The paid order takes part. */
  accordWith: boolean
  activityList?: { id: number; image: string }[]
}

/** Both go by the number of the main order. */
export const getOrderDiscountAct = (data: { orderNo: string }) =>
  service.postForm<AfterPayDiscount | null>({
    url: '/pym-activity/api/auth/full_amount_discount/after_pay/detail',
    data,
    isToastError: false,
  })

export const addDeliveryDemand = (data: {
  orderNo: string
  hopeReceiveDate?: string
  needHomeDelivery: 0 | 1
  deliveryDemand: string
}) => service.postJson<null>({ url: '/pym-order-app/api/auth/order/delivery_demand', data })
