import { beforeEach, expect, test, vi } from 'vitest'
import { back, pages, push, relaunch } from './pages/stack'
import { previewPictures } from './picture-preview'
import { startApp } from './start'

const paths = ['/pages/index/index', '/pages/product/detail']

document.body.innerHTML = '<div id="app"></div>'
startApp({
  routes: paths.map((path) => ({ path, window: {} })),
  entryPagePath: paths[0]!.slice(1),
  loaders: Object.fromEntries(
    paths.map((path) => [path, async () => ({ default: { render: () => 'x' } })]),
  ),
  handlers: {},
  install() {},
})

const preview = () => document.querySelector<HTMLElement>('.page-frame > div > .picture-preview')

beforeEach(async () => {
  await relaunch(paths[0]!)
  await push(paths[1]!)
})

test.each([
  ['the back key', () => back(1, 'system')],
  ['a tap', () => preview()!.click()],
])('%s closes the preview but not the page', async (_what, close) => {
  await previewPictures(['/a.webp', '/b.webp'], 1)
  expect(preview()!.textContent).toContain('2/2')
  close()
  await vi.waitFor(() => expect(preview()).toBeNull())
  expect(pages).toHaveLength(2)
  expect(pages[1]!.closers).toEqual([])
})

test('a preview that loads after the user has left the page is not shown', async () => {
  const opening = previewPictures(['/a.webp'])
  back()
  await opening
  expect(preview()).toBeNull()
})
