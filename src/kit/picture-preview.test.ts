import { beforeEach, expect, test } from 'vitest'
import { settle, tap } from '@tests/support'
import { back, pages, push } from './pages/stack'
import { previewPictures } from './picture-preview'

const preview = () => document.querySelector<HTMLElement>('.page-popups .picture-preview')

beforeEach(async () => {
  await push('/pages/product/detail')
})

test.each([
  ['the back key', () => back(1, 'system')],
  ['a tap', () => tap(preview())],
])('%s closes the preview but not the page', async (_what, close) => {
  await previewPictures(['/a.webp', '/b.webp'], 1)
  expect(preview()!.textContent).toContain('2/2')
  await close()
  await settle(500)
  expect(preview()).toBeNull()
  expect(pages).toHaveLength(2)
  expect(pages[1]!.closers).toEqual([])
})

test('a preview that loads after the user has left the page is not shown', async () => {
  const opening = previewPictures(['/a.webp'])
  back()
  await opening
  expect(preview()).toBeNull()
})

test('a double tap while the code loads opens one preview', async () => {
  await Promise.all([previewPictures(['/a.webp']), previewPictures(['/a.webp'])])
  expect(document.querySelectorAll('.picture-preview')).toHaveLength(1)
})
