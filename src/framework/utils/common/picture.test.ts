/*
 * Checks the resize and share URLs with the image host given as a path and as a full address.
 * `./picture` reads its environment variables once, when it loads, so the tests stub them, reset
 * the module cache and only then import it.
 */
import { describe, expect, test, vi } from 'vitest'

const settings = [
  { domain: '/oss', host: '/oss/picture' },
  { domain: 'img.qov.cn', host: 'https://img.qov.cn' },
]

describe.each(settings)('with pictures on $host', async ({ domain, host }) => {
  vi.stubEnv('VITE_IMAGE_DOMAIN', domain)
  vi.stubEnv('VITE_IMAGE_HOST', host)
  vi.resetModules()
  const { $formatShareImg, $getQiniuImgUrl, $isVideo } = await import('./picture')
  const picture = `${host}/a.b/bag.PNG`

  // Sides are multiplied by 1.5 and rounded down: 75 gives 112.5 and so 112. A side that isn't all
  // digits, such as 100.5 or '50%', is left out, and with no side left the URL gets no suffix.
  test.each([
    [{ width: '100', height: '80' }, '?imageView2/2/w/150/h/120'],
    [{ width: 100.5, height: 81 }, '?imageView2/2/h/121'],
    [{ width: 75, height: '50%', mode: 1 }, '?imageView2/1/w/112'],
    [{ width: 100.5 }, ''],
  ])('a picture in the size %o', (size, suffix) => {
    expect($getQiniuImgUrl({ url: picture, ...size })).toBe(picture + suffix)
  })

  test.each([`${picture}?x=1`, 'https://other.cn/a.png', ''])('"%s" stays as it is', (url) => {
    expect($getQiniuImgUrl({ url, width: 100 })).toBe(url)
  })

  test('a share takes a picture, or the first frame of a video', () => {
    expect($formatShareImg(`${picture}?x=1`, true)).toBe(`${picture}?imageView2/2/w/750/format/jpg`)
    expect($formatShareImg(picture, false, true)).toBe(`${picture}?imageView2/2/w/400/format/png`)
    // The last dot is in the folder name a.b, which isn't taken for an extension, so the format
    // falls back to jpg.
    expect($formatShareImg(`${host}/a.b/bag`, false, true)).toMatch(/\/format\/jpg$/)
    expect($formatShareImg(`${host}/a.mov`, true)).toBe(`${host}/a.mov?vframe/jpg/offset/0/w/750`)
    expect($formatShareImg(`${picture}?x=1`, true, true, false)).toBe(picture)
    expect($formatShareImg('http://other.cn/a.png?x=1')).toBe('http://other.cn/a.png?x=1')
    expect($formatShareImg(undefined)).toBe('')
  })

  test.each([
    ['/a.MP4', true],
    ['/a.mov', true],
    ['.mov', false],
    ['/a.mov?x=1', false],
    [undefined, false],
  ])('%s is a video: %s', (url, isVideo) => {
    expect($isVideo(url)).toBe(isVideo)
  })
})

test('a share picture uses https', async () => {
  vi.stubEnv('VITE_IMAGE_HOST', 'img.qov.cn')
  vi.resetModules()
  const { $formatShareImg } = await import('./picture')
  expect($formatShareImg('http://img.qov.cn/a.png', false, false, false)).toBe(
    'https://img.qov.cn/a.png',
  )
})
