/*
 * Tests two small product page notices: the guarantee popup, where one entry is a link, and the
 * line toast, whose hiding time is counted from the first notice.
 */
import { expect, test } from 'vitest'
import { addresses, buttons, mount, settle, tap, text } from '@tests/support'
import GuarantPopup from './guarant-popup.vue'
import LineToast from './line-toast.vue'

test('only the points guarantee links to rules', async () => {
  mount(GuarantPopup).view.show([
    { id: 1, title: '正品保障', content: '假一赔十' },
    { id: 39, title: '得积分' },
  ])
  await settle()
  expect(buttons()).toEqual(['关闭', '得积分', '确定'])
  await tap('得积分')
  expect(addresses()).toEqual(['/pages/richText/index?key=integral'])
})

test('the timer of an earlier notice also hides a later one', async () => {
  const { view } = mount(LineToast)
  const textAfter = async (time: number) => {
    await settle(time)
    return text('.product-line-toast')
  }
  view.show('一')
  expect(await textAfter(1000)).toBe('一')
  view.show('二')
  // At 1499 ms the second notice still shows; one millisecond later it goes, after only 500 ms of
  // its own.
  expect(await textAfter(499)).toBe('二')
  expect(await textAfter(1)).toBeUndefined()
})
