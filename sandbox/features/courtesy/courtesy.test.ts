/*
 * Plays two orders through campaigns 6 and 7, which run at the same time for the same product, and
 * checks who wins what. The clock is moved between the payments, then past the end of both
 * campaigns.
 */
import { expect, test } from 'vitest'
import type { CourtesyResult } from '@/service/courtesy'
import { day, minute } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { giftsOf } from '../gifts/won-gifts.ts'

test('places go by the time of payment, and the end publishes and pays them', () => {
  const { world, send, buy } = startShopping()
  const result = (freebieId: number, orderNo: string) =>
    send('GET /pym-order-mgr/api/auth/order/freebie/promulgate', { freebieId, orderNo })
  const awardOf = (...query: [number, string]) =>
    (result(...query).data as CourtesyResult).userAward!
  const early = buy(130401, 2).orderNo
  // Other campaigns end in the same time, and pay gifts of their own.
  const wonGifts = () =>
    giftsOf(world, 6022).filter((gift) => 'skuId' in gift && gift.skuId === 140101).length
  const giftsBefore = wonGifts()
  // Sets the two payment times apart, since places follow them.
  moveClock(world, minute)
  const late = buy(130401).orderNo
  expect(result(6, early).msg).toBe('活动结束后公示结果')

  moveClock(world, day)
  // Two rivals came first, so this order has place 3, the last of the top tier. The later one gets
  // place 4, in the coupon tier.
  expect(awardOf(6, early).freebieStepAwardList).toMatchObject([
    { type: 'gift' },
    { type: 'points' },
  ])
  expect(awardOf(6, late).freebieStepAwardList).toMatchObject([{ type: 'coupon' }])
  // The first order's two pieces took the last two places.
  expect([awardOf(7, early).haveAward, awardOf(7, late).haveAward]).toEqual([1, 0])
  expect(wonGifts()).toBe(giftsBefore + 1)
})
