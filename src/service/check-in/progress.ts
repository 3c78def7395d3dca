import { service } from '@/framework'
import { ignoreFailure } from '@/utils/ignore-failure'
import type { CheckInId } from './campaign'

export interface CheckInDay {
  /** A `DAY_CLOCKED`. */
  clocked: number
  /** The day's label. */
  afterDay: string
}

/** The user's standing in one campaign. */
export interface CheckInInfo {
  clockCount: number
  /** Of all users. */
  subscribeCount: number
  subscribed: boolean
  /** Today's check-in is done. */
  clocked?: boolean
  sevenList?: CheckInDay[]
  /** The rewards that the user has won. */
  rewardIds?: number[]
}

/** A condition that the campaign doesn't set counts as met. */
export interface CheckInCondition {
  orderQty?: boolean
  browsePage?: boolean
  productBuy?: boolean
}

export interface CheckInSubmission {
  /** "2030-05-01". */
  clockDay: string
  posterImageUrl?: string
  /** The running number of this check-in. */
  clockCount: number
}

export interface CheckInBody {
  id: CheckInId
  /** In the order of the form; the addresses of a field's files are joined by commas. */
  values: (string | null)[]
  posterImageUrl: string
}

export const requestInfo = (id: CheckInId) =>
  service.postForm<CheckInInfo | null>({
    url: '/pym-activity/api/auth/crowd_clock/get/info',
    isExtra: true,
    data: { id },
  })

/** Never fails, so that a guest can look at a campaign too. */
export async function getInfo(id: CheckInId): Promise<CheckInInfo> {
  const info = await requestInfo(id).catch(ignoreFailure)
  const { clockCount, subscribeCount } = info ?? {}
  return {
    subscribed: false,
    ...info,
    clockCount: Number(clockCount) || 0,
    subscribeCount: Number(subscribeCount) || 0,
  }
}

export const checkCondition = (id: CheckInId) =>
  service.postForm<CheckInCondition>({
    url: '/pym-activity/api/auth/crowd_clock/get/submit_condition',
    data: { id },
    fallback: {},
  })

/** `submitInfo` is the `values` of that day's check-in, as JSON text. */
export const getSubmitDetail = (id: CheckInId, submitDay: string) =>
  service.postForm<{ submitInfo?: string }>({
    url: '/pym-activity/api/auth/crowd_clock/get/submit_detail',
    data: { id, submitDay },
    fallback: {},
  })

/** Oldest first. */
export const requestSubmitList = (id: CheckInId) =>
  service.postForm<Omit<CheckInSubmission, 'clockCount'>[]>({
    url: '/pym-activity/api/auth/crowd_clock/get/submit_list',
    data: { id },
    fallback: [],
  })

export const getSubmitList = async (id: CheckInId): Promise<CheckInSubmission[]> =>
  (await requestSubmitList(id)).map((row, index) => ({ ...row, clockCount: index + 1 }))

export const subscribe = (id: CheckInId) =>
  service.postForm<unknown>({ url: '/pym-activity/api/auth/crowd_clock/subscribe', data: { id } })

export const submit = (data: CheckInBody) =>
  service.postJson<unknown>({
    url: '/pym-activity/api/auth/crowd_clock/submit',
    data,
    loadingText: '打卡中...',
  })
