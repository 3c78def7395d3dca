export interface GridAward {
  id: number
  awardTitle: string
  awardImage?: string
}

/** What stands for "no prize" on the board and in a result. */
export interface NoPrize {
  prizelessTitle?: string
  prizelessImage?: string
}

export interface GridLottery {
  id: number
  title: string
  /** A `LOTTERY_STATUS`. */
  status: number
  /** The theme, 1 to 4. */
  bgColor: string | number
  /** In the order of the board. */
  awardList?: GridAward[]
  unlessInfo?: NoPrize[]
  userLotteryCount?: number
  startTime?: string
  endTime?: string
  /** The period in which chances can be earned. */
  ruleStartTime?: string
  ruleEndTime?: string
  ruleTimeShow?: number | boolean
  /** HTML. */
  description?: string
  /** 1 shows the winners. */
  showList?: number
  /** Every product earns chances. */
  isAllProduct?: boolean
}

interface Draw extends NoPrize {
  /** A `DRAW_OUTCOME`. */
  isAward: number
  /** An `AWARD_TYPE`. */
  awardType?: number | string
  awardTitle?: string
  awardImage?: string
  freeOrderNo?: string
}

export interface LotteryDrawResult extends Draw {
  awardId?: number
  partakeMsg?: string
  prizelessMsg?: string
  /** JSON text of a link that is offered after a miss. */
  jump?: string
}

export interface LotteryRecord extends Draw {
  /** The lottery in which a chance was won. */
  awardLotteryId?: number
  freeOrderDesc?: string
  /** The live room in which the draw was held. */
  liveName?: string
  lotteryTypeName?: string
  lotteryTitle?: string
  lotteryTime?: string
}

export interface LotteryWinner {
  userName?: string
  awardTitle: string
}

export interface LotteryChanceRecord {
  chanceTitle: string
  chanceSubTitle?: string
  /** The number of the order behind it. */
  chanceLinkId?: string
  createTime: string
  /** 1 gained; anything else spent or lapsed. */
  chanceAddType: number
  chanceNum: number
}
