/*
 * Formats a countdown with days folded into hours: day 1 and hour 2 give 26.
 */
import type { TimeGaps } from '@/framework/utils/common'

/** "05:09", and "01:05:09" from one hour up. */
export function timeToPay({ day, hour, minute, second }: TimeGaps) {
  const hours = 24 * day + Number(hour)
  return `${hours ? `${String(hours).padStart(2, '0')}:` : ''}${minute}:${second}`
}
