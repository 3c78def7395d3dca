import type { RewardContent } from '../reward'

export type JielongReward = Partial<Omit<RewardContent, 'type'>> & { type?: string }

export interface JielongStepAnswer {
  id: number
  /** The total that reaches the step. */
  reachCondition?: number
  rewardContent?: JielongReward
}

export interface JielongAnswer {
  id?: number
  title?: string
  /** A `CAMPAIGN_STATUS`. */
  state?: number
  startTime?: string
  endTime?: string
  /** The total of everybody's actions. */
  solitaireNum?: number
  /** The user has performed the action. */
  userBurn?: boolean
  /** A `DISCHARGE`. */
  discharge?: number
  /** An `AWARD_RULE`. */
  awardRule?: number
  /** The action's verb and its object. */
  topicClap?: string
  topicName?: string
  topicColor?: string
  stepRewardList?: JielongStepAnswer[]
  barrageEnable?: boolean
  topicGroundImage?: string
  topicGifImage?: string
  /** The backgrounds of a reached and of an unreached step. */
  topicStepGroundImage?: string
  topicIcon?: string
  topicCallButtonImage?: string
  /** Shown after the action. */
  topicClapGifImage?: string
  /** HTML. */
  content?: string
  shareDesc?: string
  shareImg?: string
}

export interface JielongStep extends JielongStepAnswer, Omit<JielongReward, 'id'> {
  isAward: boolean
  tips: string
  midText: string
  /** The rounded ends of the step's stretch of the progress line. */
  stepClass?: 'border-all' | 'border-left' | 'border-right'
}

export interface JielongActivity extends JielongAnswer {
  stepRewardList: JielongStep[]
  activeText: string
  productTips: string
  /** The position of the highest step that is reached, or -1. */
  maxIdex: number
}

export interface JielongGoods {
  id: number
  thumb?: string
  title?: string
  marketPrice?: number
  stockCache?: number
}

export interface JielongBullet {
  userPhoto?: string
  rollingTitle?: string
}

export const PRIZE_TYPE_POINT: Partial<Record<string, { awardName: string; point: string }>> = {
  points: { awardName: '积分', point: '分' },
  gift: { awardName: '礼品', point: '份' },
  coupon: { awardName: '优惠券', point: '张' },
  lottery: { awardName: '抽奖', point: '次' },
  avatarFrame: { awardName: '头像框', point: '个' },
  achievement: { awardName: '成就证书', point: '个' },
  amount: { awardName: '奖励金', point: '元' },
  followGift: { awardName: '随单赠品', point: '份' },
  nonFollowGift: { awardName: '非随单赠品', point: '份' },
}
