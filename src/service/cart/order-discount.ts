import { service } from '@/framework'
import type { OrderDiscount } from '@/service/product'
import { pathSegment } from '@/utils/path-segment'

export interface OrderDiscountProgress {
  fullAmountDiscountId: number
  lastTotalAmount: number
  totalAmount: number
  /** The discounted purchases that the user has earned, and those already made. */
  qty: number
  useQty: number
  /** The pieces that the user may still buy. */
  remainQty?: number
}

const noProgress: OrderDiscountProgress = {
  fullAmountDiscountId: 0,
  lastTotalAmount: 0,
  qty: 0,
  totalAmount: 0,
  useQty: 0,
}

export const requestCurrentOrderDiscount = () =>
  service.get<OrderDiscount | null>({
    url: '/pym-activity/api/full_amount_discount/get',
    isToastError: false,
  })

export const requestOrderDiscountProgress = (id: number | string, isToastError = false) =>
  service.get<OrderDiscountProgress>({
    url: `/pym-activity/api/auth/full_amount_discount/token/${pathSegment(id)}`,
    fallback: noProgress,
    isToastError,
  })

/** The current order discount with the user's progress; null when none is running. */
export async function queryOrderDiscountActivity() {
  const activity = await requestCurrentOrderDiscount()
  if (!activity) return null
  const progress = await requestOrderDiscountProgress(activity.id)
  return {
    ...activity,
    ...progress,
    isFinish: Number(activity.payAmount) <= progress.lastTotalAmount,
    isUseAllQty: Boolean(progress.qty) && progress.useQty >= progress.qty,
  }
}
