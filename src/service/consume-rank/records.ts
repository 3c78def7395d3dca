export interface RankStepReward {
  id: number
  /** The last place of the tier. */
  reachCondition: number
  /** JSON text of a list of `RewardContent`. */
  rewardContent?: string
}

export interface ConsumeRank {
  id: number
  title: string
  imageUrl?: string
  /** A `CAMPAIGN_STATUS`. */
  status: number
  startTime?: string
  endTime?: string
  /** An `INDEX_TYPE`. */
  indexType?: number
  /** A `GOODS_SCOPE`. */
  enrollType?: number
  /** HTML. */
  content?: string
  shareDesc?: string
  shareImg?: string
  rankStepRewards?: RankStepReward[]
}

export interface ConsumeRankEntry {
  id?: number
  /** Missing for a user without a place. */
  ranking?: number
  userPhoto?: string
  userName?: string
  /** JSON text of the `RewardContent` list that the place wins. */
  rewardContent?: string
}

/** `overPre…` is what the user needs to pass the place above, `overNext…` what the place below needs. */
export interface MyRanking extends ConsumeRankEntry {
  indexType?: number
  overPreIndexValuePlain?: string
  overNextIndexValuePlain?: string
  overPreWatchedDurationToMinutes?: number
  overNextWatchedDurationToMinutes?: number
  overPreSharesCount?: number
  overNextSharesCount?: number
  totalWatchedDurationToMinutes?: number
  totalSharesCount?: number
}
