import type { RewardContent, RewardType } from '../reward'

export interface LuckyBagUser {
  userName?: string
  userPhoto?: string
}

export interface LuckyBagNumber {
  /** Eight digits. */
  luckyNo: string
  /** A `NUMBER_STATE`. */
  state: number
  createTime?: string
}

export interface LuckyBagTier {
  stepNum: number
  rewardName: string
  /** JSON text of a list of `RewardContent`. */
  rewardContent?: string
}

/** A result that the user has not acknowledged yet. */
export interface LuckyBagPopResult extends LuckyBagNumber {
  id: number
  /** JSON text of one `RewardContent`. */
  rewardContent?: string
}

export interface LuckyBagDetail {
  title: string
  imageUrl?: string
  /** A `BAG_STATUS`. */
  status: number
  /** The series of draws that this one belongs to. */
  groupName?: string
  joinNum?: number
  /** The rules, as HTML. */
  content?: string
  shareDesc?: string
  shareImg?: string
  startTime?: string
  endTime?: string
  /** When the winning numbers are drawn. */
  lotteryTime?: string
  barrageUser?: LuckyBagUser[]
  luckyBags?: LuckyBagNumber[]
  lotteryRewards?: LuckyBagTier[]
  /** How many numbers the user may still draw. */
  residueLotteryNum?: number
  lotteryPopResults?: LuckyBagPopResult[]
}

export interface LuckyBagWinner extends LuckyBagUser {
  luckyNo: string[]
  rewardContent: RewardContent[]
}

export interface LuckyBagGroupDraw {
  id: number
  title: string
  status: number
  /** The user took part. */
  join?: boolean
  /** One of the user's numbers won. */
  lottery?: boolean
  startTime: string
  endTime: string
}

export interface LuckyBagPrize extends LuckyBagNumber, Partial<RewardContent> {
  rewardType?: RewardType
  /** JSON text of one `RewardContent`. */
  rewardContent?: string
  /** A `PAYOUT`. */
  status?: number
  /** When the prize is paid out. */
  lotteryTime?: string
}
