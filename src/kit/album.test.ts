/*
 * Checks both ways out of `saveToAlbum`, the browser's download and the host's album, with `fetch`
 * replaced so that nothing reaches the network. A click on a link is caught and its file name
 * recorded, since a download leaves nothing else to look at.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { saveToAlbum } from './album'
import { host } from './host'

const picture = new Blob(['1'], { type: 'image/png' })
const read = vi.spyOn(window, 'fetch')

function downloads() {
  const names: string[] = []
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (
    this: HTMLAnchorElement,
  ) {
    expect(this.href).toMatch(/^blob:/)
    names.push(this.download)
  })
  return names
}

// `host` is one object shared by the tests: a method left on it would turn the next download into
// an album save.
afterEach(() => delete host.saveToAlbum)

test('a browser downloads the file under its own name or a new one', async () => {
  const names = downloads()
  // A new response for each call, because a body can be read only once.
  read.mockImplementation(async () => new Response(picture))
  expect(await saveToAlbum('https://img.cn/a/bag.png?x=1.2')).toBe('bag.png')
  // The last part, `5e1f`, has no extension, so the name comes from the clock and the blob's type.
  expect(await saveToAlbum('blob:https://m.qov.cn/5e1f')).toMatch(/^\d+\.png$/)
  expect(names).toEqual(['bag.png', expect.stringMatching(/^\d+\.png$/)])
})

test('a native host saves it to the album, and its refusal reaches the caller', async () => {
  read.mockImplementation(async () => new Response(picture))
  host.saveToAlbum = async (file, name) => `DCIM/${name}:${file.size}`
  expect(await saveToAlbum('/bag.png')).toBe('DCIM/bag.png:1')
  host.saveToAlbum = () => Promise.reject({ code: 12, message: 'denied' })
  await expect(saveToAlbum('/bag.png')).rejects.toEqual({ code: 12, message: 'denied' })
})

test('a file that cannot be read is not saved', async () => {
  const names = downloads()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // An error status and a dead network take different paths through the download but must end in
  // the same message.
  read.mockResolvedValueOnce(new Response('gone', { status: 404 }))
  await expect(saveToAlbum('/a.png')).rejects.toMatchObject({ message: '保存失败，请重试' })
  read.mockRejectedValueOnce(new TypeError('offline'))
  await expect(saveToAlbum('/a.png')).rejects.toMatchObject({ message: '保存失败，请重试' })
  expect(names).toEqual([])
})
