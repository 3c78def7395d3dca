/*
 * Checks what the page shows when the answer to a submitted cancellation is lost and
 * `/logoff/alert` has to tell the outcome. A listed application counts as submitted, an empty list
 * as failed, and a second network error leaves it open.
 */
import {
  addresses,
  answer,
  dialog,
  logIn,
  networkError,
  openPage,
  settle,
  tap,
  text,
} from '@tests/support'
import { expect, test } from 'vitest'
import Cancel from '../index.vue'

const page = '/sp-user/cancel/index'

test.each([
  ['is under review', [{ id: 7, status: 0 }], '/pages/index/index', '注销审核中'],
  ['was not submitted', [], page, '提交失败'],
  ['may be submitted', networkError, page, '没有收到结果，申请可能已提交'],
])('after a lost answer, it shows that the application %s', async (_, alerts, address, shown) => {
  logIn()
  answer({ '/reason_list': ['不常用'], '/submit_apply': networkError, '/logoff/alert': alerts })
  await openPage(Cancel, page)
  await tap('不常用')
  await tap('下一步')
  await tap(/立即注销/)
  await settle()
  expect(addresses()).toEqual([address])
  // The outcome may appear in a dialog or on the page itself.
  expect(dialog()?.title ?? text()).toContain(shown)
})
