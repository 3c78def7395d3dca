/*
 * Offers a text check and narrow views of a gift package, typed for just its payment state and the
 * names of its goods.
 */
import { service } from '@/framework'

/** Resolves with whether the text is free of banned words. */
export const reviewText = (text: string) =>
  service.postJson<boolean>({ url: '/pym-moments/api/auth/text/review', data: { text } })

export { GIFT_PACKAGE_PAID } from './gift-codes'

/**
 * The answer can be null and `payState` absent, so allow for both before comparing with
 * `GIFT_PACKAGE_PAID`.
 */
export const querySendGiftsDetail = (data: { giveGiftsNo: string }) =>
  service.get<{ payState?: number } | null>({
    url: '/pym-moments/api/auth/give/gifts/detail',
    data,
  })

export const queryMySendGiftsDetail = (data: { giveGiftsNo: string }) =>
  service.get<{ giveGiftsDetails?: { goodsName: string }[] } | null>({
    url: '/pym-moments/api/auth/my/give/gifts/detail',
    data,
  })

export const giftSendUrl = (giveGiftsNo: string) =>
  `/sp-marketing/gift/send?giveGiftsNo=${giveGiftsNo}`
