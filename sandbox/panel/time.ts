/*
 * Formats a time for the panel, without the year.
 */
import { date } from '@/framework/utils/date'

export const showTime = (time: number) => date(time).format('M月D日 HH:mm:ss')
