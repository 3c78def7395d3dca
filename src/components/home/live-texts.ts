/*
 * Turns a live room's status, counts and start time into the texts of its card.
 */
import type { HomeLive } from '@/service/home'

const upcoming = 0

/**
 * A missing or zero count gives no text.
 */
const counted = (count: string | undefined, unit: string) =>
  count && String(count) !== '0' ? count + unit : ''

/**
 * The start time is cut at fixed positions: "2024-12-31 09:05:00" becomes "12/31  09:05".
 */
export function describeLive({ liveStatus, viewStr, reservationStr, startTime }: HomeLive) {
  const isUpcoming = liveStatus === upcoming
  return {
    isUpcoming,
    audience: isUpcoming ? counted(reservationStr, '人已预约') : counted(viewStr, '观看'),
    startTime:
      startTime && `${startTime.slice(5, 10).replace('-', '/')}  ${startTime.slice(11, 16)}`,
  }
}
