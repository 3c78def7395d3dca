/*
 * Checks the header's back arrow, share button and switchable second row, through page addresses,
 * handler calls and emitted events.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { addresses, mount, openPage, settle, tap } from '@tests/support'
import CommonHeader from './common-header.vue'

const onBack = vi.fn()

const show = (props: object, slots = {}) => mount(CommonHeader, { props, slots })

beforeEach(() => void vi.clearAllMocks())

// Columns are the props, the addresses left after the tap, the calls of `onBack` and the events.
// With `customBack` the page stays open and `goBack` is emitted in place of the handler call.
test.each([
  [{}, 0, 0, []],
  [{ onBack }, 1, 1, []],
  [{ onBack, customBack: true }, 1, 0, [['goBack']]],
])('back with %o', async (props, openPages, handlerCalls, events) => {
  // Gives the back arrow a page to leave; the first case expects no address afterwards.
  await openPage({ render: () => null })
  const { emitted } = show(props)
  await tap('返回')
  expect(addresses()).toHaveLength(openPages)
  expect(onBack).toHaveBeenCalledTimes(handlerCalls)
  expect(emitted).toEqual(events)
})

test('the back arrow reaches `onBackPress` as the header', async () => {
  const onBackPress = vi.fn()
  await openPage({ onBackPress, render: () => null })
  show({})
  await tap('返回')
  expect(onBackPress).toHaveBeenCalledWith({ from: 'header' })
})

test('the share button works without a title or a right slot', async () => {
  const { root, emitted } = show({ share: true, hideArrow: true })
  expect(root.querySelector('h1')).toBeNull()
  await tap('分享')
  expect(emitted).toEqual([['share']])
})

test('`init` shows and hides the second row', async () => {
  const slots = { right: () => '管理', 'left-con': () => '共 3 件' }
  const { root, view } = show({}, slots)
  const rendered = async () => {
    await settle()
    return [root.textContent, Boolean(root.querySelector('.has-border'))]
  }
  // The `left-con` text must stay absent in both states, since the whole text is compared.
  expect(await rendered()).toEqual(['', true])
  view.init(true)
  expect(await rendered()).toEqual(['管理', false])
  view.init()
  expect(await rendered()).toEqual(['', true])
})
