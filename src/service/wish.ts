import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'

export interface WishCategory {
  id: number
  cateName: string
}

export interface WishCategoryNode extends WishCategory {
  /** The parent's id. */
  pid: number
  /** 1 to 3. */
  level: number
}

export interface WishGoods {
  /** The product's id. */
  id: number
  thumb: string
  title: string
}

/** Either a category or a keyword. */
export interface WishFilter {
  cateId2?: number
  cateId3?: number
  keyword?: string
}

export interface Wish {
  name: string
  description: string
  /** JSON text of a list of addresses. */
  imgList: string
  /** The category ids; 0 where none is chosen. */
  level1: number
  level2: number
  level3: number
  reason: string
}

/** The second-level categories. */
export const secondary = () =>
  service.postJson<WishCategory[]>({ url: '/pym-marketing/api/wish/cate2', fallback: [] })

/** The third-level categories below a second-level one. */
export const subordinate = (data: { cateId2: number }) =>
  service.postForm<WishCategory[]>({ url: '/pym-marketing/api/wish/cate2/sub', data, fallback: [] })

export const wishList = (data: WishFilter & { pageNum?: number; pageSize?: number }) =>
  service.postJson<PageResult<WishGoods>>({
    url: '/pym-marketing/api/wish/cate/goods',
    data,
    fallback: { list: [] },
  })

export const addWishshop = (data: Wish) =>
  service.postJson<unknown>({ url: '/pym-marketing/api/auth/wish/add', data })

/** The categories of all levels, in one flat list. */
export const selectCategorywish = (data: object = {}) =>
  service.postForm<WishCategoryNode[]>({
    url: '/pym-marketing/api/wish/cate/list_all',
    data,
    fallback: [],
  })
