/*
 * Formats the pickup windows on offer and the one that is booked, naming the day relative to now
 * where it can.
 */
import { date } from '@/framework/utils/date'
import type { PickupAnswer, PickupTimeRanges, PickupWindow } from '@/service/pickup'

const dayNames = ['今天', '明天', '后天']

export interface PickupDay {
  label: string
  windows: PickupWindow[]
}

export const hoursOf = ({ startTime, endTime }: PickupWindow) =>
  `${date(startTime).format('HH:mm')}~${date(endTime).format('HH:mm')}`

/**
 * The offset picks the day's name and is added to today's date. Days without windows vanish
 * without shifting the labels of the others.
 */
export const daysOf = ({ today, tomorrow, afterTomorrow }: PickupTimeRanges): PickupDay[] =>
  [today, tomorrow, afterTomorrow].flatMap((windows, offset) => {
    const label = `${dayNames[offset]} ${date().add(offset, 'day').format('MM月DD日')}`
    return windows?.length ? { label, windows } : []
  })

export function bookedWindow({ startDate, endDate }: Partial<PickupAnswer>) {
  if (!startDate || !endDate) return ''
  const start = date(startDate)
  // Beyond the day after tomorrow no name fits, and the date takes its place, as in "5月1日
  // 09:00~11:00".
  const dayName = dayNames.find((_, offset) => date().add(offset, 'day').isSame(start, 'day'))
  return (dayName ?? start.format('M月D日 ')) + hoursOf({ startTime: startDate, endTime: endDate })
}
