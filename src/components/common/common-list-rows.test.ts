import { expect, test, vi } from 'vitest'
import { mount, settle } from '@tests/support'
import CommonListRows from './common-list-rows.vue'

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index)

test('appending a page renders only the blocks that change', async () => {
  const renderBlock = vi.fn((rows: number[]) => rows.join())
  const { root, view } = mount({
    components: { CommonListRows },
    data: () => ({ rows: numbers(30) }),
    methods: { renderBlock },
    template:
      '<CommonListRows v-slot="block" :rows="rows">{{ renderBlock(block.rows) }},</CommonListRows>',
  })
  expect(renderBlock).toHaveBeenCalledTimes(3)

  Object.assign(view, { rows: numbers(40) })
  await settle()
  expect(renderBlock).toHaveBeenCalledTimes(5)
  expect(root.textContent).toBe(`${numbers(40)},`)
})
