/*
 * Lists the two-hour windows that start later than the world's clock, counted from midnight at
 * UTC+8.
 */
import { day, hour } from '../../durations.ts'
import { shopTime } from '../../shop-time.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'

export const WINDOW_LENGTH = 2 * hour

export const parseShopTime = (text: string | number) =>
  Date.parse(`${String(text).replace(' ', 'T')}+08:00`)

/** The windows that have not begun yet, for today and the two days after. */
export function openWindows(world: World) {
  const midnight = parseShopTime(`${shopTime(now(world)).slice(0, 10)} 00:00:00`)
  // A day whose starts have passed keeps its place as an empty list. At 13:00 sharp today, 15:00
  // is the first start left.
  return [0, 1, 2].map((offset) =>
    [9, 11, 13, 15, 17]
      .map((start) => midnight + offset * day + start * hour)
      .filter((start) => start > now(world))
      .map((start) => ({ startTime: shopTime(start), endTime: shopTime(start + WINDOW_LENGTH) })),
  )
}
