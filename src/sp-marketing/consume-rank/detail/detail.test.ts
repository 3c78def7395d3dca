/*
 * Checks the podium of a ranking and the time left, which runs out while the page is open.
 */
import { answer, logIn, openPage, settle, text, texts } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { serverClock } from '@/utils/server-time'
import Detail from '../detail.vue'

beforeEach(() => logIn())

// Two ranks make no podium; of five, the first three stand as 2, 1, 3, with the winner in the
// middle.
test.each([
  [2, []],
  [5, ['2', '1', '3']],
])('a ranking of %i has the podium %j, and its time runs out', async (length, podium) => {
  // The end is a minute ahead, so the wait of 62 seconds passes it.
  answer('/getbyid', { id: 1, status: 20, endTime: serverClock.time + 60_000 })
  answer(
    '/ranking_list',
    Array.from({ length }, (_, index) => ({ ranking: index + 1 })),
  )
  await openPage(Detail, '/sp-marketing/consume-rank/detail?id=1')
  expect(texts('.campaign-medal')).toEqual(podium)
  expect(text('.rank-shopping-card')).toContain('距结束')
  await settle(62_000)
  expect(text('.rank-shopping-card')).toContain('已结束')
})
