/*
 * Plays the bag, the wheel, the rain and the watch gift through the room's mounted header, with
 * stubbed answers and a set clock. `enter` mounts the header on a fresh room state and loads the
 * games with `initActivity`. The tests then call the header's handlers in place of the chat, let
 * time pass with `settle`, and compare labels, toasts, popups and the requests sent. Each test
 * starts at 20:00:00, and the expected times and waits are counted from there.
 */
import {
  addresses,
  answer,
  answerOnce,
  button,
  element,
  elements,
  holdAnswer,
  logIn,
  mount,
  rawAnswer,
  refusal,
  sentData,
  settle,
  tap,
  text,
  texts,
  toast,
} from '@tests/support'
import { beforeEach, expect, test, vi } from 'vitest'
import { timestamp } from '@/framework/utils/timestamp'
import { back } from '@/kit/pages/stack'
import { $updateServerTime } from '@/utils/server-time'
import { headerBindings } from '../live-control/bindings'
import { createRoomState } from '../live-control/room-state'
import LiveHead from '../live-head.vue'

const at = (time: string) => `2030-05-01 20:${time}`
const actions = { doFastSend: vi.fn(), doLike: vi.fn(), doShare: vi.fn(), showGoods: vi.fn() }
/**
 * The wheel has eight sectors, so it needs eight prizes. Their ids equal their positions:
 * `awardList[3]` is D.
 */
const awardList = [...'ABCDEFGH'].map((awardName, id) => ({ id, awardName, awardType: 'points' }))
const wheel = { id: 1, status: 20, awardList, userChance: { usableChances: 2 } }
const bag = { id: 2, state: 1, condition: 2, duration: 5, startTime: at('00:00') }
const rain = { id: 3, state: 1, condition: 0, type: 'points', isQualification: true }
const award = { id: 9, awardName: '券', duration: 1, giftType: 'coupon', awardState: 0 }

const screen = () => text('body')
const icons = () => texts('.live-game-icon-label')
const tapIcon = (name: string) => tap(element(`img[alt="${name}"]`))
/**
 * The first 14 characters are the date and the hour, so '2030-05-01 20:01:10' becomes '01:10'.
 */
const stretches = () =>
  (sentData('/view_event') as { startTime: string; endTime: string }[]).map(
    ({ startTime, endTime }) => `${startTime.slice(14)}-${endTime.slice(14)}`,
  )

async function enter() {
  const props = { ...headerBindings(createRoomState('7')), actions, onFollowAnchor: vi.fn() }
  const header = mount(LiveHead, { props, events: [] })
  await header.view.initActivity()
  await settle()
  return header
}

beforeEach(() => {
  vi.setSystemTime(timestamp(at('00:00')))
  // Watch time is stamped with the server's clock, which therefore has to agree with the set time.
  $updateServerTime(Date.now())
  logIn()
})

test('games that answer show although another fails, and a start that has passed is over', async () => {
  answer('/lucky_bag/running', bag)
  // The start lies one minute before the test's clock, so the label must say that the wheel is
  // running although the status is still the one before the start.
  answer('/live/lottery', { ...wheel, status: 15, startTime: '2030-05-01 19:59:00' })
  answer('/get_running_packet_rain', refusal('繁忙'))
  await enter()
  expect(icons()).toEqual(['05:00', '进行中'])
})

test('watch time survives a failed report, a reconnection and leaving', async () => {
  answer('/lucky_bag/running', bag)
  const { view, unmount } = await enter()
  answerOnce('/view_event', refusal('繁忙'))
  // The report at 30 s fails, so the one at 60 s starts at 00:00 again. The reconnection at 70 s
  // reports from 01:00, and leaving 5 s later reports the rest. The minute after that must add
  // nothing.
  await settle(70_000)
  await view.initActivity()
  await settle(5000)
  unmount()
  await settle(60_000)
  expect(stretches()).toEqual(['00:00-00:30', '00:00-01:00', '01:00-01:10', '01:10-01:15'])
})

test('a viewer who joined the last bag hears nothing of the next one', async () => {
  answer({ '/lucky_bag/running': { ...bag, isJoin: true }, '/lucky_bag/detail': bag })
  const { view } = await enter()
  const next = { luckyBagId: 5, condition: 2, duration: 5 }
  // Bag 2 was joined, so its draw loads the detail. Bag 5 doesn't inherit that, and its draw must
  // load nothing.
  await view.updateLucklyBag({ ...next, luckyBagId: 2, state: 2 })
  await view.updateLucklyBag({ ...next, state: 1 })
  await view.updateLucklyBag({ ...next, state: 2 })
  await settle()
  expect(sentData('/lucky_bag/detail')).toMatchObject([{ luckyBagId: '2' }])
})

test.each([
  [true, '点赞成功，请在直播间等待开奖'],
  [false, undefined],
])('a like for the bag that is sent: %s', async (isSent, expected) => {
  answer({ '/lucky_bag/running': bag, '/lucky_bag/detail': bag })
  actions.doLike.mockResolvedValue(isSent)
  await enter()
  await tapIcon('福袋')
  await tap('去点赞 参与抽奖')
  expect(toast() || undefined).toBe(expected)
})

