/*
 * Follows a shopper through purchases, refunds, live visits and the end of a campaign, and checks
 * places, gifts and points. Places are read through the app's own endpoint, while orders are
 * cancelled, the clock is moved and visits are ended directly in the world. Since the rankings
 * start with rivals, the expected places depend on the sample numbers.
 */
import { expect, test } from 'vitest'
import type { MyRanking } from '@/service/consume-rank'
import { day, minute } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { sum } from '../../money.ts'
import { shopTime } from '../../shop-time.ts'
import { moveClock, now } from '../../world.ts'
import { giftsOf } from '../gifts/won-gifts.ts'
import { endVisit } from '../live/chat/sessions.ts'
import { cancelOrder } from '../orders/book.ts'
import { pointsEntries } from '../points/book.ts'

function start() {
  const shopper = startShopping()
  const path = 'POST /pym-activity/api/auth/consum_full_give/get/my_ranking'
  return {
    ...shopper,
    // The place of the logged-in user, so a test that switches users has to switch back before
    // asking.
    place: (consumGiveId: number) => shopper.send(path, { consumGiveId }).data as MyRanking,
    gifts: () => giftsOf(shopper.world, 6022).length,
  }
}

test('paid orders climb a ranking, cancelled ones leave it, and the end pays once', () => {
  const { world, buy, place } = start()
  expect(place(2).ranking).toBeUndefined()
  buy(112501, 2)
  expect(place(2)).toMatchObject({ ranking: 3, overPreIndexValuePlain: '1件' })
  const order = buy(112701)
  expect(place(2)).toMatchObject({ ranking: 2, overNextIndexValuePlain: '2件' })
  cancelOrder(world, order)
  // Moves past the end of the ranking, which is when its prizes are due.
  moveClock(world, 2 * day)
  // Asks twice on purpose: the prize must still have been paid once, as the count of gifts below
  // shows.
  expect([place(2).ranking, place(2).ranking]).toEqual([3, 3])
  // A lucky bag drawn in the same days may have brought other gifts.
  expect(
    giftsOf(world, 6022).filter((gift) => 'skuId' in gift && gift.skuId === 112901),
  ).toHaveLength(1)
})

test('a step pays at once, and not again when it is reached anew after a refund', () => {
  const { world, buy, gifts } = start()
  const before = gifts()
  // The order counts on payment and pays the step straight away. Cancelling it lowers the score
  // but doesn't take the gift back.
  cancelOrder(world, buy(112501))
  expect(gifts()).toBe(before + 1)
  buy(112501)
  // The step was recorded as paid the first time, and the refund doesn't remove that record.
  expect(gifts()).toBe(before + 1)
})

test('watching and inviting both count in the live ranking that takes either', () => {
  const { world, send, logIn, place } = start()
  const live = 'POST /pym-live/api/auth/live'
  // A visit of five minutes that ends now, so that it covers the same span as the chat visit
  // below.
  const times = { startTime: shopTime(now(world) - 5 * minute), endTime: shopTime(now(world)) }
  send(`${live}/view_event`, { liveId: 9001, ...times })
  // The same five minutes, seen by the chat service, count only once.
  endVisit(world, { userID: '6022', nick: '', avatar: '', joinedAt: now(world) - 5 * minute })
  // The invitation has to be clicked by somebody else; 6022 is the one who shared it.
  logIn('10000006021')
  send(`${live}/click_shares_live`, { liveId: 9001, userId: 6022 })
  logIn('10000006022')
  // The rankings count minutes, invitations, and either of them, in this order.
  expect([5, 6, 7].map((id) => place(id).ranking)).toEqual([8, 6, 7])
  // The gap to the place above is given in invitations here, rounded up to whole ones.
  expect(place(7)).toMatchObject({ totalSharesCount: 1, overPreSharesCount: 3 })
})

test('a visit to a room without a game counts as watching', () => {
  const { world, place } = start()
  endVisit(world, { userID: '6022', nick: '', avatar: '', joinedAt: now(world) - 20 * minute })
  // Twenty minutes reach place 7, where the five minutes of the test above reached place 8.
  expect(place(5).ranking).toBe(7)
})

test('what the samples have won is booked once, and the points records still add up', () => {
  const { world, place, points } = start()
  place(4)
  const entries = pointsEntries(world).filter(({ uid }) => uid === 6022)
  const from = (title: string) =>
    entries.filter(({ reason }) => reason === title).map((one) => one.points)
  const titles = [
    '上期全场消费榜',
    '上期满额礼',
    '热卖满单礼',
    '上期全民接龙',
    '前 500 名送积分',
    '21天慢生活打卡',
  ]
  // In the second list, 20 points come from the 990 step of the ended reward and 300 from its tier
  // down to place 10. The 100 points in the third are the step for two orders.
  expect(titles.map(from)).toEqual([[100], [20, 300], [100], [50], [200], [20]])
  // The entries of the user must add up to the balance that the app shows, so a prize credited
  // without its record would fail here.
  expect([sum(entries, (one) => one.points), points()]).toEqual([5200, 5200])
  expect(giftsOf(world, 6020)).toContainEqual(expect.objectContaining({ skuId: 140301 }))
})
