import { createApp, nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { installEvents } from '@/utils/mixins/events'
import HeadTips from './head-tips.vue'

test('the first of two questions decides when the banner goes', async () => {
  vi.useFakeTimers()
  const root = document.createElement('div')
  const app = createApp(HeadTips)
  installEvents(app)
  app.mount(root)
  const pass = async (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds)
    await nextTick()
    return root.querySelector('.head-tips:not(.fade-leave-active)') !== null
  }

  bus.emit('toastHeadTips')
  expect(await pass(3000)).toBe(true)
  bus.emit('toastHeadTips')
  expect(await pass(1999)).toBe(true)
  expect(await pass(1)).toBe(false)
})
