import { date } from '@/framework/utils/date'
import type { SaleStatus } from '@/service/product'

/**
 * The status of a product when its count-down has reached the start or the end of the sale. A page
 * that was hidden hears of both at once.
 */
export function statusAfter(status: SaleStatus, endTime: number | undefined, now: number) {
  const isOver = !!endTime && now >= date(endTime).valueOf()
  return status === 20 && !isOver ? 30 : 10
}
