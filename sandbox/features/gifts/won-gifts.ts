import { day } from '../../durations.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { orderCancelled } from '../orders/order-events.ts'

export const GIFT_STATE = { UNCLAIMED: 0, CLAIMED: 1, EXPIRED: -1 }

/** Goods that a user has won or been given, to be claimed once. */
export interface WonGift {
  id: number
  uid: number
  skuId: number
  qty: number
  allotTime: number
  expireTime: number
  /** Set once it is claimed. */
  claim?: { time: number; orderNo: string }
}

const TIME_TO_CLAIM = 30 * day
const FIRST_GIFT_NO = 880_000

export const wonGifts = table('wonGifts', (world): WonGift[] => {
  const samples = [
    { skuId: 112701, qty: 1, daysAgo: 1 },
    { skuId: 132401, qty: 2, daysAgo: 6 },
    { skuId: 130501, qty: 1, daysAgo: 20 },
    { skuId: 140101, qty: 1, daysAgo: 45 },
  ]
  return samples.map(({ daysAgo, ...goods }, index) => {
    const allotTime = now(world) - daysAgo * day
    return { id: index + 1, uid: 6022, ...goods, allotTime, expireTime: allotTime + TIME_TO_CLAIM }
  })
})

export const giftsOf = (world: World, uid: number) =>
  wonGifts(world).filter((gift) => gift.uid === uid)

export const giftNoOf = ({ id }: WonGift) => String(FIRST_GIFT_NO + id)

export function giftState({ claim, expireTime }: WonGift, time: number) {
  if (claim) return GIFT_STATE.CLAIMED
  return time < expireTime ? GIFT_STATE.UNCLAIMED : GIFT_STATE.EXPIRED
}

/** The gift of a cancelled order can be claimed again. */
orderCancelled.on((world, { orderNo }) => {
  delete wonGifts(world).find(({ claim }) => claim?.orderNo === orderNo)?.claim
})
