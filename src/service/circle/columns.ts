import { service } from '@/framework'
import type {
  CircleCategory,
  CircleColumn,
  CircleId,
  ColumnDetail,
  ColumnTab,
  NavEntry,
} from './records'

export interface ColumnQuery {
  columnId: CircleId
  type: CircleId
}

/** The column tree of the community home. */
export const materialFirstlist = () =>
  service.postJson<CircleColumn[]>({ url: '/pym-moments/api/auth/columns/new_list', fallback: [] })

/** The column tree of the filter. */
export const materialFirstlistTwo = () =>
  service.postForm<CircleColumn[]>({
    url: '/pym-moments/api/auth/columns/search_list',
    fallback: [],
  })

/** A column's siblings and the name of their parent. */
export const materialSecondColumnNav = (data: ColumnQuery) =>
  service.postForm<{ title?: string; columns?: ColumnTab[] }>({
    url: '/pym-moments/api/auth/columns/new_list/column_nav',
    data,
    fallback: {},
  })

export const materialSecondDetail = (data: ColumnQuery) =>
  service.postForm<ColumnDetail>({
    url: '/pym-moments/api/auth/columns/new_list/column',
    data,
    fallback: {},
  })

export const navDetail = (navId: CircleId) =>
  service.postForm<NavEntry & { categories?: CircleCategory[] }>({
    url: '/pym-moments/api/auth/columns/new_list/nav',
    data: { navId },
    needsData: true,
  })

/** Follows the column, or unfollows it if it is followed. */
export const likeSecondColumn = (data: { columnId: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/user/likes', data })
