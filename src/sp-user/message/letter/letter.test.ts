/*
 * Opens the letters page with three letters and checks their time headings and the unread count
 * sent over the bus.
 */
import { expect, test, vi } from 'vitest'
import { answer, logIn, openPage, texts } from '@tests/support'
import { bus } from '@/kit/bus'
import LetterPage from '../letter.vue'

test('letters of one time share a heading, and opening them clears the badge', async () => {
  logIn()
  const onCount = vi.fn()
  bus.on('friends-unread', onCount)
  const list = ['10:00', '10:00', '09:00'].map((createTime) => ({ createTime }))
  answer('/message/page', { list })
  await openPage(LetterPage)
  // The two letters of 10:00 share one heading.
  expect(texts('time')).toEqual(['10:00', '09:00'])
  expect(onCount.mock.calls).toEqual([[0]])
})
