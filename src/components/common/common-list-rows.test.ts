import { createApp, nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import CommonListRows from './common-list-rows.vue'

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index)

test('a new page of the list draws only the blocks that it changes', async () => {
  const draw = vi.fn((rows: number[]) => rows.join())
  const root = document.createElement('div')
  const page = createApp({
    components: { CommonListRows },
    data: () => ({ rows: numbers(30) }),
    methods: { draw },
    template:
      '<CommonListRows v-slot="block" :rows="rows">{{ draw(block.rows) }},</CommonListRows>',
  }).mount(root) as unknown as { rows: number[] }
  expect(draw).toHaveBeenCalledTimes(3)

  page.rows = numbers(40)
  await nextTick()
  expect(draw).toHaveBeenCalledTimes(5)
  expect(root.textContent).toBe(`${numbers(40)},`)
})
