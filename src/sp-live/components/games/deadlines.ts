/*
 * Derives draw times, award progress and countdown text from a game's data.
 */
import { timestamp } from '@/framework/utils/timestamp'
import { WATCH_AWARD } from '@/service/live'
import type { LuckyBag, WatchGiftActivity } from '@/service/live'

/** In milliseconds; 0 when it is missing or unreadable. */
export const startOf = ({ startTime }: { startTime?: string }) => timestamp(startTime ?? 0) || 0

/**
 * `duration` counts minutes: 5 puts the draw 300,000 ms after the start. Without a readable start
 * the result is the duration alone, not 0.
 */
export const drawTimeOf = (bag: Partial<LuckyBag>) => startOf(bag) + 60_000 * (bag.duration ?? 0)

/** The award that the viewer is watching for. */
export const nextAward = ({ awards }: Partial<WatchGiftActivity>) =>
  awards?.find(({ awardState }) => awardState === WATCH_AWARD.PENDING)

/**
 * Also 0 while the awards are missing.
 */
export const countAwards = ({ awards }: Partial<WatchGiftActivity>, state: number) =>
  awards?.filter(({ awardState }) => awardState === state).length ?? 0

/** 138 reads "02:18". */
export const minutesAndSeconds = (seconds: number) =>
  [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':')
