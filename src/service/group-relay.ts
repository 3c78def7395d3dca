import { service } from '@/framework'
import type { GroupRelay, GroupRelayRecord, PriceRange, ProductId } from '@/service/product'

export interface GroupRelayDetail extends GroupRelay {
  shareTitle?: string
  shareImage?: string
  backgroundColor?: string
  backgroundImage?: string
  visitUserList?: { userPhoto?: string; description?: string }[]
  /** A `GROUP_RELAY_STATUS`. */
  groupStatus?: number
  groupStartTime?: string
  groupEndTime?: string
  /** The buyers so far, the users who have looked, and the buyers needed to open the group. */
  successNum?: number
  browseNum?: number
  groupNum?: number
  /** HTML. */
  description?: string
}

export interface GroupRelayGoods extends PriceRange {
  goodsId: number
  thumb?: string
  title: string
  status?: number
}

export interface RelayPage<Row> {
  list?: Row[]
  /** The number of pages. */
  pages?: number
}

export interface RelayPaging {
  pageNum: number
  pageSize: number
}

export const activityDetail = (id: ProductId) =>
  service.postForm<GroupRelayDetail>({
    url: '/pym-activity/api/auth/group_relay/info',
    data: { id },
    needsData: true,
  })

/** `goodsId` names the goods that the user came from. */
export const getGoodsList = (data: RelayPaging & { groupId: ProductId; goodsId: ProductId }) =>
  service.postJson<RelayPage<GroupRelayGoods>>({
    url: '/pym-activity/api/auth/group_relay/goods/list',
    data,
    fallback: {},
  })

export const getRecordList = (data: RelayPaging & { groupRelayId: ProductId }) =>
  service.postJson<RelayPage<GroupRelayRecord>>({
    url: '/pym-order-app/api/auth/group_relay_order/record/page',
    data,
    fallback: {},
  })
