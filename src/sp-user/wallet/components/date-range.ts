import { date } from '@/framework/utils/date'

const day = 86_400_000

/** In the shop's time zone, as the bills are: a phone further west would miss the newest ones. */
export const dayOf = (time: number) => date(time).format('YYYY-MM-DD')

export const lastDays = (count: number, now: number) => [dayOf(now - count * day), dayOf(now)]
