/*
 * Plays a video while its download is still running, and checks that the finished download pauses
 * it and that it can be played again.
 */
import { deferred, logIn, mount, settle, tap } from '@tests/support'
import { afterEach, expect, test, vi } from 'vitest'
import { bus } from '@/kit/bus'
import { host } from '@/kit/host'
import CircleVideoControls from './circle-video-controls.vue'

// The stubbed `fetch` and the `host` method are shared, so they would leak into later tests.
afterEach(() => {
  vi.unstubAllGlobals()
  delete host.saveToAlbum
})

test('a video that plays again during its download is paused when the cover comes back', async () => {
  logIn()
  // Keeps the download open until the test resolves it.
  const file = deferred<Response>()
  vi.stubGlobal('fetch', () => file.promise)
  host.saveToAlbum = async (_file, name) => name
  let isPlaying = false
  // An event without a value toggles the state.
  bus.on('videoPlayChange', (shouldPlay) => (isPlaying = shouldPlay ?? !isPlaying))

  mount(CircleVideoControls, {
    props: { materialList: { id: 2, classType: 2, videoUrl: '/v.mp4', userDown: 1 } },
  })
  await settle()
  await tap('下载 0')
  await tap('播放或暂停')
  expect(isPlaying).toBe(true)
  file.resolve(new Response('video'))
  await settle(100)
  expect(isPlaying).toBe(false)
  await tap('播放')
  expect(isPlaying).toBe(true)
})
