import { date } from '@/framework/utils/date'
import { SALE_STATUS } from '@/service/product'
import type { SaleStatus } from '@/service/product'

/**
 * The status after the count-down has reached the start or the end of the sale. On a page that was
 * hidden, both may have passed.
 */
export function statusAfter(status: SaleStatus, endTime: number | undefined, now: number) {
  const isOver = !!endTime && now >= date(endTime).valueOf()
  return status === SALE_STATUS.UPCOMING && !isOver ? SALE_STATUS.ON_SALE : SALE_STATUS.OFF_SALE
}
