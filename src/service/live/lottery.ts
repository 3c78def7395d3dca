import { service } from '@/framework'
import type { GamePrize, GameWinner } from './game-records'
import type { LiveId, LivePage } from './records'

/** One way to earn chances at the wheel. */
export interface LotteryCondition {
  conditionType: 'enter' | 'watch_live' | 'like' | 'send_comment' | 'invite' | 'pay_order'
  /** The chances earned this way so far. */
  totalChance?: number
  maxChance?: number
  /** The limit that "like" shows. */
  awardChance?: number
  /** The minutes of watching per chance. */
  watchedDuration?: number
  /** In seconds. */
  accumulatedViewTime?: number
  accumulatedMinutes?: string
  comments?: string[]
  /** The friends to invite per chance. */
  invitedCount?: number
  orderGoodsScope?: number
  orderGoodsIds?: number[]
}

export interface LotteryAward extends GamePrize {
  id: number
  /** "thank" is no prize. */
  awardType: 'thank' | 'points' | 'coupon' | 'gift'
}

export interface LotteryWinner extends GameWinner {
  id: number
  awardName: string
}

export interface LiveLottery {
  id: number
  status: number
  startTime?: string
  endTime?: string
  /** The rules. */
  detailDesc?: string
  /** The winners are shown. */
  listShow?: number | boolean
  conditionList?: LotteryCondition[]
  /** In the order of the wheel's eight sectors. */
  awardList?: LotteryAward[]
  userChance?: { usableChances?: number }
  lotteryList?: LotteryWinner[]
}

export interface LotteryDrawResult {
  success: boolean
  award?: LotteryAward
}

export type GameType = 'lottery' | 'luckyBag' | 'redPacketRain' | 'watchGift'

/** Limits the draw records to one game. */
export interface DrawRecordFilter {
  bizId?: number
  bizType?: GameType
}

export interface DrawRecordQuery extends DrawRecordFilter {
  pageNum: number
  pageSize: number
  liveId: LiveId
  isWin: true | ''
}

export interface DrawRecordItem {
  id: number
  isWin: number
  awardName?: string
  awardImg?: string
  awardType?: string
  bizType: GameType
  bizName: string
  createTime: string
  /** `PRIZE_LAPSED` when the prize was not claimed in time. */
  isAward?: number
}

export const getLotteryActivity = (liveId: LiveId) =>
  service.get<LiveLottery | null>({ url: '/pym-live/api/auth/live/lottery', data: { liveId } })

export const doLiveLottery = (lotteryId: number) =>
  service.postForm<LotteryDrawResult | null>({
    url: '/pym-live/api/auth/live/lottery/turn',
    data: { lotteryId },
  })

export const getLiveDrawRecord = (query: DrawRecordQuery) =>
  service.postJson<LivePage<DrawRecordItem> | null>({
    url: '/pym-live/api/auth/live/lottery/involve',
    data: query,
  })
