import { createApp, h } from 'vue'
import { expect, test, vi } from 'vitest'
import QovIcon from './icon.vue'
import './icon/glyphs'

test('known names are drawn, unknown ones stay empty', async () => {
  const names = ['a-shouye02x', 'yiqiangguang', 'a-new2x', 'constructor', '']
  const root = document.createElement('div')
  createApp({ render: () => names.map((name) => h(QovIcon, { name })) }).mount(root)
  await vi.waitFor(() => expect(root.querySelector('svg')).not.toBeNull())
  expect([...root.children].map(({ childElementCount }) => childElementCount)).toEqual([
    1, 1, 0, 0, 0,
  ])
})
