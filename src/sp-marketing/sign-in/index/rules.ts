import { timestamp } from '@/framework/utils/timestamp'
import { dayOf, SIGN_IN_PRIZE } from '@/service/sign-in'
import type { SignInRule } from '@/service/sign-in'
import { addDays, getRemainingDaysInMonth, monthOf } from '../../components/days'
import type { Progress } from './progress'

const isPoints = ({ activityType }: SignInRule) => activityType === SIGN_IN_PRIZE.POINTS

/** Finished rules first, the latest on top; then the others in the order in which they fall due. */
export function orderRules(rules: SignInRule[], { today, signInDays }: Progress): SignInRule[] {
  const giftDate = ({ everyDay, specifyDate, condition }: SignInRule) =>
    everyDay ? '' : specifyDate || addDays(today, (condition ?? 0) - signInDays)

  const finished = rules
    .filter(({ finish }) => finish)
    .sort((one, other) => timestamp(other.finishTime!) - timestamp(one.finishTime!))
  const open = rules
    .filter(({ finish }) => !finish)
    .sort(
      (one, other) =>
        giftDate(one).localeCompare(giftDate(other)) ||
        Number(!one.specifyDate) - Number(!other.specifyDate),
    )
  return [...finished, ...open]
}

/**
 * The days on which a prize is due if the user signs in daily from now on, each with its points
 * (0 for any other prize). A day shows one prize, and points give way to the others.
 */
export function expectedPrizeDays(rules: SignInRule[], progress: Progress): Map<string, number> {
  const { today, todaySignIn, signInDays, start, end } = progress
  const firstDay = today < dayOf(start) ? dayOf(start) : today
  const countOnFirstDay = signInDays + Number(!todaySignIn)
  const open = rules.filter(({ finish }) => !finish)
  const prizeDays = new Map<string, number>()

  for (const rule of [...open.filter((one) => !isPoints(one)), ...open.filter(isPoints)]) {
    const { specifyDate, condition } = rule
    const day = specifyDate || (condition && addDays(firstDay, condition - countOnFirstDay))
    if (!day || day < firstDay || day > dayOf(end) || prizeDays.has(day)) continue
    prizeDays.set(day, isPoints(rule) ? (rule.points ?? 0) : 0)
  }
  return prizeDays
}

/** For prizes that are listed month by month: whether a rule belongs to the month on show. */
export function handleShow(rule: SignInRule, month: string, { today, signInDays }: Progress) {
  if (rule.specifyDate) return monthOf(rule.specifyDate) === month
  if (rule.everyDay || month !== monthOf(today)) return true
  return signInDays + getRemainingDaysInMonth(today) >= (rule.condition ?? 0)
}
