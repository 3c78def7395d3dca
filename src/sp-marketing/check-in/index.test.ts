/*
 * Follows one open page across midnight: the first tap is refused for 1 May, the second checks in
 * for 2 May.
 */
import { answer, logIn, openPage, sentData, settle, tap, text, toast } from '@tests/support'
import { expect, test, vi } from 'vitest'
import { startServerClock } from '@/utils/server-time'
import CheckIn from './index.vue'

test('a page that stays open overnight lets the user check in again', async () => {
  // Two minutes before midnight, and still inside the window that closes at 23:59.
  vi.setSystemTime('2030-05-01T23:58:00+08:00')
  startServerClock()
  logIn()
  answer('/crowd_clock/get', {
    id: 3,
    status: 20,
    endTime: '2099-01-01 00:00:00',
    clockStartTime: [0, 0],
    clockEndTime: [23, 59],
  })
  answer('/get/rewards', [])
  // A null count must show as 0 days.
  answer('/get/info', { clocked: true, clockCount: null })
  await openPage(CheckIn, '/sp-marketing/check-in/index?id=3')
  expect(text()).toContain('已累计打卡0天')
  await tap('去打卡')
  expect(toast()).toBe('您本日已经提交打卡成功了哦~')

  answer('/get/info', { clocked: false })
  // Five minutes later it is 00:03 on the next day.
  await settle(5 * 60_000)
  await tap('去打卡')
  // Exactly one submission, so the refused tap sent nothing.
  expect(sentData('/crowd_clock/submit')).toHaveLength(1)
})
