import { nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { showControl } from '@/components/common/test-control'
import GuarantPopup from './guarant-popup.vue'
import LineToast from './line-toast.vue'

test('only the points have rules to open', async () => {
  const $push = vi.fn()
  const { control, texts, tap } = showControl(GuarantPopup, { events: [], helpers: { $push } })
  const { show } = control as InstanceType<typeof GuarantPopup>
  show([
    { id: 1, title: '正品保障', content: '假一赔十' },
    { id: 39, title: '得积分' },
  ])
  await nextTick()
  expect(texts()).toEqual(['关闭', '得积分', '确定'])
  await tap('得积分')
  expect($push).toHaveBeenCalledWith('/pages/richText/index?key=integral')
})

test('the time of an earlier notice ends a later one too', async () => {
  vi.useFakeTimers()
  const { control, root } = showControl(LineToast, { events: [] })
  const { show } = control as InstanceType<typeof LineToast>
  const textAfter = async (time: number) => {
    await vi.advanceTimersByTimeAsync(time)
    return root.querySelector('p:not(.fade-leave-active)')?.textContent
  }
  show('一')
  expect(await textAfter(1000)).toBe('一')
  show('二')
  expect(await textAfter(499)).toBe('二')
  expect(await textAfter(1)).toBeUndefined()
})
