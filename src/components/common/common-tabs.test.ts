import { nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import CommonTabs from './common-tabs.vue'
import { showControl } from './test-control'

const tabs = [{ name: '全部' }, { name: '待付款' }, { name: '待收货' }, { name: '已完成' }]

const show = (props: object = {}) =>
  showControl(CommonTabs, { props: { tabs, field: 'name', ...props } })

beforeEach(() => void vi.useFakeTimers({ now: 0 }))

test.each([
  [
    'a run',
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
    'a tap after a run',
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
  const { tap, told } = show({ onChange: (index: number) => onChange(Date.now(), index) })
  for (const [time, index] of taps) {
    vi.advanceTimersByTime(time! - Date.now())
    await tap(tabs[index!]!.name)
  }
  vi.advanceTimersByTime(5000)
  expect(onChange.mock.calls).toEqual(reports)
  expect(told).toEqual(reports.map(([, index]) => ['input', index]))
})

test('the page moves the choice without an event, the arrow keys move it in a circle', async () => {
  const { root, props, told } = show({ tabs: ['a', 'b', 'c'], value: 1 })
  const chosen = () => root.querySelector('[aria-selected=true]')!.textContent.trim()
  const bar = () => parseFloat(root.querySelector<HTMLElement>('.common-tabs-bar')!.style.left)
  expect([chosen(), bar()]).toEqual(['b', 50])
  props.value = 2
  await nextTick()
  expect([chosen(), bar()]).toEqual(['c', expect.closeTo(83.33)])
  expect(told).toEqual([])

  const right = new KeyboardEvent('keydown', { key: 'ArrowRight', bubbles: true })
  root.querySelector('[aria-selected=true]')!.dispatchEvent(right)
  await nextTick()
  expect([chosen(), bar()]).toEqual(['a', expect.closeTo(16.67)])
  expect(document.activeElement!.textContent.trim()).toBe('a')
})
