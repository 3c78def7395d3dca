/** A day such as "2025-03-08" as the calendar wants it: midnight on this phone. Today without one. */
export function readDay(text?: string): Date {
  const [year, month, day] = text?.match(/\d+/g)?.map(Number) ?? []
  return day ? new Date(year!, month! - 1, day) : new Date()
}

/** Writes a day in the form of `model`, a day that the back end has sent. */
export function writeDay(day: Date, model = '2000-01-01'): string {
  const fields = [day.getFullYear(), day.getMonth() + 1, day.getDate()]
  return model.replace(/\d+/g, (digits) => String(fields.shift() ?? digits).padStart(2, '0'))
}
