import { afterEach, expect, it, vi } from 'vitest'
import type { MemberTask } from '@/service/task'
import { day } from '../../durations.ts'
import { startShopping } from '../../gateway/test-shopper.ts'
import { moveClock } from '../../world.ts'
import { markPaid } from '../orders/book.ts'
import { pointsOf } from '../points/book.ts'

afterEach(() => vi.useRealTimers())

const path = '/pym-moments/api/auth/member_tasks'

function start() {
  vi.setSystemTime('2030-04-13T12:00:00+08:00') // a Saturday
  const shop = startShopping()
  return {
    ...shop,
    report: (fields: object) => shop.send(`POST ${path}/complete/report`, fields),
    times: (taskId: number) =>
      (shop.send(`GET ${path}/detail`, { taskId }).data as MemberTask).completionTimes,
  }
}

it('pays a daily task once a day', () => {
  const { world, logIn, report } = start()
  logIn()
  const points = () => pointsOf(world, 6021).bonusPoints
  const browse = () => report({ matter: 5, busObj: 9 })
  browse()
  browse()
  expect(points()).toBe(322)
  moveClock(world, day)
  browse()
  expect(points()).toBe(324)
})

it('counts paid orders until Sunday', () => {
  const { world, order, request, times, points } = start()
  for (let count = 0; count < 3; count++) {
    markPaid(world, order({ ...request(131601, { nums: 2 }), totalAmt: '193.50' })[0]!)
  }
  expect(points()).toBe(5350)
  moveClock(world, day)
  expect(times(2)).toBe(3)
  moveClock(world, day)
  expect(times(2)).toBe(0)
})

it('counts one login a day', () => {
  const { world, logIn, times } = start()
  logIn()
  logIn()
  moveClock(world, day)
  logIn()
  expect(times(4)).toBe(2)
})

it('counts a share for the sharer when somebody else opens it', () => {
  const { logIn, report, times } = start()
  const openShare = () => report({ matter: 6, busObj: '{"type":1}', fromUid: 6022 })
  openShare()
  logIn()
  openShare()
  expect(times(5)).toBe(0)
  logIn('10000006022')
  expect(times(5)).toBe(4)
})
