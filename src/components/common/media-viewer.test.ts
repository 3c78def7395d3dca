/*
 * Taps a `MediaViewer` and checks which way the tap goes: a video played in place, a picture
 * preview, a web page or a plain `click`. Each tap mounts a new app, while the three mocks are
 * shared and counted by `outcomes`.
 */
import { createApp, h, nextTick } from 'vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { installFramework } from '@/framework/install'
import { previewPictures } from '@/kit/picture-preview'
import { requestHooks } from '@/utils/init-hooks'
import MediaViewer from './media-viewer.vue'

vi.mock('@/kit/picture-preview')

const $push = vi.fn()
const onClick = vi.fn()

async function tap(props: object) {
  const app = createApp({ render: () => h(MediaViewer, { ...props, onClick }) })
  installFramework(app, { hooks: requestHooks })
  // Assigned after the framework is installed, so that the mock is the `$push` in force.
  Object.assign(app.config.globalProperties, { $push })
  const root = document.createElement('div')
  app.mount(root)
  root.querySelector('button')!.click()
  await nextTick()
  return root.querySelector('video')?.getAttribute('src')
}

/** What the tap has led to, one of these and nothing else. */
const outcomes = () => [
  vi.mocked(previewPictures).mock.calls.length,
  $push.mock.calls.length,
  onClick.mock.calls.length,
]

// `outcomes` counts calls since the last clearing, so leftovers would spoil the next row.
beforeEach(() => void vi.clearAllMocks())

// The counts stand for previews, pushes and clicks. The ending `.MOV` is recognised in capitals,
// an empty address does nothing, and `preview: false` prevails over `playInPage`.
test.each([
  ['/a.MOV', {}, '/a.MOV', [0, 0, 0]],
  ['/a.mp4?t=1', {}, undefined, [1, 0, 0]],
  ['/a.webp', {}, undefined, [1, 0, 0]],
  ['', {}, undefined, [0, 0, 0]],
  ['/a.mp4', { playInPage: true }, undefined, [0, 1, 0]],
  ['/a.mp4', { preview: false, playInPage: true }, undefined, [0, 0, 1]],
])('a tap on "%s" with %o', async (mediaSrc, props, played, outcome) => {
  expect(await tap({ mediaSrc, ...props })).toBe(played)
  expect(outcomes()).toEqual(outcome)
})

test('the web page gets the whole address', async () => {
  await tap({ mediaSrc: '/a.mp4?a=1&b=2', playInPage: true })
  expect($push).toHaveBeenCalledWith(
    `/pages/richText/headlessWebview?url=${encodeURIComponent('/a.mp4?a=1&b=2')}`,
  )
})
