/** "lottery" is chances in a grid lottery, "achievement" a certificate, "amount" cash. */
export type RewardType =
  'points' | 'gift' | 'coupon' | 'lottery' | 'avatarFrame' | 'achievement' | 'amount'

/** A campaign's prize. The back end sends it, or a list of them, as JSON text in `rewardContent`. */
export interface RewardContent {
  type: RewardType
  /** The id of the lottery or of the certificate. */
  id?: number | string
  img?: string
  /** The prize's name. */
  desc?: string
  num?: number
}

export const readReward = (text?: string): Partial<RewardContent> => JSON.parse(text || '{}') ?? {}

export const readRewards = (text?: string): RewardContent[] => JSON.parse(text || '[]') ?? []
