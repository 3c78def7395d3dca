import { service } from '@/framework'

/** How many requests wait for a return parcel. */
export const querySendBackCount = () =>
  service.get<number | string | null>({
    url: '/pym-order-app/api/auth/after_sale/order_receiver',
    isToastError: false,
  })

/** The numbers of the pickups whose fee is unpaid. */
export const queryPickupCount = () =>
  service.get<string[]>({
    url: '/pym-order-app/api/auth/after_sale/order_pickup',
    isToastError: false,
    fallback: [],
  })
