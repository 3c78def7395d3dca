/*
 * Follows one activity through its phases by moving the time on: it starts 5 s and ends 20 s after
 * opening, so the steps to 10 s and 22 s land in the running and the ended phase.
 */
import { answer, openPage, settle, text } from '@tests/support'
import { expect, test } from 'vitest'
import { serverClock } from '@/utils/server-time'
import Promotion from '../promotion.vue'

const inSeconds = (seconds: number) => serverClock.time + seconds * 1000

test('the activity, whose id stays one segment, counts down to its start, and then to its end', async () => {
  answer('/detail/..%2F1', { state: 10, startTime: inSeconds(5), endTime: inSeconds(20) })
  await openPage(Promotion, '/sp-marketing/product/promotion?id=../1')
  expect(text()).toContain('距开始')
  await settle(10_000)
  expect(text()).toContain('距结束')
  await settle(12_000)
  expect(text()).toContain('活动已结束')
})
