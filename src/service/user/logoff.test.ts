/*
 * Runs checkLogoff against faked answers and dialogs. Each test starts it without awaiting it,
 * lets it settle, then taps buttons and looks at the dialog and the requests sent. Every test ends
 * by answering the last dialog, because the running check is kept in module state and one left
 * open would be shared with the next test.
 */
import {
  answer,
  answerOnce,
  dialog,
  holdAnswer,
  logIn,
  refusal,
  sent,
  sentData,
  settle,
  tap,
} from '@tests/support'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { device } from '@/kit/device'
import { host } from '@/kit/host'
import { relaunch } from '@/kit/pages/stack'
import { checkLogoff } from './logoff'

const review = '注销审核中'

beforeEach(() => {
  logIn()
  answer('/logoff/alert', [{ id: 7, status: 0 }])
})

afterEach(() => {
  delete host.quit
  device.os = 'android'
})

async function giveUp(choice: '是' | '否') {
  await tap('放弃注销')
  await tap(choice)
}

test('the review returns until the application has been given up', async () => {
  void checkLogoff()
  void checkLogoff()
  await settle()
  expect(dialog()).toMatchObject({ title: review, showCancel: false }) // this app can't quit

  await giveUp('否')
  expect([dialog()?.title, sent('/logoff/cancel').length]).toEqual([review, 0])

  // A refused cancellation counts as not given up, so the application is loaded again and the
  // review dialog returns.
  answerOnce('/logoff/cancel', refusal('系统繁忙'))
  await giveUp('是')
  expect(dialog()?.title).toBe(review)

  await giveUp('是')
  expect(dialog()).toBeUndefined()
  expect(sentData('/logoff/cancel')).toEqual([{ id: '7' }, { id: '7' }])
})

test('only the button quits the app, not the closing of the page below', async () => {
  host.quit = vi.fn()
  void checkLogoff()
  await settle()
  void relaunch('/pages/index/index')
  await settle()
  expect(host.quit).not.toHaveBeenCalled()
  await tap('确认退出')
  // The mock returns instead of ending the app, so the review dialog is shown again and must still
  // be given up.
  expect(host.quit).toHaveBeenCalledOnce()
  await giveUp('是')
})

test("an answer that arrives after a change of user isn't shown to the next one", async () => {
  const release = holdAnswer('/logoff/alert')
  void checkLogoff()
  await settle()
  logIn({ uid: 8 })
  answer('/logoff/alert', [{ id: 9, status: 2, remark: '有未处理的投诉' }])
  // This answer belongs to the previous user. The current uid is now 8, so it is dropped and the
  // alert is requested again, which yields the rejection with id 9.
  await release([{ id: 7, status: 0 }])
  expect(dialog()?.title).toBe('注销失败')
  await tap('知道了')
})

test('iOS offers no way to quit', async () => {
  device.os = 'ios'
  host.quit = vi.fn()
  void checkLogoff()
  await settle()
  expect(dialog()).toMatchObject({ title: review, showCancel: false })
  await giveUp('是')
})

test('a rejection is marked as read once it has been seen', async () => {
  answer('/logoff/alert', [{ id: 7, status: 2, remark: '有未处理的投诉' }])
  void checkLogoff()
  await settle()
  expect([dialog()?.content, sent('/logoff/read').length]).toEqual(['有未处理的投诉', 0])
  await tap('知道了')
  expect(sentData('/logoff/read')).toEqual([{ id: '7' }])
})
