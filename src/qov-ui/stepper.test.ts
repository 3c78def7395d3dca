/*
 * Changes a stepper that starts at 5, by button or by typing, and checks that the model and the
 * input agree on the result.
 */
import { expect, test } from 'vitest'
import { field, mount, settle, tap } from '@tests/support'
import QovStepper from './stepper.vue'

// A number taps a button and only its sign counts: 1 with step 2 gives 7. Text is typed: "1" with
// min 3 becomes 3 without a `belowMin`.
test.each<[string | number, object, number, number]>([
  [-1, {}, 4, 0],
  [-1, { min: 5 }, 5, 1],
  [1, { max: 5 }, 5, 0],
  [1, { step: 2 }, 7, 0],
  ['12', {}, 12, 0],
  ['12', { max: 9 }, 9, 0],
  ['1', { min: 3 }, 3, 0],
  ['0', {}, 1, 0],
  ['', {}, 5, 0],
  ['七', {}, 5, 0],
  ['1000000', {}, 999999, 0],
])('from 5 by %j with %o', async (change, limits, result, belowMinCount) => {
  const { props, emitted } = mount(QovStepper, { props: { value: 5, ...limits } })
  const input = field('数量')
  if (typeof change === 'string') {
    input.value = change
    input.dispatchEvent(new Event('change'))
    await settle()
  } else {
    await tap(change < 0 ? '减少' : '增加')
  }
  expect([props.value, input.value]).toEqual([result, String(result)])
  expect(emitted.filter(([event]) => event === 'belowMin')).toHaveLength(belowMinCount)
})
