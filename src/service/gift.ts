import { service } from '@/framework'

/** A gift that the user has won or been given. */
export interface UserGift {
  /** The id of the user's record of it. */
  id: number
  /** Numeric. An order names the gift by it. */
  giftNo: string
  giftNum: number
  /** 1 goods, 2 a course. */
  giftType: number
  /** For a course: its id, and 1 when it needs a pay code. */
  giftTypeBindId?: number
  payType?: number
  giftTitle: string
  giftCover?: string
  /** Separated by commas. */
  giftImage?: string
  /** HTML. */
  description?: string
  /** 0 not claimed, 1 claimed, -1 expired, 2 invalidated. */
  receiveState: number
  allotTime?: string
  receiveTime?: string
  expireTime?: string
  expireRemark?: string
  sourceOrderNo?: string
  /** Milliseconds. */
  estimateExpireTime?: number
  /** The order that claimed it. */
  orderNo?: string
  /** 100: from a friend's gift package. */
  actType?: number
}

export interface GiftFreight {
  /** A `FREIGHT_TYPE`. */
  freightType?: number
}

/** How many gifts the user has not claimed yet. */
export const getUnreceive = () =>
  service.get<number | null>({ url: '/pym-moments/api/auth/gift/unreceive' })

export const getGiftDetail = (data: { giftNo: string }) =>
  service.postForm<UserGift>({ url: '/pym-moments/api/auth/gift/detail', data })

/** Whether the gift is delivered to the address. */
export const checkUserAddress = (giftNo: string, addressId: number | string) =>
  service.postForm<GiftFreight | null>({
    url: '/pym-moments/api/auth/gift/check_address',
    data: { giftNo, addressId },
  })

export const MY_GIFTS_TAB = { SENT: 0, RECEIVED: 1 } as const

/** Prizes lie on the received tab, so that is the default. */
export const myGiftsUrl = (activeHeadTab: 0 | 1 = MY_GIFTS_TAB.RECEIVED) =>
  `/sp-user/user/mygift?activeHeadTab=${activeHeadTab}`
