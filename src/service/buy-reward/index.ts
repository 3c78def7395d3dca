import { service } from '@/framework'
import { readAmount } from '@/utils/amount'
import { ignoreFailure } from '@/utils/ignore-failure'
import type { BuyReward, BuyRewardRankEntry, FinishPlan, MyRank } from './records'

export type * from './records'

export const getDetail = (fullGiveId: string) =>
  service.postForm<BuyReward>({
    url: '/pym-activity/api/cycle_full_give/getbyid',
    data: { fullGiveId },
    needsData: true,
  })

export const getRank = (fullGiveId: string) =>
  service.postForm<BuyRewardRankEntry[]>({
    url: '/pym-activity/api/auth/cycle_full_give/get/ranking_list',
    data: { fullGiveId },
    fallback: [],
  })

export const requestMyRank = (fullGiveId: string) =>
  service.postForm<BuyRewardRankEntry | null>({
    url: '/pym-activity/api/auth/cycle_full_give/get/my_ranking',
    data: { fullGiveId },
  })

/** After a failure, the user has no place. */
export async function getMyRank(id: string): Promise<MyRank> {
  const entry = await requestMyRank(id).catch(ignoreFailure)
  return {
    ...entry,
    ranking: entry?.ranking || '-',
    lastIndexValue: readAmount(entry?.lastIndexValuePlain) ?? 0,
    overPreIndexValue: readAmount(entry?.overPreIndexValuePlain) || '-',
  }
}

export const requestMyIndex = (fullGiveId: string) =>
  service.postForm<Pick<BuyRewardRankEntry, 'lastIndexValuePlain'> | null>({
    url: '/pym-activity/api/auth/cycle_full_give/get/my_index',
    data: { fullGiveId },
  })

/** After a failure, the total is 0. */
export async function getMyIndex(id: string) {
  const answer = await requestMyIndex(id).catch(ignoreFailure)
  return { ...answer, lastIndexValue: readAmount(answer?.lastIndexValuePlain) ?? 0 }
}

export const finishPlan = (fullGiveId: string) =>
  service.postForm<FinishPlan>({
    url: '/pym-activity/api/auth/cycle_full_give/get/finish_plan',
    data: { fullGiveId },
    fallback: {},
  })