test('the wheel stops on the drawn prize, also when it is opened again while turning', async () => {
  answer({ '/live/lottery': wheel, '/lottery/turn': { success: true, award: awardList[3] } })
  const { view } = await enter()
  await tapIcon('转盘')
  await tap('还剩2次')
  // The second tap meets a draw under way: it gets a toast and sends no request.
  await tap('还剩2次')
  expect([toast(), sentData('/lottery/turn').length]).toEqual(['抽奖中...', 1])
  await settle(1000)
  view.openGame('wheel')
  // With the second above this makes 4100 ms: 100 ms before the wheel starts and 4000 ms of
  // turning. Opening the popup in between must not set the angle back.
  await settle(3100)
  const degrees = Number(/[\d.]+/.exec(element('.live-prize-wheel ol').style.transform)![0])
  // D has index 3, so the wheel stops at 1800 + 22.5 + 5 × 45 = 2047.5 degrees. Adding 3 × 45 −
  // 22.5 gives 2160, which is six full turns.
  expect((degrees + 3 * 45 - 22.5) % 360).toBe(0)
  expect(text('.live-game-card')).toMatch(/恭喜获得\s*D/)
})

test('a new chance is a toast before the start, then opens the wheel, but not over the bag', async () => {
  answer({ '/live/lottery': wheel, '/lucky_bag/running': bag, '/lucky_bag/detail': bag })
  const { view } = await enter()
  view.updateLotteryData({ id: 1, status: 15, startTime: at('09:00') })
  view.addLotteryChance(2)
  expect(toast()).toBe('已获取2次转盘抽奖机会')

  view.updateLotteryData({ id: 1, status: 20 })
  await tapIcon('福袋')
  // The bag's popup is open, so this chance must change nothing; the same call after closing it
  // opens the wheel.
  view.addLotteryChance(1)
  await tap('关闭')
  expect(screen()).not.toContain('还剩')
  view.addLotteryChance(1)
  await settle()
  expect(screen()).toContain('还剩2次')
})

test('the rain resends a failed participation, and a failed result stops the flip', async () => {
  answer('/get_packet_rain_detail', rain)
  const { view } = await enter()
  // Without the qualification, the start event below would remove the rain instead of opening it.
  view.updateRedRainJoin({ isQualification: true })
  view.updateRedBagData({ redPacketRainId: 3, state: 1 })
  await settle()
  // The detail has been loaded by now; these are the three seconds of the countdown, after which
  // the packet can be tapped.
  await settle(3000)
  answerOnce('/join_packet_rain', refusal('繁忙'))
  // The first tap sends a count of 1 and is refused, the second sends 2 and succeeds, and the last
  // two only count.
  for (let count = 0; count < 4; count++) await tap('抢红包')
  expect(sentData('/join_packet_rain')).toMatchObject([{ likeNum: '1' }, { likeNum: '2' }])

  answerOnce('/get_packet_rain_detail', refusal('繁忙'))
  view.updateRedBagData({ redPacketRainId: 3, state: 2 })
  await settle()
  expect(elements('.is-flipping')).toEqual([])
  // The retry loads in the 'end' mode again, so the result shows only after another second of
  // flipping.
  answer('/get_packet_rain_detail', { ...rain, state: 2, isJoin: true, isWin: true, points: 50 })
  await tap('点击重新加载')
  await settle(1000)
  expect(screen()).toContain('50 积分')
})

test('a watch gift is reported when its time is up, and a double tap receives it once', async () => {
  answer('/watch_gift/running', { id: 4, watchDuration: 50, awards: [award] })
  const { view } = await enter()
  // Nothing is due after 9 s, but the report is out by 10.5 s. That fits an award for one minute
  // of which 50 s have been watched.
  await settle(9000)
  expect(sentData('/watch_report')).toEqual([])
  await settle(1500)
  expect(sentData('/watch_report')).toMatchObject([{ awardId: '9' }])

  answer('/watch_gift/running', { id: 4, awards: [{ ...award, awardState: 1 }] })
  await view.updateWatchGift()
  await tapIcon('观看有礼')
  // The answer is held back so that the second tap falls while the first request is still pending.
  const release = holdAnswer('/receive_award')
  const receive = button('立即领取')
  await tap(receive)
  await settle(1500)
  await tap(receive)
  await release(true)
  await tap('立即下单')
  expect(sentData('/receive_award')).toHaveLength(1)
  // No arguments means all of the room's goods, not a selection.
  expect(actions.showGoods).toHaveBeenCalledWith()
})

test('a tap on a game asks for a login again after an expired one was dismissed', async () => {
  answer('/lucky_bag/running', bag)
  await enter()
  // Just one request gets this answer, so the second tap has to reach the login page without it.
  answerOnce('/lucky_bag/detail', rawAnswer({ code: 500101 }))
  await tapIcon('福袋')
  back(1, 'system')
  await settle()
  await tapIcon('福袋')
  expect(addresses().at(-1)).toContain('/sp-user/user/login')
})
