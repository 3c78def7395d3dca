import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { CircleId, CircleMaterial, CircleUserStats } from './records'

export interface MaterialSubmitRequest {
  /** Absent or empty for a post that was never stored. */
  id?: CircleId
  /** A `POST_TYPE`. */
  classType: number
  title: string
  content: string
  /** Separated by commas. */
  image: string
  imageShare?: string
  videoUrl: string
  goodsId: number[]
  topicIds: number[]
  /** 1 saves a draft, 0 submits the post for review. */
  isDraft: number
  userDown: number | string | null
  columnId: CircleId | null
}

export interface MentionableProduct {
  productId: number
  productImg: string
  productTitle: string
  /** In yuan. */
  productAmt: number
}

export const getMyUserCenter = (data: object = {}) =>
  service.postJson<CircleUserStats>({
    url: '/pym-moments/api/auth/material/user/stat',
    data,
    fallback: {},
  })

/** The user's posts; `state` is a `POST_STATE`, or empty for all. */
export const getMyPage = (data: { pk: number | string; state: number | '' }) =>
  service.postJson<PageResult<CircleMaterial> | null>({
    url: `/pym-moments/api/auth/material/user/home_page?pk=${encodeURIComponent(data.pk)}`,
    data,
  })

/** The user's drafts. */
export const getRevoke = (data: { pk: number | string }) =>
  service.postJson<PageResult<CircleMaterial> | null>({
    url: '/pym-moments/api/auth/material/user/draft',
    data,
  })

/** Deletes a draft. */
export const DelMaterial = (data: { id: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/material/user/delete', data })

/** Moves a post back to the drafts. */
export const OffShelfRevoke = (data: { id: CircleId }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/material/user/revoke', data })

/** An own post, for editing. */
export const ShowMaterial = (data: { id: CircleId }) =>
  service.postForm<CircleMaterial>({
    url: '/pym-moments/api/auth/material/user/check',
    data,
    needsData: true,
  })

/** `needPop` is set when the post is held for review. */
export const SendArticle = (data: MaterialSubmitRequest) =>
  service.postJson<{ needPop?: boolean }>({
    url: '/pym-moments/api/auth/material/user/submit',
    data,
    fallback: {},
  })

export const uploadBackgroundImg = (data: { bgImage: string }) =>
  service.postForm<unknown>({ url: '/pym-moments/api/auth/columns/user_config/save', data })

/** The products that a post can mention; `type` is a `MENTION_SOURCE`. */
export const UserConnectShop = (data: { pk: number | string; type: number; title: string }) =>
  service.get<PageResult<MentionableProduct> | null>({
    url: '/pym-order-after-sales/api/auth/order/user/product_list',
    data,
  })
