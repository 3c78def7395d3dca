/*
 * Taps the thumbnail of a mounted viewer and checks what follows: a video playing in place, a
 * picture preview, an opened page, a `click` event, or nothing at all. `tapThumbnail` has to
 * finish before `outcomes` is read, since the counts come from mocks and the address list that the
 * tap fills.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { previewPictures } from '@/kit/picture-preview'
import { addresses, elements, mount, tap } from '@tests/support'
import MediaViewer from './media-viewer.vue'

vi.mock('@/kit/picture-preview')

const onClick = vi.fn()

/** Resolves with the address of the video that is playing afterwards. */
async function tapThumbnail(props: object) {
  mount(MediaViewer, { props: { ...props, onClick } })
  await tap(/播放视频|查看图片/)
  return elements('video')[0]?.getAttribute('src')
}

/** Counts the picture previews, the opened pages and the `click` events. */
const outcomes = () => [
  vi.mocked(previewPictures).mock.calls.length,
  addresses().length,
  onClick.mock.calls.length,
]

beforeEach(() => void vi.clearAllMocks())

// The three numbers are previews, opened pages and clicks, in the order of `outcomes`. With no
// other props, "/a.MOV" plays in place, while "/a.mp4?t=1" ends in a picture preview.
test.each([
  ['/a.MOV', {}, '/a.MOV', [0, 0, 0]],
  ['/a.mp4?t=1', {}, undefined, [1, 0, 0]],
  ['/a.webp', {}, undefined, [1, 0, 0]],
  ['', {}, undefined, [0, 0, 0]],
  ['/a.mp4', { playInPage: true }, undefined, [0, 1, 0]],
  ['/a.mp4', { preview: false, playInPage: true }, undefined, [0, 0, 1]],
])('a tap on "%s" with %o', async (mediaSrc, props, played, outcome) => {
  expect(await tapThumbnail({ mediaSrc, ...props })).toBe(played)
  expect(outcomes()).toEqual(outcome)
})

// Without the encoding, `&b=2` would read as a parameter of the page itself.
test('the web page gets the whole address', async () => {
  await tapThumbnail({ mediaSrc: '/a.mp4?a=1&b=2', playInPage: true })
  expect(addresses()).toEqual([
    `/pages/richText/headlessWebview?url=${encodeURIComponent('/a.mp4?a=1&b=2')}`,
  ])
})
