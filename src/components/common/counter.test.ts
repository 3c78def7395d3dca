import { createApp, h, nextTick, shallowReactive } from 'vue'
import type { App } from 'vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { Page } from '@/kit/pages/page'
import { requestHooks } from '@/utils/init-hooks'
import type { Period } from './use-count-down'
import Counter from './counter.vue'

const now = Date.UTC(2024, 4, 6, 12)
const [second, hour, day] = [1000, 3_600_000, 86_400_000]

let app: App

const onFinish = vi.fn()
const page = new Page('/pages/x', { path: '/pages/x', window: {} })
const Host = {
  props: ['page'],
  render: (host: { $slots: { default(): unknown } }) => host.$slots.default(),
}

const later = (start: number, end: number): Period => ({
  startTime: now + start,
  endTime: now + end,
})

function show(timeInfo: Period | undefined, looks = {}) {
  const props = shallowReactive({ ...looks, timeInfo, onFinish })
  app = createApp({ render: () => h(Host, { page }, () => h(Counter, props)) })
  installFramework(app, { hooks: requestHooks })
  const root = document.createElement('div')
  app.mount(root)
  return { props, text: () => root.textContent }
}

async function pass(milliseconds: number) {
  vi.advanceTimersByTime(milliseconds)
  await nextTick()
}

beforeEach(() => {
  vi.useFakeTimers({ now })
  onFinish.mockClear()
  page.visible = true
})

afterEach(() => app.unmount())

const twoDays = 2 * day + 3 * hour + 245 * second

test.each<[string, Period | undefined, object?]>([
  ['距开始2天03:04:05', later(twoDays, 3 * day)],
  ['2天03:04:05', later(twoDays, 3 * day), { outTime: true }],
  ['距结束00:00:09', later(-hour, 9 * second), { outTime: true, showLable: true }],
  ['仅剩00:00:09', later(9 * second, hour), { label: '仅剩', styleType: '1' }],
  ['距结束00:00:00', later(-hour, -second)],
  ['距开始01:00:00', { startTime: '2024-05-06 21:00:00', endTime: '2024-05-07 21:00:00' }],
  ['距结束01:00:00', { startTime: null, endTime: '2024-05-06 21:00:00' }],
  ['', undefined],
])('shows %s', (text, period, looks) => {
  expect(show(period, looks).text()).toBe(text)
})

test('each end is told when it arrives, and after the last nothing ticks any more', async () => {
  const { text } = show(later(1400, 3400))
  await pass(1000)
  expect(text()).toBe('距开始00:00:00')
  await pass(399)
  expect(onFinish).not.toHaveBeenCalled()
  await pass(1)
  expect(onFinish).toHaveBeenCalledTimes(1)
  await pass(600)
  expect(text()).toBe('距结束00:00:01')
  await pass(1400)
  expect(onFinish).toHaveBeenCalledTimes(2)
  await pass(9000)
  expect(text()).toBe('距结束00:00:00')
  expect(onFinish).toHaveBeenCalledTimes(2)
  expect(vi.getTimerCount()).toBe(1) // the server's clock
})

test('a hidden page costs no ticks and hears of what it missed when it shows again', async () => {
  const { text } = show(later(2000, hour))
  page.visible = false
  await nextTick()
  expect(vi.getTimerCount()).toBe(1)
  await pass(10 * second)
  expect(onFinish).not.toHaveBeenCalled()
  page.visible = true
  await nextTick()
  await nextTick()
  expect(text()).toBe('距结束00:59:50')
  expect(onFinish).toHaveBeenCalledTimes(1)
  app.unmount()
  expect(vi.getTimerCount()).toBe(1)
})

test('only another period starts the count-down over', async () => {
  const { text, props } = show(later(-hour, 10 * second))
  await pass(500)
  props.timeInfo = later(-hour, 10 * second)
  await pass(500)
  expect(text()).toBe('距结束00:00:09')
  props.timeInfo = later(-hour, 20 * second)
  await nextTick()
  await nextTick()
  expect(text()).toBe('距结束00:00:19')
})
