/** A step, or a tier of places. */
export interface BuyRewardStep {
  /** The total that reaches a step (amounts in cents), or the last place of a tier. */
  reachCondition: number
  /** The last place that counts, for `STEP_KIND.WITH_PLACE`. */
  reachSecondCondition?: number
  /** JSON text of a `RewardContent`. */
  rewardContent?: string
}

export interface BuyReward {
  id: number
  title?: string
  startTime?: string
  endTime?: string
  /** A `CAMPAIGN_STATUS`. */
  status?: number
  /** An `INDEX_TYPE`. */
  indexType?: number
  /** A `STEP_KIND`. */
  actType?: number
  stepRewards?: BuyRewardStep[]
  /** Set when places win prizes too. */
  rankReward?: number
  rankStepRewards?: BuyRewardStep[]
  /** Set when the ranking may be seen. */
  rankDisplay?: number
  /** Set when a step pays at once instead of at the end. */
  rewardGrant?: number
  /** Set when every step pays instead of only the highest. */
  rewardWay?: number
  /** HTML. */
  content?: string
  shareDesc?: string
  shareImg?: string
}

export interface StepProgress {
  /** JSON text of a `RewardContent`. */
  rewardContent?: string
  isFinish?: boolean
  rewardTarget?: string
  /** What is still missing, such as "2单". */
  finishPlanMsg?: string
}

export interface FinishPlan {
  stepRewardResponses?: StepProgress[]
  ranking?: number
}

export interface BuyRewardRankEntry {
  ranking?: number
  userPhoto?: string
  userName?: string
  /** The total, and what is needed to pass the place above. Amounts are in yuan. */
  lastIndexValuePlain?: string
  overPreIndexValuePlain?: string
}

export interface MyRank extends Omit<BuyRewardRankEntry, 'ranking'> {
  ranking: number | '-'
  lastIndexValue: number
  overPreIndexValue: number | '-'
}
