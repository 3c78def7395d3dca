import { service } from '@/framework'

export interface PaidRelay {
  id?: number
  payAfterImage?: string
}

/** The relay that a paid order has joined. */
export const getPayJielong = (data: { mainOrderNo?: string }) =>
  service.get<PaidRelay | null>({
    url: '/pym-activity/api/auth/solitaire/after_pay/detail',
    isExtra: true,
    data,
    isToastError: false,
  })
