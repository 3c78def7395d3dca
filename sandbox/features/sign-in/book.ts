import { SIGN_IN_COUNT } from '@/service/sign-in/codes'
import { day } from '../../durations.ts'
import { shopDay } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { promotions } from './promotions.ts'
import type { Promotion } from './promotions.ts'

export interface SignIn {
  promotionId: number
  uid: number
  time: number
  /** The rules that this sign-in met. */
  ruleIds: number[]
}

const signedOn = (signIns: SignIn[], time: number) =>
  signIns.find((signIn) => shopDay(signIn.time) === shopDay(time))

/** One user's standing in a promotion at `time`. */
function progressOf(promotion: Promotion, own: SignIn[], time: number) {
  const isSigned = Boolean(signedOn(own, time))
  let run = 0
  while (signedOn(own, time - (run + 1) * day)) run++
  const days = promotion.count === SIGN_IN_COUNT.CONSECUTIVE ? run + Number(isSigned) : own.length
  const openRules = promotion.rules.filter(({ id }) => !own.some((one) => one.ruleIds.includes(id)))
  return {
    own,
    isSigned,
    days,
    signInOn: (other: number) => signedOn(own, other),
    /** The rules that would be met `ahead` days from now, with a sign-in on every day until then. */
    rulesDue: (ahead: number) =>
      openRules.filter(
        (rule) =>
          rule.date === shopDay(time + ahead * day) ||
          rule.days === days + ahead + Number(!isSigned),
      ),
  }
}

function addSignIn(all: SignIn[], promotion: Promotion, uid: number, time: number) {
  const rules = progressOf(promotion, ownOf(all, promotion, uid), time).rulesDue(0)
  all.push({ promotionId: promotion.id, uid, time, ruleIds: rules.map(({ id }) => id) })
  return rules
}

const ownOf = (all: SignIn[], { id }: Promotion, uid: number) =>
  all.filter((signIn) => signIn.promotionId === id && signIn.uid === uid)

/** By promotion id: how many days ago 林木 signed in. */
const sampleDays: Record<number, number[]> = {
  1: [9, 8, 2, 1],
  2: [13, 12, 11, 9, 7, 6, 5, 3, 2, 1],
  5: [44, 43, 40],
}

const signIns = table('signIns', (world) => {
  const all: SignIn[] = []
  for (const promotion of promotions(world)) {
    for (const daysAgo of sampleDays[promotion.id] ?? []) {
      addSignIn(all, promotion, 6022, now(world) - daysAgo * day)
    }
  }
  return all
})

export const userProgress = (world: World, promotion: Promotion, uid: number) =>
  progressOf(promotion, ownOf(signIns(world), promotion, uid), now(world))

/** Records today's sign-in and returns the rules that it meets. */
export const recordSignIn = (world: World, promotion: Promotion, uid: number) =>
  addSignIn(signIns(world), promotion, uid, now(world))
