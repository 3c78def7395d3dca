import { storage } from '@/kit/storage'
import { date } from '../date'

export interface TimeGaps {
  finish: boolean
  /** Milliseconds. */
  gap: number
  day: number
  hour: string
  minute: string
  second: string
}

const second = 1000
const minute = 60 * second
const hour = 60 * minute
const day = 24 * hour

/** How long it is from one time to another, as a count-down shows it. */
export function $getTimeGaps(start: number | string, end: number | string): TimeGaps {
  const gap = Math.max(0, date(end).diff(date(start))) || 0
  return {
    finish: gap === 0,
    gap,
    day: Math.floor(gap / day),
    hour: twoDigits((gap % day) / hour),
    minute: twoDigits((gap % hour) / minute),
    second: twoDigits((gap % minute) / second),
  }
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')

/** The time of now when the key's last time is at least the gap ago, or unknown. */
export function $checkCacheTimeGap(key: string, gap: number): number | undefined {
  const now = Date.now()
  return now - Number(storage.get(key)) < gap ? undefined : now
}

export const $cacheTime = (key: string, time = Date.now()) => storage.set(key, String(time))
