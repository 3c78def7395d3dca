/*
 * Checks the anchor page against canned answers: a load with a retry, following, and the way to
 * the login.
 */
import { expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import {
  addresses,
  answer,
  answerOnce,
  logIn,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import AnchorPage from './index.vue'

test('offers a retry after a failed load, cleans the profile, and follows and unfollows', async () => {
  logIn()
  const anchor = { id: 71, anchorName: '小鹿', anchorProfile: '<p>只试 回购色</p>\n' }
  answer('find_anchor_info', anchor)
  answer('find_live_preview', [{ id: 8, startTime: '2030-06-18 20:00:00' }])
  // Only the first load is refused; the retry gets the standing answer above.
  answerOnce('find_anchor_info', refusal('繁忙'))
  await openPage(AnchorPage, '/sp-live/anchor/index?anchorId=71')
  await settle()
  await tap('出错啦，点击重新加载')
  expect(text()).toMatch(/只试回购色.*06月18日\s+20:00开播/s)

  // The card is read again after the request, so its answer has to say "followed" by then for the
  // button to change.
  answer('find_anchor_info', { ...anchor, isFollowAnchor: 1 })
  await tap('关注')
  expect(toast()).toBe('关注成功')
  await settle(1000)
  await tap('已关注')
  expect(toast()).toBe('取消关注成功')
  expect(sentData('follow_anchor').map(({ type }) => Number(type))).toEqual([1, 0])
})

test('a tap on the follow button asks again for a cancelled login', async () => {
  await openPage(AnchorPage, '/sp-live/anchor/index?anchorId=71')
  await settle()
  // Dismisses the login, which leaves the anchor page alone on the stack.
  back()
  await settle()
  expect(addresses()).toHaveLength(1)
  await tap('关注')
  expect(addresses().at(-1)).toContain('/sp-user/user/login')
})
