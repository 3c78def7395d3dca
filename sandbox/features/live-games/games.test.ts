/*
 * Plays whole games through the gateway on a movable clock: a wheel, a lucky bag and a watch gift.
 * Each test takes a fresh client from `start`, sets a game going with a director's call, moves the
 * clock and then acts as the viewer through the endpoints. Since the reported time is cut at the
 * current clock, the order of moving the clock and reporting matters.
 */
import { expect, test } from 'vitest'
import type { LiveLottery, LuckyBagDetail, WatchGiftActivity } from '@/service/live'
import { createClient } from '../../gateway/test-client.ts'
import { shopTime } from '../../shop-time.ts'
import { moveClock, now } from '../../world.ts'
import { coupons } from '../coupons/book.ts'
import { giftsOf } from '../gifts/won-gifts.ts'
import { requireRoom } from '../live/book.ts'
import { sessions } from '../live/chat/sessions.ts'
import { pointsOf } from '../points/book.ts'
import { gamesIn } from './book.ts'
import { gameCalls } from './director.ts'

const [liveId, uid] = [9002, 6021]

/**
 * `startedAt` lies one second after the clock's time, so that the first reported seconds don't
 * fall before the game's announcement, where they would not count.
 */
function start() {
  const { world, send, logIn } = createClient()
  logIn()
  const post = (path: string, fields: object = {}) =>
    send(`POST /pym-live/api/auth/live/${path}`, { liveId, ...fields })
  const startedAt = now(world) + 1000
  return {
    world,
    post,
    direct: (call: string, fields = {}) =>
      gameCalls[call]!(world, requireRoom(world, liveId), fields),
    wheel: () => send('GET /pym-live/api/auth/live/lottery', { liveId }).data as LiveLottery,
    // Takes seconds counted from `startedAt`; the endpoint gets them as shop times.
    watch: (from: number, to: number) =>
      post('view_event', {
        startTime: shopTime(startedAt + from * 1000),
        endTime: shopTime(startedAt + to * 1000),
      }),
  }
}

// The first two reports merge into 0 to 70, which is 70 seconds and not 100; the separate 10 make
// 80. Three draws are paid for and the fourth is refused. Sector 3 holds 50 points, hence 150 in
// all.
test('overlapping reports count once and earn chances, each of which pays one draw', () => {
  const { world, post, direct, wheel, watch } = start()
  direct('start-wheel')
  moveClock(world, 200_000)
  watch(0, 50)
  watch(20, 70)
  watch(100, 110)
  expect(wheel().conditionList![1]).toMatchObject({ accumulatedViewTime: 80, totalChance: 1 })

  const points = () => pointsOf(world, uid).bonusPoints
  const before = points()
  const codes = [1, 2, 3, 4].map(() => {
    direct('choose-wheel-prize', { sector: 3 })
    return post('lottery/turn', { lotteryId: wheel().id }).code
  })
  expect([codes, points() - before]).toEqual([[0, 0, 0, 500], 150])
})

// The second case enters but does not win, because the draw prefers entrants who are present. In
// the third, the like came before the bag was announced, so the viewer does not enter at all.
test.each([
  ['liked and stayed', true, true, 1],
  ['liked and left', true, false, 0],
  ['liked only before the bag', false, true, 0],
])('a bag is drawn by the clock for a viewer who %s', (_name, likes, stays, won) => {
  const { world, post, direct } = start()
  post('increase_like_count', { count: 1 })
  moveClock(world, 1000)
  direct('start-bag', { condition: 'LIKE' })
  if (likes) post('increase_like_count', { count: 1 })
  const session = { userID: String(uid), nick: '', avatar: '', groupID: `live-${liveId}` }
  // Presence is read from the chat sessions, so an entry in that map is enough to make the viewer
  // stay.
  if (stays) sessions(world).set('token', session)
  moveClock(world, 121_000)
  const bag = post('lucky_bag/detail', { luckyBagId: gamesIn(world, liveId).bag!.id }).data
  expect(bag).toMatchObject({ state: 2, isJoin: likes, isWin: won > 0 } as LuckyBagDetail)
  expect(giftsOf(world, uid)).toHaveLength(won)
})

// The first report is dropped, since its end is cut to the current time and then lies before its
// start. After 65 seconds the same report gives the 60 that award 1 asks for. The second claim
// fails because a received award does not become ready again.
test('a watch gift needs its time, and is paid once', () => {
  const { world, post, direct, watch } = start()
  direct('start-watch-gifts')
  const { id } = post('watch_gift/running').data as WatchGiftActivity
  // The report has to come first: it alone marks a reached award as ready, and receiving refuses
  // one that is not.
  const claim = () => {
    post('watch_gift/watch_report', { awardId: 1 })
    return post('watch_gift/receive_award', { id, awardId: 1 }).code
  }
  watch(0, 60) // still in the future
  expect(claim()).toBe(500)
  moveClock(world, 65_000)
  watch(0, 60)
  expect([claim(), claim()]).toEqual([0, 500])
  expect(coupons(world).filter((coupon) => coupon.uid === uid)).toHaveLength(1)
})
