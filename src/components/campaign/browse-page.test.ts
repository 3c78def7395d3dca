/*
 * Checks a timed browsing task from its count-down to its report. Before each test a user logs in
 * and `goBrowse` starts a five-second task from a prepared answer; `settle` then lets the time
 * pass.
 */
import { answer, logIn, mount, openPage, sentData, settle, text } from '@tests/support'
import { beforeEach, expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import { getDetail } from '@/service/check-in'
import { goBrowse } from '@/service/check-in-browse'
import BrowsePage from './browse-page.vue'

beforeEach(async () => {
  logIn()
  const conditionPage = '{"_jumpTips":"商品详情：杯子"}'
  answer('/crowd_clock/get', { id: 7, conditionPage, conditionPageTimes: 5 })
  await goBrowse(await getDetail(7))
})

test('five seconds are reported once, on the sixth tick', async () => {
  mount(BrowsePage)
  await settle(1000)
  expect(text()).toContain('还剩4s')
  await settle(4000)
  expect(text()).toContain('已完成')
  // The display is done after five seconds, but the report leaves one tick later.
  expect(sentData('/event_browse_page')).toEqual([])

  // The page name is cut at the colon: '商品详情：杯子' is reported as '商品详情'.
  const report = { clockId: 7, conditionTime: 5, conditionPage: '{"_jumpTips":"商品详情"}' }
  await settle(1000)
  expect(sentData('/event_browse_page')).toEqual([report])
  // Further ticks must not report the same task again.
  await settle(5000)
  expect(sentData('/event_browse_page')).toHaveLength(1)
})

test('leaving early reports nothing, and the next page does not count', async () => {
  await openPage(BrowsePage, '/pages/index/nav')
  await settle(3000)
  expect(text()).toContain('还剩2s')
  // Going back with two seconds left ends the task, so even ten seconds on the next page show no
  // counter and send nothing.
  back()
  await settle()
  await openPage(BrowsePage, '/pages/index/nav')
  await settle(10_000)
  expect(text()).not.toMatch(/还剩|已完成/)
  expect(sentData('/event_browse_page')).toEqual([])
})
