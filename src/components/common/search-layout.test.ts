import { nextTick } from 'vue'
import { expect, test } from 'vitest'
import SearchLayout from './search-layout.vue'
import { showControl } from './test-control'

const show = (props: object) =>
  showControl(SearchLayout, { props: { placeholder: '输入产品名称', ...props } })

test.each([
  [{ value: '包' }, '搜索', [['search']]],
  [{ value: '包' }, '清空', [['input', ''], ['search']]],
  [{ clickOnly: true }, '搜索', [['click']]],
  [{ clickOnly: true, hideBtn: true }, '输入产品名称', [['click']]],
])('with %o a tap on %s', async (props, button, events) => {
  const { tap, told } = show(props)
  await tap(button)
  expect(told).toEqual(events)
})

test('every change of the keyword is told once, typed or set', async () => {
  const { root, props, told } = show({ focus: true })
  const input = root.querySelector('input')!
  expect(document.activeElement).toBe(input)
  input.value = '包'
  input.dispatchEvent(new Event('input'))
  await nextTick()
  props.value = '围巾'
  await nextTick()
  expect(input.value).toBe('围巾')
  root.querySelector('form')!.requestSubmit()
  expect(told).toEqual([['input', '包'], ['input', '围巾'], ['search']])
})
