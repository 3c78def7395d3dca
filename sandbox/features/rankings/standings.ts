import { countsInviting, countsWatching, INDEX_TYPE, isLiveIndex } from '@/service/campaign-codes'
import { minute } from '../../durations.ts'
import { sum, yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { neighbour } from '../account/neighbours.ts'
import { purchasesOf } from '../campaigns/purchases.ts'
import type { Purchase, PurchaseCampaign } from '../campaigns/purchases.ts'
import { periodOf, phaseOf } from '../campaigns/schedule.ts'
import { viewersInvited } from '../live-games/deeds.ts'
import { timeWatched } from '../live-games/watch-time.ts'
import type { Prize } from '../prizes/prize.ts'

export interface Contest extends PurchaseCampaign {
  indexType: number
  /** The scores of the shoppers without an account. Amounts are in cents. */
  rivals: number[]
  /** The prizes by place, the best places first. */
  tiers: { lastPlace: number; prizes: Prize[] }[]
}

export interface Standing {
  uid?: number
  userName: string
  userPhoto: string
  score: number
  ranking: number
}

/** A live ranking scores minutes; where both measures count, an invitation is worth this many. */
export const invitationWorth = ({ indexType }: Contest) => (countsWatching(indexType) ? 10 : 1)

export function liveTotals(world: World, contest: Contest, uid: number) {
  const period = periodOf(world, contest)
  return {
    minutes: countsWatching(contest.indexType) ? timeWatched(world, uid, period) / minute : 0,
    invitations: countsInviting(contest.indexType) ? viewersInvited(world, uid, period) : 0,
  }
}

function worthOf({ indexType }: Contest, { pieces, amount }: Purchase) {
  if (indexType === INDEX_TYPE.ORDERS) return 1
  return indexType === INDEX_TYPE.PIECES ? pieces : amount
}

function scorer(world: World, contest: Contest): (uid: number) => number {
  if (isLiveIndex(contest.indexType)) {
    return (uid) => {
      const { minutes, invitations } = liveTotals(world, contest, uid)
      return minutes + invitations * invitationWorth(contest)
    }
  }
  const purchases = purchasesOf(world, contest)
  return (uid) => sum(purchases, (one) => (one.order.uid === uid ? worthOf(contest, one) : 0))
}

/** Everybody who has scored, the best first. A rival stays ahead of an account with the same score. */
export function standingsOf(world: World, contest: Contest): Standing[] {
  if (phaseOf(world, contest) === 'UPCOMING') return []
  const scoreOf = scorer(world, contest)
  return [
    ...contest.rivals.map((score, index) => ({ ...neighbour(index), score })),
    ...accounts(world).map(({ uid, userName, userPhoto }) => ({
      uid,
      userName,
      userPhoto,
      score: scoreOf(uid),
    })),
  ]
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score)
    .map((standing, index) => ({ ...standing, ranking: index + 1 }))
}

/** An account's standing, and what it and the place below need to move up by one. */
export function placeOf(world: World, contest: Contest, uid: number) {
  const standings = standingsOf(world, contest)
  const mine = standings.find((standing) => standing.uid === uid)
  const [above, below] = mine ? [standings[mine.ranking - 2], standings[mine.ranking]] : []
  return {
    ranking: mine?.ranking,
    score: mine?.score ?? 0,
    gapAbove: above && above.score - mine!.score + 1,
    gapBelow: below && mine!.score - below.score + 1,
  }
}

export const prizesAt = ({ tiers }: Contest, ranking: number) =>
  tiers.find(({ lastPlace }) => ranking <= lastPlace)?.prizes ?? []

/** A score as the user reads it: amounts in yuan. */
export const plainScore = ({ indexType }: Contest, score: number) =>
  String(indexType === INDEX_TYPE.AMOUNT ? yuan(score) : score)
