import type { PageResult } from '@/framework/page-result'

export interface CourtesyPrize {
  id?: number | string
  img?: string
  desc?: string
  num?: number
  /** The places of its tier: "3" for the first tier, "4-10" for a later one. */
  topNumDesc?: string
}

export interface CourtesyTier {
  /** The last place of the tier. */
  topNum: number
  rewardContents?: CourtesyPrize[]
}

/** Either tiers of prizes, or one award for all winners. */
export interface CourtesyAward {
  /** A `FREEBIE_TYPE`. */
  freebieType?: number
  awardTitle?: string
  awardImage?: string
  awardNum?: number
  rewardList?: CourtesyTier[]
}

export interface CourtesyProduct {
  productImg?: string
  productTitle?: string
  productSku?: string
}

/** The first buyers of a product win a gift. */
export interface CourtesyActivity extends CourtesyAward {
  id: number
  title: string
  /** A `COURTESY_STATUS`. */
  status?: number
  startTime?: string
  endTime?: string
  productList?: CourtesyProduct[]
  /** HTML. */
  description?: string
  /** The number of places that win. */
  joinNum: number
  /** A `JOIN_TYPE`; an unknown value counts pieces. */
  joinType: number
}

export interface CourtesyUserAward extends CourtesyAward {
  haveAward?: number
  /** HTML. */
  awardInfo?: string
  /** Only payments before this time have won. */
  endTime?: string
  freebieStepAwardList?: (CourtesyPrize & { rewardQuantity?: number })[]
}

export interface CourtesyWinner {
  userName?: string
  userPhoto?: string
  frameImage?: string
  skewing?: string
  payTime?: string
}

export interface CourtesyResult extends PageResult<CourtesyWinner> {
  userAward?: CourtesyUserAward
}
