import { service } from '@/framework'
import type { LinkTarget } from '@/utils/jump'
import { readReward } from '../reward'
import type { RewardContent } from '../reward'

export type CheckInId = number | string

export interface ClockFormField {
  /** "text", "image" or "video"; any other field has only its label. */
  type: string
  name: string
  label: string
}

export interface CheckInActivity {
  id: number
  title: string
  subTitle?: string
  /** A `CHECK_IN_STATUS`. */
  status: number
  startTime: string
  endTime: string
  /** When check-ins begin in a campaign whose conditions come first. */
  clockBeginTime?: string
  /** With `clockEndTime`, the daily window. */
  clockStartTime: [hour: number, minute: number]
  clockEndTime: [hour: number, minute: number]
  clockBgImage?: string
  /** The rules, as rich text. */
  content?: string
  joinGradeLabelDesc?: string
  /** A `JOIN_TYPE`. */
  joinType?: number
  joinGradeLabel?: (number | string)[]
  /** The user is one of the specified users. */
  userSpecify?: boolean
  subscribeType?: number
  limitJoinNum?: number
  conditionType?: number
  /** The number of orders to place. */
  conditionOrder?: number
  /** The page to browse; `_jumpTips` is its name. */
  conditionPage?: LinkTarget & { _jumpTips?: string }
  /** The seconds to stay on that page. */
  conditionPageTimes?: number
  /** Set when one of the campaign's goods is to be bought. */
  conditionProducts?: string
  clockForm: ClockFormField[]
  clockPoster?: number | boolean
  /** The poster backgrounds, joined by commas. */
  posterImages?: string
  /** A `POSTER_JUMP`. */
  posterJump?: number
  clockBarrage?: number
  shareDesc?: string
  shareImage?: string
  /** The campaign's colour. */
  pageStyle?: string
}

/** The back end sends the form and the page as JSON text. */
type ActivityAnswer = Omit<CheckInActivity, 'clockForm' | 'conditionPage'> & {
  clockForm?: string
  conditionPage?: string
}

export interface CheckInReward {
  id: number
  rewardContent: RewardContent
  /** The number of check-ins that wins it. */
  reachCondition: number
}

export interface CheckInBullet {
  userName?: string
  userPhoto?: string
}

const PRODUCT_PAGE_NAME = '商品详情'

export const requestDetail = (id: CheckInId, uid: number | string = '') =>
  service.postForm<ActivityAnswer>({
    url: '/pym-activity/api/crowd_clock/get',
    data: { id, uid },
    needsData: true,
  })

export async function getDetail(id: CheckInId, uid?: number | string): Promise<CheckInActivity> {
  const { clockForm, conditionPage, ...activity } = await requestDetail(id, uid)
  const page: CheckInActivity['conditionPage'] = JSON.parse(conditionPage || 'null') ?? undefined
  if (page?._jumpTips?.includes(PRODUCT_PAGE_NAME)) page._jumpTips = PRODUCT_PAGE_NAME
  return {
    ...activity,
    clockForm: JSON.parse(clockForm || '[]') ?? [],
    conditionOrder: Number(activity.conditionOrder) || 0,
    conditionPage: page,
  }
}

export const requestRewards = (id: CheckInId) =>
  service.postForm<(Omit<CheckInReward, 'rewardContent'> & { rewardContent: string })[]>({
    url: '/pym-activity/api/crowd_clock/get/rewards',
    data: { id },
    fallback: [],
  })

export const getReward = async (id: CheckInId): Promise<CheckInReward[]> =>
  (await requestRewards(id)).map((row) => ({
    ...row,
    rewardContent: readReward(row.rewardContent) as RewardContent,
  }))

export const getBullets = (id: CheckInId, isSelf = 0) =>
  service.postForm<CheckInBullet[]>({
    url: '/pym-activity/api/crowd_clock/get/recent_submit_list',
    data: { id, isSelf },
    fallback: [],
  })
