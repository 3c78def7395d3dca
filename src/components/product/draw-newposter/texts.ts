import { date } from '@/framework/utils/date'
import type { PointsGoods } from '@/service/product'
import type { UserInfo } from '@/service/user/app'

interface Sale {
  startTime?: number
  endTime?: number
  pointsGoods?: PointsGoods
}

const longestName = 5

/** While a points price for a limited time is running, that time counts. */
export function salePeriod({ startTime, endTime, pointsGoods }: Sale): string {
  const discount = pointsGoods?.limitedTimeStatus === 1 ? pointsGoods : undefined
  const start = discount?.pointsDiscountStartTime ?? startTime
  const end = discount?.pointsDiscountEndTime ?? endTime
  return start && end ? `${writeTime(start)} - ${writeTime(end)} 抢购` : ''
}

const writeTime = (time: number) => date(time).format('M月D日HH:mm')

export function sharerName({ userName, userPhone, uid }: UserInfo): string {
  const name = userName || userPhone || `用户${uid ?? ''}`
  const start = [...name].slice(0, longestName).join('')
  return start === name ? name : `${start}...`
}
