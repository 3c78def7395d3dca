/*
 * Lays out the months a campaign touches as whole weeks from Monday, and gives each day a state.
 * Days are compared as "YYYY-MM-DD" strings, whose alphabetical order is also their order in time.
 * Separately, `readCheckDetail` pairs the fields of the form with the values of one submission.
 */
import type { CheckInActivity, CheckInSubmission, ClockFormField } from '@/service/check-in'
import { splitAddresses } from '@/utils/split-addresses'
import { dayOfMonth, monthOf, monthsBetween, monthTitle, weeksOf } from '../../components/days'

const MONDAY = 1

/** A field of the form with what was submitted for it. */
export interface CheckDetail {
  label: string
  text: string
  files: string[]
}

export interface CalendarDay extends Partial<CheckInSubmission> {
  date: number
  /** "2030-05-01". */
  dateFormat: string
  isToday: boolean
  /** "active" days lie in the campaign, "normal" ones outside it, "disabled" ones in other months. */
  state: 'checked' | 'active' | 'normal' | 'disabled'
  /** Loaded when the day is first selected. */
  checkDetail?: CheckDetail[]
}

export interface CalendarMonth {
  title: string
  /** "2030-05". */
  month: string
  dayList: CalendarDay[]
}

export function buildMonths(
  { startTime, endTime }: Pick<CheckInActivity, 'startTime' | 'endTime'>,
  submissions: CheckInSubmission[],
  today: string,
): CalendarMonth[] {
  // Dropping the times makes the first and the last day count in full.
  const [firstDay, lastDay] = [startTime.slice(0, 10), endTime.slice(0, 10)]

  function describeDay(day: string, month: string): CalendarDay {
    const facts = { date: dayOfMonth(day), dateFormat: day, isToday: day === today }
    // The order of these checks matters: a submission wins over the campaign's period, and the
    // period over the month. So 31 August can be checked or active in September's grid; only a day
    // without either becomes disabled there.
    const submission = submissions.find(({ clockDay }) => clockDay === day)
    // The facts come after the submission, so they win over fields of the same name.
    if (submission) return { ...submission, ...facts, state: 'checked' }
    if (day >= firstDay && day <= lastDay) return { ...facts, state: 'active' }
    return { ...facts, state: monthOf(day) === month ? 'normal' : 'disabled' }
  }

  // A day in a week shared by two months gets a separate object in each.
  return monthsBetween(firstDay, lastDay).map((month) => ({
    title: monthTitle(month),
    month,
    dayList: weeksOf(month, MONDAY).map((day) => describeDay(day, month)),
  }))
}

export function readCheckDetail(form: ClockFormField[], submitInfo?: string): CheckDetail[] {
  // `||` covers a missing or empty string, `??` the JSON text "null". Malformed JSON throws.
  const values: (string | null)[] = JSON.parse(submitInfo || '[]') ?? []
  if (!values.length) return []
  // Values belong to fields by position alone, so the form must keep the order it had when
  // submitted.
  return form.map(({ type, label }, index) => ({
    label,
    text: type === 'text' ? (values[index] ?? '') : '',
    files: type === 'text' ? [] : splitAddresses(values[index]),
  }))
}
