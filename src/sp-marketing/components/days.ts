export const DAY_MS = 86_400_000

// Days are texts such as "2030-05-01" and months such as "2030-05", so they compare as they sort.
// They are counted in UTC, where every day is equally long.

const asDay = (time: number) => new Date(time).toISOString().slice(0, 10)

export const addDays = (day: string, count: number) => asDay(Date.parse(day) + count * DAY_MS)

export const monthOf = (day: string) => day.slice(0, 7)

export const nextMonth = (month: string) => monthOf(addDays(`${month}-01`, 31))

const lastDayOf = (month: string) => addDays(`${nextMonth(month)}-01`, -1)

export const dayOfMonth = (day: string) => Number(day.slice(8))

export const getRemainingDaysInMonth = (day: string) =>
  dayOfMonth(lastDayOf(monthOf(day))) - dayOfMonth(day)

/** The months from that of `firstDay` to that of `lastDay`; at least one. */
export function monthsBetween(firstDay: string, lastDay: string): string[] {
  const months = [monthOf(firstDay)]
  while (months.at(-1)! < monthOf(lastDay)) months.push(nextMonth(months.at(-1)!))
  return months
}

export const monthTitle = (month: string) => `${month.slice(0, 4)}年${Number(month.slice(5))}月`

/** The index of today's month, or of the nearest to it. */
export const nearestMonthIndex = (months: { month: string }[], today: string) =>
  Math.min(months.filter(({ month }) => month < monthOf(today)).length, months.length - 1)

/** The days of a month in whole weeks. `firstWeekday` is 0 for Sunday and 1 for Monday. */
export function weeksOf(month: string, firstWeekday = 0): string[] {
  const lead = (new Date(`${month}-01`).getUTCDay() + 7 - firstWeekday) % 7
  const length = Math.ceil((lead + dayOfMonth(lastDayOf(month))) / 7) * 7
  return Array.from({ length }, (_, index) => addDays(`${month}-01`, index - lead))
}
