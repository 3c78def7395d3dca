import type { ConsumeRank } from '@/service/consume-rank'
import { offerShare } from '../../components/offer-share'

const path = '/sp-marketing/consume-rank/detail'

export const rankDetailUrl = (id: number) => `${path}?id=${id}`

/** Every page of a ranking shares its campaign page. */
export const rankShare = ({ id, shareDesc, title, shareImg }: ConsumeRank) =>
  offerShare({ path, query: { id }, title: shareDesc || title, image: shareImg })
