import { createApp, h, nextTick, ref } from 'vue'
import { expect, test } from 'vitest'
import QovStepper from './stepper.vue'

test.each<[string | number, object, number, number]>([
  [-1, {}, 4, 0],
  [-1, { min: 5 }, 5, 1],
  [1, { max: 5 }, 5, 0],
  [1, { step: 2 }, 7, 0],
  ['12', {}, 12, 0],
  ['12', { max: 9 }, 9, 0],
  ['1', { min: 3 }, 3, 0],
  ['', {}, 5, 0],
  ['七', {}, 5, 0],
  ['1000000', {}, 999999, 0],
])('from 5 by %j with %o', async (change, limits, result, belowMinCount) => {
  const root = document.body.appendChild(document.createElement('div'))
  const [amount, below] = [ref(5), ref(0)]
  const onInput = (value: number) => (amount.value = value)
  const onBelowMin = () => below.value++
  createApp({
    render: () => h(QovStepper, { value: amount.value, ...limits, onInput, onBelowMin }),
  }).mount(root)
  const field = root.querySelector('input')!
  if (typeof change === 'string') {
    field.value = change
    field.dispatchEvent(new Event('change'))
  } else {
    root.querySelectorAll('button')[change < 0 ? 0 : 1]!.click()
  }
  await nextTick()
  expect([amount.value, field.value, below.value]).toEqual([result, String(result), belowMinCount])
})
