import { service } from '@/framework'
import type { GiftOrder, GiftPerson, GiveGiftsGoods, PrizeLevel } from './records'

export interface GiftRecord extends GiftPerson {
  id: number
  giftLevel?: number
  /** The picture of the prize. */
  giftImageUrl?: string
}

/** A gift package as a friend sees it. The person is the giver. */
export interface ReceiveGiftsDetail extends GiftPerson {
  blessings?: string
  boxImageUrl?: string
  customizeShare?: string
  /** A `PACKAGE_TYPE`. */
  giftsType: number
  mysterious?: number
  levelMode?: number
  /** A `DRAW_STATE`. */
  drawState: number
  endTime: string
  giftsNum: number
  receiveNum: number
  giveGiftsDetails?: GiveGiftsGoods[]
  /** The user's own record, once they have received. */
  giftRecordId?: number
  giftRecords?: GiftRecord[]
}

export const giftsDetail = (data: { giveGiftsNo: string }) =>
  service.get<ReceiveGiftsDetail>({
    url: '/pym-moments/api/auth/give/gifts/receive/gifts/detail',
    data,
    needsData: true,
  })

export interface DrawGiftsResult extends PrizeLevel {
  isSuccess?: boolean
  giftsType?: number
  mysterious?: number
  giveGiftsDetails?: GiveGiftsGoods[]
}

/** Receives the user's share, or draws it. */
export const drawGifts = (data: { giveGiftsNo: string; addressId: number }) =>
  service.postJson<DrawGiftsResult>({
    url: '/pym-moments/api/auth/my/give/gifts/draw',
    data,
    fallback: {},
  })

/** A share that the user has received. The person is the giver. */
export interface DrawGiftsDetail extends GiftPerson, PrizeLevel {
  blessings?: string
  receiver: string
  mobile: string
  addressDetailFull: string
  mysterious?: number
  orders?: GiftOrder[]
}

export const drawGiftsDeatil = (data: { recordId: string }) =>
  service.get<DrawGiftsDetail>({
    url: '/pym-moments/api/auth/my/give/gifts/draw/detail',
    data,
    needsData: true,
  })
