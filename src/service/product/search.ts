/*
 * Requests behind product search: words to offer before typing, suggestions for a typed keyword,
 * and the page of results. Result rows are the same `SeckillGoods` as in other product lists. The
 * words, their title, the suggestions and the AI search setting may all resolve with null, so
 * callers must handle that.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { SeckillGoods } from './lists'
import type { SaleStatus } from './records'

export interface GuessWord {
  searchKey: string
  /** `SEARCH_TYPE.LINK` opens `jump` instead of searching. */
  searchType?: number
  /** JSON text of a link. */
  jump?: string
  /** Set when the word is highlighted. */
  searchStyle?: number | boolean
  showSearchIcon?: number | boolean
  searchIcon?: string
}

/**
 * Only `searchKey` is certain to be present; the group, sale and count fields are optional, so
 * check each before showing it.
 */
export interface SearchSuggestion {
  searchKey: string
  /** A `SUGGESTION_TYPE`. */
  keyType?: number
  groupActivityName?: string
  goodsStatus?: SaleStatus
  goodsStatusName?: string
  goodsEndDay?: number
  goodsEndRemainTime?: string
  cateGoodsNum?: number
  groupGoodsNum?: number
}

/**
 * All five fields are required, so a caller passes an `orderType` even with the shop's own order.
 */
export interface SearchQuery {
  keyword: string
  /** 1 sales, 2 price, 3 end of the sale, 4 the shop's own order. */
  orderName: number
  /** 1 ascending, 2 descending. */
  orderType: number
  pageNum: number
  pageSize: number
}

export const search = (data: SearchQuery) =>
  service.postJson<PageResult<SeckillGoods>>({
    url: '/pym-marketing/api/transform/home/search',
    data,
  })

export const getSearchKey = () =>
  service.get<GuessWord[] | null>({ url: '/pym-marketing/api/transform/home/search/keys' })

export const searchKeyTitle = () =>
  service.get<{ hotWordsTitle?: string } | null>({
    url: '/pym-marketing/api/transform/home/search/keys/v2',
  })

export const getSearchTopList = (keyword: string) =>
  service.postJson<SearchSuggestion[] | null>({
    url: '/pym-marketing/api/transform/home/search_top',
    data: { keyword },
  })

export const getAiSearchConfig = () =>
  service.postJson<{ enableAiSearch?: number } | null>({
    url: '/pym-agent/api/auth/ai/product/search/info',
  })
