import { expect, test, vi } from 'vitest'
import { answerModal, feedback, showModal, showToast } from './feedback'

vi.useFakeTimers()

test('dialogs are queued, each with its own answer', async () => {
  const first = showModal({ title: 'first' })
  const second = showModal({ title: 'second' })
  expect(feedback.modals[0]!.title).toBe('first')
  answerModal(false)
  expect(feedback.modals[0]!.title).toBe('second')
  answerModal(true)
  expect(await Promise.all([first, second])).toEqual([false, true])
})

test('a later toast replaces an earlier one and keeps its own duration', async () => {
  const ended: string[] = []
  void showToast({ title: 'first' }).then(() => ended.push('first'))
  await vi.advanceTimersByTimeAsync(1000)
  void showToast({ title: 'second' }).then(() => ended.push('second'))
  await vi.advanceTimersByTimeAsync(1500)
  expect(ended).toEqual(['first'])
  expect(feedback.toast?.title).toBe('second')
  await vi.advanceTimersByTimeAsync(1000)
  expect(ended).toEqual(['first', 'second'])
  expect(feedback.toast).toBeNull()
})
