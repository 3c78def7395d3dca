import { GIFT_STATE } from '@/service/gift-codes'
import { day } from '../../durations.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'
import { orderCancelled } from '../orders/order-events.ts'
import { isGift } from '../orders/terms.ts'

/** What a gift consists of. A share of a friend's package is claimed from the start. */
export type GiftContent =
  { skuId: number; qty: number } | { courseId: number } | { giveGiftsNo: string }

/** Something that a user has won or been given, to be claimed once. */
export type WonGift = GiftContent & {
  id: number
  uid: number
  allotTime: number
  expireTime: number
  /** The order that earned it. Cancelling that order invalidates the gift while it is unclaimed. */
  sourceOrderNo?: string
  isInvalid?: boolean
  /** Set once it is claimed. A course has no order. */
  claim?: { time: number; orderNo?: string }
}

const TIME_TO_CLAIM = 30 * day
const FIRST_GIFT_NO = 880_000

const samples: [daysAgo: number, GiftContent, isInvalid?: true][] = [
  [1, { skuId: 112701, qty: 1 }],
  [6, { skuId: 132401, qty: 2 }],
  [28.1, { skuId: 130501, qty: 1 }],
  [45, { skuId: 140101, qty: 1 }],
  [8, { courseId: 1 }],
  [9, { courseId: 2 }],
  [10, { courseId: 3 }],
  [33, { skuId: 140901, qty: 1 }, true],
]

export const wonGifts = table('wonGifts', (world): WonGift[] => {
  const own = ordersOf(world, 6022)
  const cancelledNo = own.find(({ payTime, cancelTime }) => payTime && cancelTime)?.orderNo
  const gifts = samples.map(([daysAgo, content, isInvalid], index): WonGift => {
    const allotTime = now(world) - daysAgo * day
    const times = { allotTime, expireTime: allotTime + TIME_TO_CLAIM }
    const source = isInvalid && { isInvalid, sourceOrderNo: cancelledNo }
    return { ...content, id: index + 1, uid: 6022, ...times, ...source }
  })
  const claimed = own.filter(isGift).map(({ orderNo, createTime, lines }, index) => ({
    id: gifts.length + index + 1,
    uid: 6022,
    skuId: lines[0]!.skuId,
    qty: lines[0]!.qty,
    allotTime: createTime - day,
    expireTime: createTime - day + TIME_TO_CLAIM,
    claim: { time: createTime, orderNo },
  }))
  return [...gifts, ...claimed]
})

/** Puts a prize among the user's gifts: `grantGift(world, uid, { skuId, qty })`. */
export function grantGift(
  world: World,
  uid: number,
  content: GiftContent,
  { sourceOrderNo, allotTime = now(world) }: { sourceOrderNo?: string; allotTime?: number } = {},
): WonGift {
  const id = wonGifts(world).length + 1
  const expireTime = allotTime + TIME_TO_CLAIM
  const gift = { ...content, id, uid, allotTime, expireTime, sourceOrderNo }
  wonGifts(world).push(gift)
  return gift
}

export const giftsOf = (world: World, uid: number) =>
  wonGifts(world).filter((gift) => gift.uid === uid)

export const giftNoOf = ({ id }: WonGift) => String(FIRST_GIFT_NO + id)

export function giftState({ claim, isInvalid, expireTime }: WonGift, time: number) {
  if (claim) return GIFT_STATE.CLAIMED
  if (isInvalid) return GIFT_STATE.INVALID
  return time < expireTime ? GIFT_STATE.UNCLAIMED : GIFT_STATE.EXPIRED
}

orderCancelled.on((world, { orderNo }) => {
  const time = now(world)
  for (const gift of wonGifts(world)) {
    // The goods of a cancelled order can be claimed again.
    if ('skuId' in gift && gift.claim?.orderNo === orderNo) delete gift.claim
    if (gift.sourceOrderNo === orderNo && giftState(gift, time) === GIFT_STATE.UNCLAIMED) {
      Object.assign(gift, { isInvalid: true, expireTime: time })
    }
  }
})
