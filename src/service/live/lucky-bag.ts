import { service } from '@/framework'
import type { GamePrize, GameWinner, JoinTerms } from './game-records'
import type { LiveId } from './records'

export interface LuckyBag {
  id: number
  state: number
  startTime?: string
  /** The minutes from `startTime` to the draw. */
  duration: number
  isJoin?: boolean
}

export interface LuckyBagDetail extends LuckyBag, JoinTerms, GamePrize {
  luckyBagType: 'coupon' | 'points' | 'gift'
  /** The points of a "points" prize. */
  giveQty?: number
  totalQty?: number
  totalQtyShow?: number | boolean
  joinNumber?: number
  joinPeopleShow?: number | boolean
  /** The winners may be listed. */
  lotteryRecordShow?: number | boolean
  /** 1: only viewers who are in the room at the draw can win. */
  qualification?: number
  isWin?: boolean
}

export type LuckyBagWinner = GameWinner

export const getLucklyBag = (liveId: LiveId) =>
  service.postForm<LuckyBag | null>({
    url: '/pym-live/api/auth/live/lucky_bag/running',
    isExtra: true,
    data: { liveId },
  })

export const getLucklyBagDetail = (luckyBagId: number) =>
  service.postForm<LuckyBagDetail>({
    url: '/pym-live/api/auth/live/lucky_bag/detail',
    data: { luckyBagId },
    needsData: true,
  })

export const getLucklyWinList = (luckyBagId: number) =>
  service.postForm<LuckyBagWinner[]>({
    url: '/pym-live/api/auth/live/lucky_bag/involve/prize',
    data: { luckyBagId },
    fallback: [],
  })
