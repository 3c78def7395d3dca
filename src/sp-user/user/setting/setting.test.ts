/*
 * Taps the update check twice and makes sure that one dialog opens, and that none follows once it
 * is closed.
 */
import { addresses, answer, logIn, openPage, settle, tap } from '@tests/support'
import { expect, test } from 'vitest'
import { back } from '@/kit/pages/stack'
import { currentOffer } from '@/utils/update/check-update'
import Setting from '../setting.vue'

const page = '/sp-user/user/setting'

test('an impatient second tap does not open the update dialog again', async () => {
  logIn()
  answer('/getLatestVersion', { version: '99.0.0' })
  await openPage(Setting, page)
  await tap(/检查更新/)
  await settle(1400)
  await tap(/检查更新/)
  await settle(100)
  expect(addresses()).toEqual([page, '/sp-user/upgrade/upgrade-popup'])
  back()
  // The offer is ended as well as the popup closed, and the wait gives a late second dialog time
  // to appear.
  currentOffer()!.end()
  await settle(1500)
  expect(addresses()).toEqual([page])
})
