import { service } from '@/framework'
import type { ProductId } from './records'

/** A group purchase that buyers join one after another, all at the group price. */
export interface GroupRelay {
  id: number
  groupName?: string
  groupWebName?: string
}

export interface GroupRelayRecord {
  buyerPhoto?: string
  userName: string
  timeStr: string
  productTitle: string
}

export const groupRelay = (goodsId: ProductId) =>
  service.get<GroupRelay | null>({
    url: '/pym-activity/api/auth/group_relay/goods/join',
    data: { goodsId },
  })

export const groupRelayRecord = (goodsId: ProductId) =>
  service.postForm<GroupRelayRecord[] | null>({
    url: '/pym-order-app/api/auth/group_relay_order/list/by_goods_id',
    data: { goodsId },
  })

/** The avatars of the buyers. */
export const groupRelayHead = (goodsId: ProductId) =>
  service.postForm<string[] | null>({
    url: '/pym-order-app/api/auth/group_relay_order/photo/list',
    data: { goodsId },
  })
