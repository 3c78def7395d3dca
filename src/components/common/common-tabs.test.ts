/*
 * Checks when the tabs report a choice, and how `value` and the arrow keys move the selection, the
 * bar and the focus.
 */
import { expect, test, vi } from 'vitest'
import { mount, settle, tap } from '@tests/support'
import CommonTabs from './common-tabs.vue'

const tabs = [{ name: '全部' }, { name: '待付款' }, { name: '待收货' }, { name: '已完成' }]

const show = (props: object = {}) => mount(CommonTabs, { props: { tabs, field: 'name', ...props } })

// Pairs are a time in milliseconds and a tab index, first for taps, then for reports. A tap is
// reported at once unless another came less than 500 before it; then it waits 500, and a newer tap
// replaces it. So 200 is dropped and 400 is reported at 900, while a tap at 1000 follows 499 by
// 501 and needs no wait.
test.each([
  [
    'quick taps',
    [
      [0, 1],
      [200, 2],
      [400, 3],
    ],
    [
      [0, 1],
      [900, 3],
    ],
  ],
  [
    'slow taps',
    [
      [0, 1],
      [600, 2],
    ],
    [
      [0, 1],
      [600, 2],
    ],
  ],
  ['a tap on the chosen tab', [[0, 0]], [[0, 0]]],
  [
    'a tap after quick taps',
    [
      [0, 1],
      [499, 2],
      [1000, 3],
    ],
    [
      [0, 1],
      [999, 2],
      [1000, 3],
    ],
  ],
])('%s', async (_name, taps, reports) => {
  const onChange = vi.fn()
  const start = performance.now()
  const elapsed = () => performance.now() - start
  const { emitted } = show({ onChange: (index: number) => onChange(elapsed(), index) })
  for (const [time, index] of taps) {
    // Waits only for the time still missing, since the taps are given from the start.
    await settle(time! - elapsed())
    await tap(tabs[index!]!.name)
  }
  // Leaves time for a surplus late report to show up.
  await settle(5000)
  expect(onChange.mock.calls).toEqual(reports)
  expect(emitted).toEqual(reports.map(([, index]) => ['input', index]))
})

test('`value` selects a tab without an event, and the arrow keys wrap around', async () => {
  const { root, props, emitted } = show({ tabs: ['a', 'b', 'c'], value: 1 })
  const chosen = () => root.querySelector('[aria-selected=true]')!.textContent.trim()
  const bar = () => root.querySelector<HTMLElement>('.common-tabs-bar')!.style.transform
  expect([chosen(), bar()]).toEqual(['b', 'translateX(100%)'])
  props.value = 2
  await settle()
  expect([chosen(), bar()]).toEqual(['c', 'translateX(200%)'])
  expect(emitted).toEqual([])

  // The last tab is chosen here, so the right arrow has to wrap to the first.
  const right = new KeyboardEvent('keydown', { key: 'ArrowRight', bubbles: true })
  root.querySelector('[aria-selected=true]')!.dispatchEvent(right)
  await settle()
  expect([chosen(), bar()]).toEqual(['a', 'translateX(0%)'])
  expect(document.activeElement!.textContent.trim()).toBe('a')
})
