/*
 * Builds the page paths of the gift feature under `/sp-marketing/gift/`, as plain strings without
 * any navigation.
 */
import { $formatQuery } from '@/framework/utils/common'
import type { GiftSku } from './compose'

/**
 * With no `skus` the path carries no query; an empty array is truthy, so it still goes through
 * `$formatQuery`.
 */
export const giftAddUrl = (skus?: GiftSku[]) =>
  `/sp-marketing/gift/add${skus ? $formatQuery({ skus }) : ''}`

export const giftSendUrl = (giveGiftsNo: string) =>
  `/sp-marketing/gift/send?giveGiftsNo=${giveGiftsNo}`

export const giftPackageUrl = (giveGiftsNo: string) =>
  `/sp-marketing/gift/detail?giveGiftsNo=${giveGiftsNo}`

/** The page that a shared card opens. */
export const giftReceiveUrl = (giveGiftsNo: string) =>
  `/sp-marketing/gift/receive?giveGiftsNo=${giveGiftsNo}`

/**
 * The page gets `recordId` back from the query as text, the type that `drawGiftsDeatil` takes.
 */
export const receivedShareUrl = (recordId: number) =>
  `/sp-marketing/gift/my-receive-detail?recordId=${recordId}`
