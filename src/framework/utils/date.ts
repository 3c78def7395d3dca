import dayjs from 'dayjs'
import type { Dayjs } from 'dayjs'
import utc from 'dayjs/plugin/utc'

dayjs.extend(utc)

/** The shop's clock stands eight hours before UTC all year, wherever the phone is. */
const zone = 8

const namesZone = /(?:Z|[+-]\d{2}:?\d{2})$/i

/** A time in milliseconds, or a text of the back end, as the shop's clock shows it. */
export function date(time: number | string | Date = Date.now()): Dayjs {
  return typeof time === 'string' && !namesZone.test(time)
    ? dayjs.utc(time).subtract(zone, 'hour').utcOffset(zone)
    : dayjs(time).utcOffset(zone)
}
