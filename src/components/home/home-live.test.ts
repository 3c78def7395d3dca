/*
 * Checks the home feed's live player against a fake host player, without and then with an address.
 */
import { expect, test, vi } from 'vitest'
import { mount, settle } from '@tests/support'
import { host } from '@/kit/host'
import HomeLive from './home-live.vue'

test('plays silently, and only while it has an address', async () => {
  const player = { start: vi.fn(), stop: vi.fn(), destroy: vi.fn() }
  // `as never` lets three spies pass for a whole player.
  host.createPlayer = vi.fn(() => player as never)
  const { props } = mount(HomeLive)
  await settle()
  expect(player.start).not.toHaveBeenCalled()

  props.liveUrl = 'live.m3u8'
  await settle()
  // Comparing the full list of calls also proves that playback started just once.
  expect(player.start.mock.calls).toEqual([['live.m3u8']])
  expect(host.createPlayer).toHaveBeenCalledWith(expect.anything(), { isLive: true, muted: true })
})
