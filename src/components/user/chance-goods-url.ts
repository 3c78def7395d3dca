import { $formatQuery } from '@/framework/utils/common'

export const GOODS_PAGE_TYPE = { LOTTERY: 1, CHECK_IN: 2 } as const

export interface ChanceGoodsQuery {
  /** The id of the lottery or of the check-in. */
  goodListId: number
  /** One of the lottery's ways to earn chances. */
  ruleId?: number
  /** A `GOODS_PAGE_TYPE`. */
  pageType: number
}

export const chanceGoodsUrl = (query: ChanceGoodsQuery) =>
  `/sp-user/user/lotteryshop${$formatQuery(query)}`
