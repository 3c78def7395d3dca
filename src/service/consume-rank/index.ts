import { service } from '@/framework'
import type { SeckillGoods } from '../product'
import type { ConsumeRank, ConsumeRankEntry, MyRanking } from './records'
import { describeTiers, withPrizeText } from './texts'

export type * from './records'
export { search as getRankGoodsAllList } from '../product/search'

export interface RankPaging {
  pageNum: number
  pageSize: number
}

export interface RankListQuery extends RankPaging {
  /** A `RANK_KIND`. */
  activityType: number
  /** Only the rankings that count this goods. */
  goodsId?: string
}

export const requestDetail = (consumGiveId: string) =>
  service.postForm<ConsumeRank>({
    url: '/pym-activity/api/consum_full_give/getbyid',
    data: { consumGiveId },
    needsData: true,
  })

export async function getDetail(id: string) {
  const campaign = await requestDetail(id)
  return { ...campaign, rankStepRewards: describeTiers(campaign.rankStepRewards ?? []) }
}

export type ConsumeRankDetail = Awaited<ReturnType<typeof getDetail>>

export const getMyRanking = (consumGiveId: string) =>
  service.postForm<MyRanking>({
    url: '/pym-activity/api/auth/consum_full_give/get/my_ranking',
    isExtra: true,
    data: { consumGiveId },
    fallback: {},
  })

export const requestRankingList = (consumGiveId: string) =>
  service.postForm<ConsumeRankEntry[]>({
    url: '/pym-activity/api/auth/consum_full_give/get/ranking_list',
    isExtra: true,
    data: { consumGiveId },
    fallback: [],
  })

export const getRankingList = async (id: string) =>
  (await requestRankingList(id)).map(withPrizeText)

export type RankingRow = Awaited<ReturnType<typeof getRankingList>>[number]

export const requestRankList = (data: RankListQuery) =>
  service.postForm<ConsumeRank[]>({
    url: '/pym-activity/api/transform/consum_full_give/list',
    data,
    fallback: [],
  })

export const getRankList = async (query: RankListQuery) => ({ list: await requestRankList(query) })

export const getConsumList = () =>
  service.postForm<ConsumeRank[]>({
    url: '/pym-activity/api/transform/consum_full_give/histroy_list',
    fallback: [],
  })

export const getRankGoodsList = (data: RankPaging & { consumGiveId: string }) =>
  service.postForm<SeckillGoods[]>({
    url: '/pym-activity/api/consum_full_give/goods_list',
    data,
    fallback: [],
  })
