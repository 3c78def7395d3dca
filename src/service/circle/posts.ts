/*
 * Reads community posts: two paged searches that share one filter shape, a single post by its id,
 * and the plain list for a product. The first three can resolve with null, so callers must check
 * before they read the result; the product list names an empty array as its fallback instead.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { CircleId, CircleMaterial } from './records'

/** A field is empty when the feed isn't filtered by it. */
export type FeedQuery = Record<
  'cateId' | 'navId' | 'title' | 'topicId' | 'productId' | 'pk' | 'columnId',
  number | string
>

export const materialDetailList = (data: FeedQuery) =>
  service.postForm<PageResult<CircleMaterial> | null>({
    url: '/pym-moments/api/auth/columns/new_list/search',
    data,
  })

export const materialCollectList = (data: FeedQuery) =>
  service.postForm<PageResult<CircleMaterial> | null>({
    url: '/pym-moments/api/auth/columns/new_list/collect',
    data,
  })

export const getMaterial = (data: { id: CircleId }) =>
  service.postForm<CircleMaterial | null>({ url: '/pym-moments/api/auth/columns/material', data })

/** All posts about a product. */
export const getInfo = (data: { productId: CircleId }) =>
  service.postForm<CircleMaterial[]>({
    url: '/pym-moments/api/auth/columns/material/info',
    data,
    fallback: [],
  })
