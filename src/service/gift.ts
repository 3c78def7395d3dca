import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { serverClock } from '@/utils/server-time'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The user has claimed a gift, or sent or cancelled a package. */
    'gifts-change': []
  }
}

/** A gift that the user has won or been given. */
export interface UserGift {
  /** The id of the user's record of it. */
  id: number
  /** Numeric. An order names the gift by it. */
  giftNo: string
  giftNum: number
  /** A `GIFT_TYPE`. */
  giftType: number
  /** For a course: its id and its `COURSE_PAY_TYPE`. */
  giftTypeBindId?: number
  payType?: number
  giftTitle: string
  giftCover?: string
  /** Separated by commas. */
  giftImage?: string
  /** HTML. */
  description?: string
  /** A `GIFT_STATE`. */
  receiveState: number
  allotTime?: string
  receiveTime?: string
  expireTime?: string
  expireRemark?: string
  sourceOrderNo?: string
  /** When it expires, in milliseconds; in the rows of `getGiftList`, the seconds left. */
  estimateExpireTime?: number
  /** The order that claimed it. */
  orderNo?: string
  /** `FROM_FRIEND` for a share of a friend's package. */
  actType?: number
}

export interface GiftFreight {
  /** A `FREIGHT_TYPE`. */
  freightType?: number
}

interface GiftListQuery {
  /** A `GIFT_STATE`; expired includes invalidated. */
  state: number
  pk: string | number
}

export const requestGiftList = (data: GiftListQuery) =>
  service.postForm<PageResult<UserGift> | null>({ url: '/pym-moments/api/auth/gift/list', data })

export async function getGiftList(query: GiftListQuery) {
  const page = await requestGiftList(query)
  for (const gift of page?.list ?? []) {
    gift.estimateExpireTime &&= (gift.estimateExpireTime - serverClock.time) / 1000
  }
  return page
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

export const getGift = (data: { addressId: number; id: number }) =>
  service.postJson({ url: '/pym-moments/api/auth/gift/receive', data })

/** Receives a free course. */
export const getCourseGift = (giftRecordId: number, giftBindId: number) =>
  service.postForm({
    url: '/pym-moments/api/auth/gift/receive',
    data: { giftBindId, giftRecordId },
  })

export interface CoursePayCode {
  classifyId: number
  payCode?: string
  /** Set when the code comes with the gift and cannot be changed. */
  payCodeOrigin?: string
  payAmt: number
}

export const getPayCode = (classifyId: number) =>
  service.get<CoursePayCode>({
    url: '/pym-learning-center/api/auth/jex/course/check_pay_code',
    data: { classifyId },
    needsData: true,
  })

export const payCourse = ({ classifyId, payCode }: CoursePayCode) =>
  service.get({
    url: '/pym-learning-center/api/auth/jex/course/pay',
    data: { classifyId, payCode, source: 1 },
  })

export const MY_GIFTS_TAB = { SENT: 0, RECEIVED: 1 } as const

/** Prizes lie on the received tab, so that is the default. */
export const myGiftsUrl = (activeHeadTab: 0 | 1 = MY_GIFTS_TAB.RECEIVED) =>
  `/sp-user/user/mygift?activeHeadTab=${activeHeadTab}`
