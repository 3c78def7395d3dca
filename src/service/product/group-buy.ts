/*
 * Reads group purchases: the groups of one product, all groups by page, one group, and its goods
 * and members. The group record is shared by the first three, while goods and members have smaller
 * records of their own. groupEnd gives an end time only for groupType 0; a missing type counts as
 * open-ended.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { GROUP_TYPE } from './codes'
import type { PriceRange, ProductId } from './records'

/**
 * One type serves lists and the single group, so most fields are optional and a field found in one
 * answer may be absent from another.
 */
export interface GroupBuy extends PriceRange {
  id: number
  groupName: string
  groupWebName?: string
  /** Separated by commas. */
  images?: string
  /** `realNum` plus `shamNum` is the number of members shown. */
  realNum?: number
  shamNum?: number
  groupNum?: number
  /** A `GROUP_TYPE`. */
  groupType?: number
  /** Like "2024-05-06 07:08:09". */
  groupEndTime?: string
  /** A `GROUP_STATE`. */
  state?: number
  /** A `GROUP_ORDER_STATE`. */
  groupOrderState?: number
  /**
   * Has the same name and type as the optional filter of queryGroupUser.
   */
  subGroupIndex?: number
  goods?: { productId: number }[]
  /** `orderState` is a `GROUP_USER_STATE`. */
  userOrder?: { orderState: number; mainOrderNo?: string }
  plug?: { shareTitle?: string; shareImages?: string; content?: string }
  /** The members; only in lists. */
  order?: { id: number; userPhoto: string }[]
}

/** Only a timed group ends by itself. */
export const groupEnd = ({ groupType, groupEndTime }: GroupBuy) =>
  groupType === GROUP_TYPE.FIXED_END ? groupEndTime : undefined

export interface GroupBuyMember {
  id: number
  userPhoto?: string
  userName: string
  createTimeStr: string
  productName?: string
}

export interface GroupBuyGoods extends PriceRange {
  id: number
  image?: string
  title: string
}

/**
 * Returns a list, because a product can be in several groups, or null; handle both null and an
 * empty list.
 */
export const queryProductGroup = (productId: ProductId) =>
  service.postForm<GroupBuy[] | null>({
    url: '/pym-activity/api/transform/zone_group/query/group',
    data: { productId },
  })

export const queryAllGroup = (data: { pageNum: number; pageSize: number }) =>
  service.postJson<PageResult<GroupBuy>>({
    url: '/pym-activity/api/zone_group/query/allgroup',
    data,
  })

/** With `orderNo`, returns the group that this order has joined. */
export const queryGroupDetail = (id: ProductId, orderNo?: string) =>
  service.postForm<GroupBuy>({
    url: '/pym-activity/api/transform/zone_group/query/id',
    data: orderNo ? { id, orderNo } : { id },
    needsData: true,
  })

/**
 * Typed without null and with an empty list as its fallback, unlike queryProductGroup.
 */
export const queryGroupGoodsList = (groupId: ProductId) =>
  service.postForm<GroupBuyGoods[]>({
    url: '/pym-activity/api/transform/zone_group/query/goods',
    data: { groupId },
    fallback: [],
  })

/**
 * Members come page by page, so they are requested apart from the group; without subGroupIndex the
 * request names the group alone.
 */
export const queryGroupUser = (data: {
  groupId: ProductId
  subGroupIndex?: number
  pageNum: number
  pageSize: number
}) =>
  service.postJson<PageResult<GroupBuyMember>>({
    url: '/pym-activity/api/zone_group/query/user',
    data,
  })
