/*
 * Checks how dialogs, toasts and loading indicators share the screen with each other and with the
 * page stack. The tests call the feedback functions, move through pages and time, and then look at
 * what is rendered and how the promises settle.
 */
import { expect, test } from 'vitest'
import { addresses, dialog, elements, settle, tap, text, toast } from '@tests/support'
import { showLoading, showModal, showToast } from './feedback'
import { back, push, redirect, topPage } from './pages/stack'

const [list, detail] = ['/pages/order/list', '/pages/product/detail']
const blocksTaps = () => elements('.feedback-blocker').length > 0

test('dialogs are queued, each with its own answer', async () => {
  const first = showModal({ title: 'first' })
  const second = showModal({ title: 'second' })
  await settle()
  expect(dialog()!.title).toBe('first')
  // Answers the first dialog with its cancel button, which lets the second one appear.
  await tap('取消')
  expect(dialog()!.title).toBe('second')
  await tap('确认')
  expect(await Promise.all([first, second])).toEqual([false, true])
})

test.each([
  ['back', () => back()],
  ['redirect', () => redirect(detail)],
])('a dialog is cancelled when its page closes by %s', async (_how, close) => {
  await push(list)
  const answer = showModal({ title: '删除' })
  await close()
  expect(dialog()).toBeUndefined()
  expect(await answer).toBe(false)
  // A closed dialog must also give up its hold on the back key, or a later press would be spent on
  // it.
  expect(topPage()!.closers).toEqual([])
})

test('the back key closes a dialog before a page that has opened beneath it', async () => {
  const answer = showModal({ title: '删除' })
  await push(list)
  // The dialog's hold on the back key moves to the new top page, so this press answers the dialog
  // and the list stays open.
  back(1, 'system')
  expect(addresses()).toEqual([list])
  expect(await answer).toBe(false)
})

test('a later toast replaces an earlier one and keeps its own duration', async () => {
  const ended: string[] = []
  void showToast({ title: 'first' }).then(() => ended.push('first'))
  await settle(1000)
  void showToast({ title: 'second' }).then(() => ended.push('second'))
  // Now at 2500 ms, when the first toast's time is up. The second began at 1000 ms and lasts until
  // 3500 ms, so the first one's timer must not remove it.
  await settle(1500)
  expect(ended).toEqual(['first'])
  expect(toast()).toBe('second')
  await settle(1000)
  expect(ended).toEqual(['first', 'second'])
  expect(toast()).toBeUndefined()
})

test('a toast takes the place of the loading indicator, whose mask stays', async () => {
  showLoading('请求支付中', { mask: true })
  void showToast({ title: '出错啦', icon: 'error' })
  await settle()
  expect([text('.toast:has(.is-error)'), blocksTaps()]).toEqual(['出错啦', true])
  // The loading indicator was never hidden, so its title returns once the toast is over.
  await settle(2500)
  expect(text('.toast')).toBe('请求支付中')
})

test('a mask blocks only the page that showed it', async () => {
  showLoading('请求支付中', { mask: true })
  await push(list)
  // The indicator still exists but belongs to the page beneath; going back shows it again.
  expect(blocksTaps()).toBe(false)
  back()
  await settle()
  expect(blocksTaps()).toBe(true)
})
