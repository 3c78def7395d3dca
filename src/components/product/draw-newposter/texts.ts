/*
 * Builds the sale period and the sharer's name for the poster as plain strings.
 */
import { date } from '@/framework/utils/date'
import { LIMITED_TIME_STATUS } from '@/service/product'
import type { PointsGoods } from '@/service/product'
import type { UserInfo } from '@/service/user/app'

interface Sale {
  startTime?: number
  endTime?: number
  pointsGoods?: PointsGoods
}

const maxNameLength = 5

/** A running limited-time points price replaces the sale period with its own. */
export function salePeriod({ startTime, endTime, pointsGoods }: Sale): string {
  const discount =
    pointsGoods?.limitedTimeStatus === LIMITED_TIME_STATUS.RUNNING ? pointsGoods : undefined
  // Each limit falls back on its own, so a discount without a start time takes the start of the
  // sale.
  const start = discount?.pointsDiscountStartTime ?? startTime
  const end = discount?.pointsDiscountEndTime ?? endTime
  // A period with only one limit is not shown.
  return start && end ? `${formatTime(start)} - ${formatTime(end)} 抢购` : ''
}

const formatTime = (time: number) => date(time).format('M月D日HH:mm')

export function sharerName({ userName, userPhone, uid }: UserInfo): string {
  const name = userName || userPhone || `用户${uid ?? ''}`
  // Spreading splits by code point, so a surrogate pair is not cut in half. Seven characters
  // become five and "...".
  const start = [...name].slice(0, maxNameLength).join('')
  return start === name ? name : `${start}...`
}
