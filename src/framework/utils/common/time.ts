import { storage } from '@/kit/storage'
import { timestamp } from '../timestamp'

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

/** The time from `start` to `end`, split into the fields of a count-down. */
export function $getTimeGaps(start: number | string, end: number | string): TimeGaps {
  const gap = Math.max(0, timestamp(end) - timestamp(start)) || 0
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

/**
 * The current time if at least `gap` ms have passed since the time stored under `key` (or none is
 * stored); otherwise undefined.
 */
export function $checkCacheTimeGap(key: string, gap: number): number | undefined {
  const now = Date.now()
  return now - Number(storage.get(key)) < gap ? undefined : now
}

export const $cacheTime = (key: string, time = Date.now()) => storage.set(key, String(time))
