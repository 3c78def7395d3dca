/*
 * Tests that going back early also removes the player page.
 */
import { expect, test } from 'vitest'
import { addresses, holdPage, openPage, settle } from '@tests/support'
import { back } from '@/kit/pages/stack'
import PlayerPage from './app.vue'

test('going back before the overlay has loaded leaves no bare video behind', async () => {
  holdPage('/sp-live/live-room/app-live-control')
  await openPage(PlayerPage, '/sp-live/live-room/app?liveId=7')
  // The held overlay already counts, so back() alone takes away just one.
  expect(addresses()).toHaveLength(2)
  back()
  await settle()
  expect(addresses()).toEqual([])
})
