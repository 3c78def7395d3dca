/*
 * Mounts two popups side by side on a real page and opens and closes them through shared reactive
 * flags. The tests check their stacking order, their place in the document and their close events.
 * `settle` has to follow each change of a flag before the document is read.
 */
import { expect, test, vi } from 'vitest'
import { h, reactive } from 'vue'
import { element, elements, mount, openPage, settle } from '@tests/support'
import { pageScroller } from '@/kit/pages/scroller'
import { back } from '@/kit/pages/stack'
import QovPopup from './popup.vue'

/**
 * Compares as numbers, because as text "10" would sort below "9". Without a popup the result is
 * undefined.
 */
const topmost = () =>
  elements('.qov-popup')
    .sort((lower, upper) => Number(lower.style.zIndex) - Number(upper.style.zIndex))
    .at(-1)?.id

async function openPageWithPopups() {
  const open = reactive({ first: false, second: false })
  // Writes the popup's own `input` back into `open`, so that a close by the back key shows up
  // there.
  const popup = (id: keyof typeof open) =>
    h(QovPopup, { id, value: open[id], onInput: (value: boolean) => (open[id] = value) })
  await openPage({ render: () => h('div', { class: 'row' }, [popup('first'), popup('second')]) })
  return open
}

test('the popup opened last lies on top, and the back key closes it first', async () => {
  const open = await openPageWithPopups()
  open.second = true
  await settle()
  // `first` is declared before `second`, so document order alone would leave it underneath.
  open.first = true
  await settle()
  expect(topmost()).toBe('first')

  open.second = false
  await settle()
  open.second = true
  await settle()
  expect(topmost()).toBe('second')

  back(1, 'system')
  expect(open).toEqual({ first: true, second: false })
})

test('a popup leaves the row that declares it, but not its page', async () => {
  const open = await openPageWithPopups()
  open.first = true
  await settle()
  expect(element('#first').closest('.row')).toBeNull()
  expect(pageScroller(element('#first'))).toBe(element('.page-scroller'))
})

test('a popup that is opened again while it closes reports no close', async () => {
  const onClosed = vi.fn()
  const { props } = mount(QovPopup, { props: { value: true, onClosed } })
  for (const value of [false, true]) {
    props.value = value
    await settle()
  }
  // Gives a close that was wrongly left running the time to end and report itself.
  await settle(1000)
  expect(onClosed).not.toHaveBeenCalled()
})
