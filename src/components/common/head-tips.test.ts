/*
 * Checks how long the banner stays after a `toastHeadTips` event.
 */
import { expect, test } from 'vitest'
import { bus } from '@/kit/bus'
import { elements, mount, settle } from '@tests/support'
import HeadTips from './head-tips.vue'

test('a second event does not prolong the banner', async () => {
  mount(HeadTips)
  const isShownAfter = async (milliseconds: number) => {
    await settle(milliseconds)
    return elements('.head-tips').length > 0
  }

  bus.emit('toastHeadTips')
  expect(await isShownAfter(3000)).toBe(true)
  bus.emit('toastHeadTips')
  // 3000 + 1999 = 4999 ms after the first event it still shows, and at 5000 it is gone; counted
  // from the second event it would stay until 8000.
  expect(await isShownAfter(1999)).toBe(true)
  expect(await isShownAfter(1)).toBe(false)
})
