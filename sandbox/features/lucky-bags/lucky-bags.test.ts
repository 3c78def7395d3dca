/*
 * Follows one bag through the endpoints, from taking numbers to the last payout. The steps build
 * on each other, as the clock only moves forward: the bag first ends, then is drawn, and finally
 * pays its cash.
 */
import { expect, test } from 'vitest'
import type { LuckyBagDetail } from '@/service/blessing-bag'
import { day } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock } from '../../world.ts'
import { giftsOf } from '../gifts/won-gifts.ts'
import { walletOf } from '../wallet/book.ts'
import { requireBag } from './bags.ts'

test('a bag takes three numbers, draws at its time, pays once and announces each result once', () => {
  const { world, send, logIn } = createClient()
  logIn()
  const post = (name: string, fields = {}) =>
    send(`POST /pym-activity/api/auth/lucky_bag_lottery/${name}`, { id: 6, ...fields })
  const detail = () =>
    send('POST /pym-activity/api/transform/lucky_bag_lottery/detail', { id: 6 })
      .data as LuckyBagDetail
  const refusals = Array.from({ length: 4 }, () => post('lottery').msg)
  expect(refusals).toEqual([undefined, undefined, undefined, '抽号机会已用完'])
  // All three numbers now rank before the others, so the result is certain: one watch and two cash
  // prizes.
  requireBag(world, 6).favouredUid = 6021
  const gifts = giftsOf(world, 6021).length
  const { compensation } = walletOf(world, 6021)

  // Sample bag 6 ends six days from the start and is drawn on the seventh, so it now awaits its
  // draw.
  moveClock(world, 6 * day)
  expect(detail()).toMatchObject({ status: 30, lotteryPopResults: [] })
  expect(post('lottery').msg).toBe('不在活动时间内')

  moveClock(world, day)
  const results = detail().lotteryPopResults!
  expect(results.map(({ state }) => state)).toEqual([1, 1, 1])
  post('pop_callback', { resultId: results[2]!.id })
  expect(detail().lotteryPopResults).toEqual(results.slice(0, 2))
  // The gift is credited with the draw, while the cash is still due.
  expect(giftsOf(world, 6021)).toHaveLength(gifts + 1)
  expect(walletOf(world, 6021).compensation).toBe(compensation)

  moveClock(world, 21 * day)
  detail()
  // Two prizes of ¥8.80 are 880 cents each, paid 21 days after the draw.
  expect(walletOf(world, 6021).compensation).toBe(compensation + 2 * 880)
})
