import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { readReward, readRewards } from '../reward'
import type {
  LuckyBagDetail,
  LuckyBagGroupDraw,
  LuckyBagPrize,
  LuckyBagUser,
  LuckyBagWinner,
} from './types'

export * from './codes'
export type * from './types'

type BagId = number | string

export interface BagPageRequest {
  id: BagId
  /** 1 asks for the winning numbers only. */
  state?: number
  pageNum: number
  pageSize: number
}

export const getDetail = (id: BagId) =>
  service.postForm<LuckyBagDetail>({
    url: '/pym-activity/api/transform/lucky_bag_lottery/detail',
    data: { id },
    needsData: true,
  })

/** Draws a number for the user. */
export const lotteryLuckyBag = (id: BagId) =>
  service.postForm<string>({
    url: '/pym-activity/api/auth/lucky_bag_lottery/lottery',
    data: { id },
    needsData: true,
  })

/** Acknowledges a result, so that it isn't announced again. */
export const queryPrizePop = (data: { id: BagId; resultId: number }) =>
  service.postForm<unknown>({ url: '/pym-activity/api/auth/lucky_bag_lottery/pop_callback', data })

/** The draws of the series that this one belongs to. */
export const queryLotteryList = (id: BagId) =>
  service.postForm<LuckyBagGroupDraw[]>({
    url: '/pym-activity/api/transform/lucky_bag_lottery/list',
    data: { id },
    fallback: [],
  })

export const requestMyPrize = (data: BagPageRequest) =>
  service.postJson<PageResult<LuckyBagPrize> | null>({
    url: '/pym-activity/api/auth/lucky_bag_lottery/my_prize',
    data,
  })

export async function queryMyPrize(data: BagPageRequest): Promise<PageResult<LuckyBagPrize>> {
  const page = await requestMyPrize(data)
  const list = (page?.list ?? []).map((row) => ({ ...row, ...readReward(row.rewardContent) }))
  return { ...page, list }
}

export const requestPrizeRanking = (data: BagPageRequest) =>
  service.postJson<PageResult<LuckyBagUser & { luckyNo: string; rewardContent?: string }> | null>({
    url: '/pym-activity/api/transform/lucky_bag_lottery/ranking',
    data,
  })

export async function queryPrizeRanking(data: BagPageRequest): Promise<PageResult<LuckyBagWinner>> {
  const page = await requestPrizeRanking(data)
  const list = (page?.list ?? []).map((row) => ({
    ...row,
    luckyNo: [...(row.luckyNo ?? '')],
    rewardContent: readRewards(row.rewardContent),
  }))
  return { ...page, list }
}
