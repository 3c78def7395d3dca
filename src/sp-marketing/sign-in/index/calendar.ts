import { timestamp } from '@/framework/utils/timestamp'
import { dayOf, PRIZE_RESULT, SIGN_IN_PRIZE } from '@/service/sign-in'
import type { SignInPageData } from '@/service/sign-in'
import {
  dayOfMonth,
  monthOf,
  monthsBetween,
  monthTitle,
  nearestMonthIndex,
  nextMonth,
  weeksOf,
} from '../../components/days'
import type { Progress } from './progress'
import { expectedPrizeDays } from './rules'

/**
 * Signed days are "finish" (no prize), "giftSuccess" (a prize other than points) or "giftFail"
 * (only points, or a prize that had run out). Coming days are "gift" or "wait", missed ones
 * "missGift" or "miss". Days outside the promotion have no state.
 */
export type DayState =
  'finish' | 'giftSuccess' | 'giftFail' | 'gift' | 'wait' | 'missGift' | 'miss' | ''

export interface CalendarDay {
  date: number
  state: DayState
  isToday: boolean
  isInMonth: boolean
  /** The points received on a signed day. */
  getPoints?: number
  /** The points of a coming prize; 0 for any other prize. */
  points?: number
}

export interface CalendarMonth {
  title: string
  /** "2030-05". */
  month: string
  dayList: CalendarDay[]
}

type DayFacts = Pick<CalendarDay, 'state' | 'getPoints' | 'points'>

function signedDay({ signInPromotion, rewardCollectionRecord }: SignInPageData, day: string) {
  const records = rewardCollectionRecord.filter(({ timeStr }) => timeStr === day)
  const facts: Required<Omit<DayFacts, 'points'>> = {
    state: records.length ? 'giftFail' : 'finish',
    getPoints: signInPromotion?.everydayEnable ? Number(signInPromotion.everydayPoints) || 0 : 0,
  }
  for (const { result, activityType, points } of records) {
    if (result !== PRIZE_RESULT.PAID) continue
    if (activityType === SIGN_IN_PRIZE.POINTS) facts.getPoints += Number(points) || 0
    else facts.state = 'giftSuccess'
  }
  return facts
}

function monthsOf({ signInPromotion }: SignInPageData, { today, start, end }: Progress) {
  if (signInPromotion?.isDefault === 1) return [monthOf(today), nextMonth(monthOf(today))]
  return monthsBetween(dayOf(start), dayOf(end))
}

export function buildCalendar(data: SignInPageData, progress: Progress): CalendarMonth[] {
  const { today, start, end } = progress
  const firstDay = dayOf(start)
  const prizeDays = expectedPrizeDays(data.ruleList, progress)

  function factsOf(day: string): DayFacts {
    if (data.signInRecord.some(({ timeStr }) => timeStr === day)) return signedDay(data, day)
    if (day < firstDay || timestamp(day) >= end) return { state: '' }
    if (day >= today) {
      return { state: prizeDays.has(day) ? 'gift' : 'wait', points: prizeDays.get(day) }
    }
    const hadPrize = data.ruleList.some(({ specifyDate }) => specifyDate === day)
    return { state: hadPrize ? 'missGift' : 'miss' }
  }

  return monthsOf(data, progress).map((month) => ({
    title: monthTitle(month),
    month,
    dayList: weeksOf(month).map((day) => ({
      date: dayOfMonth(day),
      isToday: day === today,
      isInMonth: monthOf(day) === month,
      ...factsOf(day),
    })),
  }))
}

/** The place of the month to show first: the present one, or the nearest to it. */
export const firstMonthIndex = (months: CalendarMonth[], { today }: Progress) =>
  nearestMonthIndex(months, today)
