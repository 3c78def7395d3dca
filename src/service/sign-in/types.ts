/** A prize for a number of days or for a fixed date. */
export interface SignInRuleAnswer {
  id?: number
  /** The days needed. */
  condition?: number | null
  /** "2030-05-01". */
  specifyDate?: string | null
  /** A `SIGN_IN_PRIZE`. */
  activityType?: number
  points?: number
  activityPrizeName?: string
  activityPrizeImg?: string
  activityGrantQty?: number
  /** The lottery of a prize that is a chance. */
  activityId?: number
}

export interface SignInRule extends SignInRuleAnswer {
  everyDay?: boolean
  /** The prize has been dealt with; `result` is a `PRIZE_RESULT`. */
  finish?: boolean
  result?: string
  finishTime?: string
  /** "5月1日". */
  specifyDateStr?: string
}

export interface SignInPromotion {
  name: string
  /** A `SIGN_IN_COUNT`. */
  type: number
  /** A `PRIZE_LISTING`. */
  signInType?: number
  /** 1 for a standing promotion, which runs whatever its dates. */
  isDefault?: number
  startTime?: string
  endTime?: string
  ruleList?: SignInRuleAnswer[] | null
  specifyDateList?: SignInRuleAnswer[] | null
  /** 1 when every sign-in pays the prize of the next four fields. */
  everydayEnable?: number
  activityType?: number
  everydayPoints?: number
  everydayGiftTitle?: string
  everydayGiftCover?: string
  /** HTML. */
  ruleDescription?: string
  bgImg?: string
  shareTitle?: string
  shareCover?: string
}

export interface SignInRecord {
  createTime: string
  result?: string | null
}

export interface RewardRecord extends SignInRecord {
  ruleId: number
  activityType: number
  points?: number
}

export interface SignInPageAnswer {
  signInPromotion?: SignInPromotion | null
  signInRecord?: SignInRecord[] | null
  rewardCollectionRecord?: RewardRecord[] | null
  /** For a promotion without its own. */
  bgImg?: string
  shareCover?: string
}

/** `timeStr` is the record's day: "2030-05-01". */
type Dated<Row> = Row & { timeStr: string }

export interface SignInPageData extends SignInPageAnswer {
  signInRecord: Dated<SignInRecord>[]
  rewardCollectionRecord: Dated<RewardRecord>[]
  /** The every-day rule, the day-count rules and the fixed-date rules. */
  ruleList: SignInRule[]
}

export interface SignInPrizeAnswer {
  /** "积分", "优惠券", or any other text for a gift. */
  type: string
  value: string | number
  giftCover?: string
  result?: string
  /** A `RULE_TYPE`. */
  ruleType?: number
  specifyDate?: string
  condition?: number
  qty?: number
}

export interface SignInPrize extends SignInPrizeAnswer {
  prizeName: string
  image?: string
}

export interface SignInPrizes {
  success: SignInPrize[]
  fail: SignInPrize[]
}
