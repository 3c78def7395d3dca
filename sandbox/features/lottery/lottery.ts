import { LOTTERY_STATUS } from '@/service/lottery/codes'
import type { JOIN_TYPE } from '@/service/lottery/codes'
import type { Prize } from '../prizes/prize.ts'

export interface Award {
  id: number
  title: string
  /** The chance to win it, in percent. What the awards leave of 100 is a miss. */
  odds: number
  prize:
    | (Prize & { type: 'points' | 'coupon' | 'gift' | 'lottery' | 'avatarFrame' })
    | { type: 'other' }
    | { type: 'freeOrder' }
}

type JoinType = typeof JOIN_TYPE

/** A way to earn chances. Amounts are in cents; without a `category` all goods count. */
export type Rule = { id: number; limit: number; isDaily?: boolean } & (
  | { joinType: JoinType['GOODS']; category?: string; amount?: number }
  | { joinType: JoinType['AMOUNT']; amount: number }
  | { joinType: JoinType['POINTS']; points: number }
  | { joinType: JoinType['GUESS']; medals: number }
  | { joinType: JoinType['RECEIPT']; category?: string }
  | { joinType: JoinType['BROWSE']; title: string; topic: string }
)

export interface Lottery {
  id: number
  title: string
  theme: number
  startTime: number
  endTime: number
  /** Chances can be earned from then until the end. */
  ruleStartTime: number
  awards: Award[]
  rules: Rule[]
  hidesWinners?: boolean
  /** The topic page that is offered after a miss. */
  consolation?: string
}

export function statusOf({ startTime, endTime }: Lottery, now: number) {
  if (now < startTime) return LOTTERY_STATUS.NOT_STARTED
  return now < endTime ? LOTTERY_STATUS.RUNNING : LOTTERY_STATUS.ENDED
}

export const givesChances = ({ ruleStartTime, endTime }: Lottery, now: number) =>
  ruleStartTime <= now && now < endTime

export const ruleOf = <Type extends Rule['joinType']>({ rules }: Lottery, joinType: Type) =>
  rules.find((rule): rule is Rule & { joinType: Type } => rule.joinType === joinType)
