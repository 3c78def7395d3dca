import dayjs from 'dayjs'
import type { Dayjs } from 'dayjs'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)

/** The shop's time zone is UTC+8 all year, whatever the device's is. */
const zone = 8

const zoneSuffix = /(?:Z|[+-]\d{2}:?\d{2})$/i

/** A timestamp or a back-end date string, in the shop's time zone. */
export function date(time: number | string | Date = Date.now()): Dayjs {
  return typeof time === 'string' && !zoneSuffix.test(time)
    ? dayjs.utc(time).subtract(zone, 'hour').utcOffset(zone)
    : dayjs(time).utcOffset(zone)
}
