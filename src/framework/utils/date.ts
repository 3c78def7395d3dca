import dayjs from 'dayjs'
import type { Dayjs } from 'dayjs'
import utc from 'dayjs/plugin/utc'
import { shopZone, timestamp } from './timestamp'

dayjs.extend(utc)

/** A timestamp or a back-end date string, in the shop's time zone. */
export const date = (time: number | string | Date = Date.now()): Dayjs =>
  dayjs(timestamp(time)).utcOffset(shopZone)
