/*
 * Checks the events of `SearchLayout` as a search field and, with `clickOnly`, as a mere button
 * that leads elsewhere.
 */
import { expect, test } from 'vitest'
import { fill, mount, settle, tap } from '@tests/support'
import SearchLayout from './search-layout.vue'

const show = (props: object) =>
  mount(SearchLayout, { props: { placeholder: '输入产品名称', ...props } })

test.each([
  [{ value: '包' }, '搜索', [['search']]],
  [{ value: '包' }, '清空', [['input', ''], ['search']]],
  [{ clickOnly: true }, '搜索', [['click']]],
  [{ clickOnly: true, hideBtn: true }, '输入产品名称', [['click']]],
])('with %o a tap on %s', async (props, button, events) => {
  const { emitted } = show(props)
  await tap(button)
  expect(emitted).toEqual(events)
})

test('every change of the keyword is emitted once, whether typed or set', async () => {
  const { root, props, emitted } = show({ focus: true })
  const input = root.querySelector('input')!
  expect(document.activeElement).toBe(input)
  await fill(input, '包')
  props.value = '围巾'
  await settle()
  expect(input.value).toBe('围巾')
  // Submits the form as the enter key would. The keyword set from outside was emitted as well, so
  // a parent can rely on `input` alone.
  root.querySelector('form')!.requestSubmit()
  expect(emitted).toEqual([['input', '包'], ['input', '围巾'], ['search']])
})
