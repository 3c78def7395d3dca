/*
 * Serves the giver of a package, from reading its payment state through choosing a box and a
 * blessing to saving the settings, following the receivers and cancelling. `giveGiftsNo` ties the
 * calls for one package together. Blessings are requested for a box, so the box has to be known
 * first.
 */
import { service } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import type { GiftOrder, GiftPerson, GiveGifts, PackageProgress, PrizeLevel } from './records'

/**
 * Typed for the payment state alone, and may resolve with null; `queryMySendGiftsDetail` is typed
 * for the whole package.
 */
export const querySendGiftsDetail = (data: { giveGiftsNo: string }) =>
  service.get<{ payState?: number } | null>({
    url: '/pym-moments/api/auth/give/gifts/detail',
    data,
  })

export const queryMySendGiftsDetail = (data: { giveGiftsNo: string }) =>
  service.get<GiveGifts>({
    url: '/pym-moments/api/auth/my/give/gifts/detail',
    data,
    needsData: true,
  })

export const queryMySendGiftsPage = (data: { pageNum: number; pageSize: number }) =>
  service.postJson<PageResult<GiveGifts>>({ url: '/pym-moments/api/auth/my/give/gifts/page', data })

export interface GiftBox {
  id: number
  imageUrl: string
}

export const giftsBoxs = () =>
  service.postJson<GiftBox[]>({
    url: '/pym-moments/api/transform/give/gifts/box/list',
    fallback: [],
  })

export interface GiftBlessing {
  id: number
  blessings: string
}

/**
 * The list belongs to one box: after a change of box, request it again and don't assume that the
 * chosen `blessingsId` is still in it.
 */
export const blessingsList = (giftsBoxId: number) =>
  service.postJson<GiftBlessing[]>({
    url: '/pym-moments/api/transform/give/gifts/blessings/list/v2',
    data: { giftsBoxId },
    fallback: [],
  })

/** Whether the user may write the share text and the blessing. */
export const queryCanCustomize = () =>
  service.get<boolean | null>({ url: '/pym-moments/api/auth/give/gifts/is_customize' })

/**
 * Null is a possible answer, so the caller must be ready to do without a text.
 */
export const getShareDes = (giveGiftsNo: string) =>
  service.get<string | null>({
    url: '/pym-moments/api/auth/give/gifts/customize/share',
    data: { giveGiftsNo },
  })

/** Resolves with whether the text is free of banned words. */
export const reviewText = (text: string) =>
  service.postJson<boolean>({ url: '/pym-moments/api/auth/text/review', data: { text } })

/**
 * Only the package number is required. The ids come from `giftsBoxs` and `blessingsList`; the
 * giver's own texts go in the `customize` fields, which `queryCanCustomize` says whether the user
 * may fill.
 */
export interface SendSettings {
  giveGiftsNo: string
  boxId?: number
  blessingsId?: number
  customizeBlessings?: string
  customizeShare?: string
}

export const sendGifts = (data: SendSettings) =>
  service.postJson({ url: '/pym-moments/api/auth/give/gifts/settings', data })

/** Cancels and refunds the shares that nobody has received. */
export const cancelSengGift = (giveGiftsNo: string) =>
  service.postJson({
    url: `/pym-moments/api/auth/my/give/gifts/cancel?giveGiftsNo=${encodeURIComponent(giveGiftsNo)}`,
  })

export interface GiftReceiveRecord extends GiftPerson, PrizeLevel {
  uid: number
  orders?: GiftOrder[]
}

/**
 * Each page of receivers also carries the package's progress, so one request refreshes both.
 */
export interface ReceiveRecords extends PackageProgress, PageResult<GiftReceiveRecord> {
  specifyUser?: number
}

export const queryMySendGiftsReceiveDetail = (data: {
  giveGiftsNo: string
  pageNum: number
  pageSize: number
}) =>
  service.postJson<ReceiveRecords>({
    url: '/pym-moments/api/auth/my/give/gifts/receive/detail',
    data,
    needsData: true,
  })

/**
 * A user named in advance as a receiver, listed before receiving as well as after; `drawState`
 * tells the two apart.
 */
export interface SpecifyUser extends GiftPerson {
  uid: number
  /** The id as it is shown. */
  userId: string
  /** 1 has received, 0 not yet. */
  drawState: number
}

/**
 * Takes no page number, unlike `queryMySendGiftsReceiveDetail`: the answer is one plain list, with
 * an empty array as fallback.
 */
export const getSpecifyUsers = (giveGiftsNo: string) =>
  service.postJson<SpecifyUser[]>({
    url: '/pym-moments/api/auth/give/gifts/specify/user/list',
    data: { giveGiftsNo },
    fallback: [],
  })
