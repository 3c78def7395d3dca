/*
 * Turns the page data and a clock reading into one snapshot that the calendar and the prize rules
 * build on. readProgress settles the day, the signed days and the state first, because both counts
 * are derived from them. Nothing is kept between calls, so a new sign-in shows after another call
 * with fresh data.
 */
import { timestamp } from '@/framework/utils/timestamp'
import { dayOf, SIGN_IN_COUNT } from '@/service/sign-in'
import type { SignInPageData, SignInPromotion } from '@/service/sign-in'
import { addDays, DAY_MS } from '../../components/days'

export const ACTIVITY_STATE = { NOT_STARTED: 0, RUNNING: 1, ENDED: 2 } as const

/** Where the promotion and the user stand. */
export interface Progress {
  start: number
  end: number
  today: string
  todaySignIn: boolean
  activityState: number
  /** The days left, with the last one. */
  endCount: number
  signInDays: number
}

function countDays({ type }: SignInPromotion, signed: string[], today: string) {
  if (type === SIGN_IN_COUNT.CUMULATIVE) return signed.length
  if (type !== SIGN_IN_COUNT.CONSECUTIVE) return 0
  // A run that ends yesterday still counts while today is unsigned.
  let run = 0
  // Walks back from yesterday: if the 8th and 9th are signed and the 7th is not, the run on the
  // 10th is 2, and signing on the 10th makes it 3.
  while (signed.includes(addDays(today, -run - 1))) run++
  return run + Number(signed.includes(today))
}

function stateOf({ isDefault }: SignInPromotion, start: number, end: number, now: number) {
  if (isDefault === 1) return ACTIVITY_STATE.RUNNING
  if (now < start) return ACTIVITY_STATE.NOT_STARTED
  return now < end ? ACTIVITY_STATE.RUNNING : ACTIVITY_STATE.ENDED
}

/** Undefined without a promotion that has both of its dates. */
export function readProgress(data: SignInPageData, now: number): Progress | undefined {
  const promotion = data.signInPromotion
  const start = timestamp(promotion?.startTime ?? '')
  const end = timestamp(promotion?.endTime ?? '')
  if (!promotion || !start || !end) return

  const today = dayOf(now)
  const signed = data.signInRecord.map(({ timeStr }) => timeStr)
  const activityState = stateOf(promotion, start, end, now)
  // With 36 hours left this is 1 and endCount is 2. A default promotion stays RUNNING past its
  // end, where the clamp holds endCount at 1.
  const wholeDaysLeft = Math.floor(Math.max(0, end - now) / DAY_MS)
  return {
    start,
    end,
    today,
    todaySignIn: signed.includes(today),
    activityState,
    endCount: activityState === ACTIVITY_STATE.ENDED ? 0 : wholeDaysLeft + 1,
    signInDays: countDays(promotion, signed, today),
  }
}
