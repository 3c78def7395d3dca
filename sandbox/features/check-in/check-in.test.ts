/*
 * Checks the check-in endpoints through a client, from refusals to rewards, with the clock set to
 * noon in the shop's zone. Noon lies inside a whole-day window but outside campaign 4's window of
 * 6 to 9.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { day } from '../../durations.ts'
import { createClient } from '../../gateway/test-client.ts'
import { moveClock, now } from '../../world.ts'
import { ordersOf } from '../orders/book.ts'

// Setting the system time mocks the clock, which would otherwise stay mocked in later tests.
afterEach(() => vi.useRealTimers())

function startAtNoon() {
  vi.setSystemTime('2030-04-13T12:00:00+08:00')
  const { world, send, logIn } = createClient()
  logIn()
  const post = (name: string, fields: object) =>
    send(`POST /pym-activity/api/auth/crowd_clock/${name}`, fields)
  const checkIn = (id: number, values = ['喝茶', 'a.png']) => post('submit', { id, values }).msg
  return { world, post, checkIn }
}

test.each([
  [4, '不在打卡时间内'],
  [5, '不在参与范围内'],
  [6, '不在参与范围内'],
  [7, '不在打卡时间内'],
  [10, '打卡活动已结束'],
  [11, '未满足打卡条件'],
])('campaign %i refuses a member at noon', (id, message) => {
  expect(startAtNoon().checkIn(id)).toBe(message)
})

test('a day counts once, also after its note is deleted', () => {
  const { world, post, checkIn } = startAtNoon()
  expect([checkIn(1, ['喝茶', '']), checkIn(1)]).toEqual(['打卡信息不完整', undefined])
  // There are 18 sample check-ins, so the new one has id 19; check-in 1 is another member's.
  expect([post('delete', { id: 1 }).code, post('delete', { id: 19 }).code]).toEqual([500, 0])
  expect(checkIn(1)).toBe('今天已经打过卡了')
  moveClock(world, day)
  checkIn(1)
  // Two check-ins reach the prize for one but not that for three, hence just reward 1 * 100 + 1.
  expect(post('get/info', { id: 1 }).data).toMatchObject({ clockCount: 2, rewardIds: [101] })
})

test('a paid order and a long enough visit meet the conditions', () => {
  const { world, post, checkIn } = startAtNoon()
  const conditions = () => post('get/submit_condition', { id: 2 }).data
  post('report/event_browse_page', { clockId: 2, conditionTime: 4 })
  expect(conditions()).toEqual({ orderQty: false, browsePage: false, productBuy: false })

  post('report/event_browse_page', { clockId: 2, conditionTime: 5 })
  // Moves paid orders past the campaign's start and leaves unpaid ones unpaid.
  for (const order of ordersOf(world, 6021)) order.payTime &&= now(world)
  expect(checkIn(2)).toBeUndefined()
})
