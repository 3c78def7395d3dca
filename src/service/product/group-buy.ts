import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { PriceRange, ProductId } from './records'

export interface GroupBuy extends PriceRange {
  id: number
  groupName: string
  groupWebName?: string
  /** Separated by commas. */
  images?: string
  /** Together they are the number of people who have joined. */
  realNum?: number
  shamNum?: number
  groupNum?: number
  /** 0: ends at a fixed time. */
  groupType?: number
  /** 2024-05-06 07:08:09 */
  groupEndTime?: string
  /** 0 running, 1 ended, 2 not started. */
  state?: number
  /** 0 forming, 1 succeeded, 2 failed. */
  groupOrderState?: number
  subGroupIndex?: number
  goods?: { productId: number }[]
  userOrder?: { orderState: number; mainOrderNo?: string }
  plug?: { shareTitle?: string; shareImages?: string; content?: string }
  /** In lists: who has joined. */
  order?: { id: number; userPhoto: string }[]
}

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

/** With the number of an order: the group that the order has joined. */
export const queryGroupDetail = (id: ProductId, orderNo?: string) =>
  service.postForm<GroupBuy>({
    url: '/pym-activity/api/transform/zone_group/query/id',
    data: orderNo ? { id, orderNo } : { id },
  })

export const queryGroupGoodsList = (groupId: ProductId) =>
  service.postForm<GroupBuyGoods[]>({
    url: '/pym-activity/api/transform/zone_group/query/goods',
    data: { groupId },
  })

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
