/*
 * Checks that logging out removes the unread dot.
 */
import { expect, test } from 'vitest'
import { answer, elements, logIn, mount, settle } from '@tests/support'
import { logout } from '@/service/user'
import UnreadDot from './unread-dot.vue'

test("one user's unread letters are not shown after they have left", async () => {
  logIn()
  answer('/whether/show', { isShow: true, unreadNum: 3 })
  mount(UnreadDot)
  await settle()
  // Without this, the last check would also pass if no dot had ever appeared.
  expect(elements('[aria-label="有未读消息"]')).toHaveLength(1)
  await logout()
  await settle()
  expect(elements('[aria-label="有未读消息"]')).toEqual([])
})
