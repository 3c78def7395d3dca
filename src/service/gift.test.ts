/*
 * Covers the conversion of expiry times in `getGiftList` against a stubbed response.
 */
import { answer, logIn } from '@tests/support'
import { expect, test } from 'vitest'
import { serverClock } from '@/utils/server-time'
import { getGiftList } from './gift'

test('the list of gifts turns expiry times into seconds left', async () => {
  logIn()
  // One time ahead, one past, and two falsy values that `&&=` leaves untouched; 90,500 ms ahead
  // becomes 90.5.
  const times = [serverClock.time + 90_500, serverClock.time - 4000, 0, undefined]
  answer('/gift/list', { list: times.map((estimateExpireTime) => ({ estimateExpireTime })) })
  const page = await getGiftList({ state: 0, pk: '' })
  expect(page!.list.map((gift) => gift.estimateExpireTime)).toEqual([90.5, -4, 0, undefined])
})
