/*
 * Checks the feed's small decorations against their edge cases. The barrage and strip functions
 * are called directly, while the notice and the unread dot are mounted with a prepared server
 * answer. Those two are judged by the pages opened, the requests sent and the dots rendered.
 */
import { addresses, answer, elements, logIn, mount, sent, settle, tap } from '@tests/support'
import { expect, test } from 'vitest'
import { bus } from '@/kit/bus'
import { fillBullets, stripPeriod } from './decorations'
import HomeNotice from './home-notice.vue'
import { defaultStyle } from './home-style'
import UnreadDot from './unread-dot.vue'

// Twenty entries come out of three letters as six full rounds and "ab"; twenty-five letters are
// cut after "t".
test.each([
  ['', ''],
  ['abc', 'abcabcabcabcabcabcab'],
  ['abcdefghijklmnopqrstuvwxy', 'abcdefghijklmnopqrst'],
])('the barrage of "%s" is "%s"', (entries, shown) => {
  expect(fillBullets([...entries]).join('')).toBe(shown)
})

// Empty and "0" both fall back to 10, and 30 is capped at 20. A fraction or a negative number
// leaves the strip still.
test.each([
  ['', 10],
  ['0', 10],
  ['5', 5],
  [30, 20],
  [2.5, 0],
  [-3, 0],
])('a strip time of "%s" gives a period of %d', (time, period) => {
  expect(stripPeriod(time)).toBe(period)
})

test('the notice opens the announcement in view, and nothing while it has none', async () => {
  answer('platform_list', {
    list: [
      { id: 4, title: '保价' },
      { id: 5, title: '发货' },
    ],
  })
  mount(HomeNotice, { props: { homeStyle: defaultStyle } })
  await tap('这就去了解')
  await settle(3 * 3000)
  await tap('这就去了解')
  // One address for two taps: the first tap had no announcement to open.
  expect(addresses()).toEqual(['/sp-user/message/plat-detail?id=5'])
})

test.each([
  [true, 1],
  [false, 0],
])('with letters shown %s, unread ones make %d dots', async (isShow, dots) => {
  const count = () => elements('.home-unread-dot').length
  answer('whether/show', { isShow, unreadNum: 3 })
  mount(UnreadDot)
  await settle()
  expect(sent('whether/show')).toEqual([])
  logIn()
  await settle()
  expect(count()).toBe(dots)

  bus.emit('friends-unread', 0)
  await settle()
  expect(count()).toBe(0)
  // This dot appears in both rows, so it doesn't depend on `isShow`.
  bus.emit('qiyukf-unread', 2)
  await settle()
  expect(count()).toBe(1)
})
