/*
 * Checks that the user centre's totals can recover from an abandoned login: their retry control
 * opens the login again, and a completed login loads them.
 */
import { addresses, answer, elements, logIn, openPage, settle, tap, text } from '@tests/support'
import { expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import Usercenter from './usercenter.vue'

const route = '/sp-user/circle/usercenter'
const totalsRetry = () => elements('.circle-usercenter > .load-more')

test('after a cancelled login the totals ask for it again, and load with it', async () => {
  await openPage(Usercenter, route)
  back()
  await settle()
  expect(addresses()).toEqual([route])
  await tap(totalsRetry()[0])
  expect(addresses()).toHaveLength(2)

  answer('/material/user/stat', { draftNum: 3 })
  logIn()
  back()
  // Coming back logged in is enough: the totals load without another tap on retry.
  await settle()
  expect(text()).toContain('草稿箱 (3)')
  expect(totalsRetry()).toEqual([])
})
