/*
 * Saves media with a stubbed `fetch` and a spy as the phone's album, then checks the message that
 * the user gets. The stub takes the status from the three digits in the address, so each row
 * chooses its own outcomes.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { host } from '@/kit/host'
import { dialog, toast } from '@tests/support'
import { saveAllMedia, saveMedia, tellSavedCounts } from './save-media'

const album = vi.fn(async (_file: Blob, name: string) => name)

/** The file "204.jpg" is answered with status 204. */
const storage = vi.fn(
  async (url: string, _options: RequestInit) =>
    new Response(null, {
      status: Number(/\d{3}/.exec(url)![0]),
      headers: { 'content-type': url.endsWith('.html') ? 'text/html' : '' },
    }),
)

beforeEach(() => {
  // Both spies are shared by all tests, and the assertions count or index their calls.
  vi.clearAllMocks()
  vi.stubGlobal('fetch', storage)
  host.saveToAlbum = album
})

afterEach(() => {
  vi.unstubAllGlobals()
  delete host.saveToAlbum
})

// Only status 200 without an HTML body is saved, so 204 counts as a failure although it is a
// success status. In the second row one of three files is left. An empty address fails without a
// request.
test.each([
  [['/200.jpg', '/200.png'], '保存成功2张到相册', 2],
  [['/200.jpg', '/404.jpg', '/204.jpg'], '保存成功1张到相册,保存失败2张', 1],
  [['/200.html'], '保存失败1张', 0],
  [[''], '保存失败1张', 0],
])('saving %j ends with "%s"', async (urls, text, saved) => {
  tellSavedCounts(await saveAllMedia(urls))
  expect(toast()).toBe(text)
  expect(album).toHaveBeenCalledTimes(saved)
})

test('where the album is closed to the app, saving ends with how to open it', async () => {
  // Only the first save is refused. The second succeeds, yet the dialog takes the place of the
  // message with the counts.
  album.mockRejectedValueOnce({ code: 12, message: 'saveToAlbum:fail No Permission' })
  tellSavedCounts(await saveAllMedia(['/200.jpg', '/200.png']))
  expect(dialog()?.content).toContain('相册权限')
  expect(toast()).toBeUndefined()
})

test('an m4v file is asked for and saved as a video', async () => {
  await saveMedia('/200.m4v', 'video')
  expect(storage.mock.calls[0]![1].headers).toEqual({ 'content-Type': 'video/mp4' })
  // The stub's answer names no media type, so the "video" kind makes `saveMedia` label the file
  // itself.
  expect(album.mock.calls[0]![0].type).toBe('video/mp4')
})
