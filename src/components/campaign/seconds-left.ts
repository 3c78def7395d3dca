import { timestamp } from '@/framework/utils/timestamp'
import { serverClock } from '@/utils/server-time'

/**
 * The seconds until `end` by the server clock, with fractions. Negative once it has passed, and 0
 * for a time that is missing or unreadable.
 */
export function secondsLeft(end?: number | string | null) {
  return end ? (timestamp(end) - serverClock.time) / 1000 || 0 : 0
}
