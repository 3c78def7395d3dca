/*
 * Plays the lottery endpoints through a test shopper and checks chances, prizes, limits and time
 * bounds. `startPlaying` adds lottery shortcuts to the shopper, and each test starts from its own
 * call of it. Sample data is part of the world, so points, gifts and wallet amounts are mostly
 * compared with a value read beforehand. The clock moves only through `moveClock`.
 */
import { expect, test } from 'vitest'
import type { GridLottery, LotteryDrawResult } from '@/service/lottery'
import { day } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { giftsOf } from '../gifts/won-gifts.ts'
import { findOrder, markReceived, markShipped, refundOrder } from '../orders/book.ts'
import { walletOf } from '../wallet/book.ts'
import { MISS, nextAwardIds } from './draws.ts'

const path = '/pym-moments/api/auth/lottery'

/**
 * Lottery 1 is the default in `post`, and `fields` is spread after it, so a test can name another
 * lottery.
 */
function startPlaying() {
  const shopper = startShopping()
  const post = (name: string, fields = {}) =>
    shopper.send(`POST ${path}/${name}`, { lotteryId: 1, ...fields })
  return {
    ...shopper,
    post,
    count: (lotteryId = 1) => (post('getById', { lotteryId }).data as GridLottery).userLotteryCount,
    draw(awardId: number) {
      // The key 1 is the lottery that `post` draws from by default. The award has to be set before
      // the request, or chance would decide the result.
      nextAwardIds(shopper.world)[1] = awardId
      return post('start')
    },
  }
}

test('each draw uses a chance and pays its prize, until no chance is left', () => {
  const { world, draw, count, points } = startPlaying()
  const [before, gifts] = [points()!, giftsOf(world, 6022).length]
  for (const awardId of [1, 2, 6]) expect(draw(awardId).data).toMatchObject({ isAward: 1, awardId })
  expect(giftsOf(world, 6022)).toHaveLength(gifts + 1)
  // Three draws bring lottery 1 to 0 chances, while lottery 2 keeps a count of its own.
  expect([points(), count(), count(2)]).toEqual([before + 200, 0, 4])
  expect(draw(MISS).msg).toBe('您的抽奖次数不足！')
})

test('a free order is paid back on receipt', () => {
  const { world, draw } = startPlaying()
  const order = findOrder(world, (draw(4).data as LotteryDrawResult).freeOrderNo!)!
  // Destructuring keeps the balance as a plain number from before the receipt, so a later change
  // to the wallet can't alter it.
  const { balance } = walletOf(world, 6022)
  markShipped(world, order)
  markReceived(world, order)
  expect(walletOf(world, 6022).balance).toBe(balance + order.total)
})

test('exchanges stop at their limit, and a daily limit starts again', () => {
  const { world, send, post, count, points } = startPlaying()
  const before = points()!
  const answers = Array.from({ length: 4 }, () => post('point_exchange').msg)
  expect(answers).toEqual([undefined, undefined, undefined, '兑换次数已用完'])
  // Three exchanges at 20 points cost 60 and lift the count from 3 to 6. The refused fourth one
  // takes nothing.
  expect([points(), count()]).toEqual([before - 60, 6])

  const browse = () => send(`GET ${path}/page_click`, { lotteryId: 1, viewPageId: 7 })
  browse()
  browse()
  // Two visits on one day add a single chance, 6 to 7.
  expect(count()).toBe(7)
  moveClock(world, day)
  const nextDay = count()! // an order that is received meanwhile adds a chance too
  browse()
  expect(count()).toBe(nextDay + 1)
})

test('paying earns chances that a refund takes back once, and receipt earns another', () => {
  const { world, post, count, buy } = startPlaying()
  const polish = buy(132601)
  expect(post('check', { orderNo: polish.mainOrderNo }).data).toEqual({ lotteryId: 1 })
  expect(count()).toBe(4)
  refundOrder(world, polish, 100)
  // The first refund covers 100 cents and the second one the rest. Together they take back one
  // chance, 4 to 3.
  refundOrder(world, polish)
  expect(count()).toBe(3)

  // Three wallets of ¥239 pass the ¥500 together.
  buy(102401)
  buy(102401)
  expect(count()).toBe(3)
  // Two wallets make ¥478 and stay below the ¥500, the third makes ¥717.
  const wallet = buy(102401)
  expect(count()).toBe(4)
  markShipped(world, wallet)
  markReceived(world, wallet)
  expect(count()).toBe(5)
})

test('nothing is drawn outside the lottery’s time, and chances lapse at its end', () => {
  const { world, post, count } = startPlaying()
  expect(post('start', { lotteryId: 5 }).msg).toBe('抽奖尚未开始')
  moveClock(world, 51 * day)
  expect([post('start').msg, count()]).toEqual(['抽奖已结束', 0])
})
