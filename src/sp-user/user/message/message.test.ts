/*
 * Opens the message centre while one of its requests is refused, and checks that the row badges
 * show the counts from the answers and later from bus events.
 */
import { expect, test } from 'vitest'
import { answer, logIn, openPage, refusal, settle, texts } from '@tests/support'
import { bus } from '@/kit/bus'
import CentrePage from '../message.vue'

test('the centre survives a failed check, and its badges follow the counts', async () => {
  logIn()
  answer('/check_dietician', refusal())
  answer('/whether/show', { isShow: true, unreadNum: 4 })
  answer('/message/center', { im: { nums: 0 }, system: { nums: 2 }, aftersales: null })
  await openPage(CentrePage)
  bus.emit('qiyukf-unread', 3)
  await settle()
  const rows = () => texts('.centre-entry').map((row) => row.replace(/\s/g, ''))
  expect(rows()).toEqual(['在线客服3', '系统通知2', '售后消息', '平台公告', '小伙伴来信4'])

  // A count of 0 leaves the bare label, without a "0" behind it.
  bus.emit('friends-unread', 0)
  await settle()
  expect(rows().at(-1)).toBe('小伙伴来信')
})
