import type { GameType } from '@/service/live'
import type { Prize } from '../prizes/prize.ts'

export type GamePrize =
  Extract<Prize, { type: 'coupon' | 'gift' }> | { type: 'points'; num: number }

export interface Game {
  id: number
  type: GameType
  liveId: number
  title: string
  /** What viewers do counts from here, which may be before the start. */
  announcedAt: number
  startTime: number
  endTime: number
  /** The goods of which an order counts; all when missing. */
  goodsIds?: number[]
}

/** A game that viewers enter by meeting one condition, and whose winners are drawn at its end. */
export interface Giveaway extends Game {
  state: number
  /** A `JOIN_CONDITION`. */
  condition: number
  prize: GamePrize
  /** Lists of uids. */
  entrants: number[]
  winners: number[]
}

export type ChanceSource = 'enter' | 'watch_live' | 'like' | 'send_comment' | 'invite' | 'pay_order'

export interface Wheel extends Game {
  status: number
  sources: ChanceSource[]
  /** By uid. `announced` counts the earned chances that the viewer has been told about. */
  players: Record<number, { announced: number; gifted: number; spent: number }>
  /** The sector of the next draw, when the director has chosen it. */
  nextSector?: number
}

export interface WatchGift extends Game {
  isOver?: boolean
  /** By uid, the `awardState` of each award that is no longer pending. */
  states: Record<number, Record<number, number>>
}

/** A room runs at most one game of each kind. */
export interface RoomGames {
  wheel?: Wheel
  bag?: Giveaway
  rain?: Giveaway
  watchGift?: WatchGift
}
