import { date } from '@/framework/utils/date'

/** Formats milliseconds, also when a query has made them a text; any other text stays as it is. */
export const formatOrderTime = (time?: number | string | null) =>
  Number(time) ? date(Number(time)).format('YYYY-MM-DD HH:mm:ss') : String(time || '')
