/** The shop's time zone is UTC+8 all year, whatever the device's is. */
export const shopZone = 8

/** "2030-05-01 20:00:00", also with slashes, without leading zeros, or cut short. */
const withoutZone =
  /^(\d{4})[-/]?(\d{1,2})?[-/]?(\d{1,2})?[T\s]*(\d{1,2})?:?(\d{1,2})?:?(\d{1,2})?(\.\d+)?$/i

/** Milliseconds as text. `withoutZone` would take their first four digits for a year. */
const millisecondText = /^\d{13}$/

/**
 * The milliseconds of a back-end date string, read in the shop's time zone unless it names another;
 * NaN when it is unreadable. Unlike `date`, it doesn't bring the date library into the start chunk.
 */
export function timestamp(time: number | string | Date): number {
  if (typeof time === 'string' && millisecondText.test(time)) return Number(time)
  const parts = typeof time === 'string' && withoutZone.exec(time)
  if (!parts) return new Date(time ?? NaN).getTime()
  const [, year, month = 1, day = 1, hour = 0, minute = 0, second = 0, fraction = 0] = parts
  const whole = Date.UTC(+year!, +month - 1, +day, +hour - shopZone, +minute, +second)
  return whole + Math.round(+fraction * 1000)
}
