/*
 * Draws icons by name: two known names give one svg each, while an unknown name, the inherited
 * property name `constructor` and an empty name give none.
 */
import { expect, test } from 'vitest'
import { mount, settle } from '@tests/support'
import QovIcon from './icon.vue'

test('known names are drawn, unknown ones stay empty', async () => {
  const names = ['a-shouye02x', 'yiqiangguang', 'a-new2x', 'constructor', '']
  const icons = names.map((name) => mount(QovIcon, { props: { name } }).root)
  await settle()
  expect(icons.map((icon) => icon.querySelectorAll('svg').length)).toEqual([1, 1, 0, 0, 0])
})
