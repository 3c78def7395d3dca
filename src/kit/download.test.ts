/*
 * Checks with a hand-fed response body that the time limit of `downloadFile` counts from the last
 * chunk, not from the start.
 */
import { expect, test, vi } from 'vitest'
import { settle } from '@tests/support'
import { downloadFile } from './download'

test('a download lasts while it makes progress, and fails after a minute without any', async () => {
  let body!: ReadableStreamDefaultController
  vi.spyOn(window, 'fetch').mockImplementation(async (_address, options) => {
    // The fake `fetch` ignores the signal, so the abort is passed on to the body by hand.
    options!.signal!.addEventListener('abort', () => body.error('aborted'))
    return new Response(new ReadableStream({ start: (controller) => (body = controller) }))
  })
  const onFailure = vi.fn()
  downloadFile('/a.mp4').catch(onFailure)
  await settle(59_000)
  // Restarts the minute at 59 s, so the failure is due at 119 s.
  body.enqueue(new Uint8Array(1))
  await settle(59_000)
  expect(onFailure).not.toHaveBeenCalled()
  await settle(1000)
  expect(onFailure).toHaveBeenCalled()
})
