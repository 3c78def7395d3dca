/*
 * Checks `ActiveIndex` with one time slot, where it counts down, and with three, where it shows
 * tabs. The layout sizes are set by hand, so the scroll position can be worked out exactly.
 */
import { buttons, mount, tap } from '@tests/support'
import { expect, test } from 'vitest'
import type { SeckillTag } from '@/service/home'
import { serverClock } from '@/utils/server-time'
import ActiveIndex from './active-index.vue'
import { defaultStyle } from './home-style'

/**
 * The ids are 10, 11 and 12, so an emitted id can't be mistaken for an index.
 */
const tags = ['08:00', '10:00', '12:00'].map((tagName, index): SeckillTag => ({
  id: 10 + index,
  tagName,
  status: 20,
  startTime: `2030-05-01 ${tagName}:00`,
  endTime: '2030-05-01 23:00:00',
}))

const show = (count: number) =>
  mount(ActiveIndex, {
    props: { tags: tags.slice(0, count), currentTagIdx: 1, homeStyle: defaultStyle },
  })

test('a single slot shows a count-down instead of tabs', () => {
  // One hour before the slot's 08:00, which is read as UTC+8.
  serverClock.time = Date.parse('2030-05-01T07:00:00+08:00')
  const { root } = show(1)
  expect(buttons(root)).toEqual([])
  expect(root.textContent.replace(/\s/g, '')).toBe('08:00距开始01:00:00')
})

test('a tapped tab is centred; only a change of slot is emitted', async () => {
  const { root, emitted, view } = show(3)
  const row = root.querySelector('.home-active-index-row')!
  Object.defineProperty(row, 'clientWidth', { value: 200 })
  Object.defineProperties(row.children[2], {
    offsetLeft: { value: 300 },
    offsetWidth: { value: 100 },
  })

  // This tab is already the current one, as `currentTagIdx` is 1.
  await tap('10:00')
  expect(emitted).toEqual([])
  await tap('12:00')
  expect(emitted).toEqual([['chose', 12, 2]])
  // The tab's middle is at 300 + 100 / 2 = 350; half of the row's 200 before it gives 250.
  expect(row.scrollLeft).toBe(250)

  // `currentTagIdx` is still 1, because the parent hasn't followed the event. The call therefore
  // scrolls back but emits nothing.
  view.choseItem(tags[1]!, 1)
  expect(row.scrollLeft).not.toBe(250)
  expect(emitted).toHaveLength(1)
})
