/*
 * Opens the preview above a pushed page and checks that either way out removes it while both pages
 * stay on the stack.
 */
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
  previewPictures(['/a.webp', '/b.webp'], 1)
  await settle()
  expect(preview()!.textContent).toContain('2/2')
  await close()
  await settle(500)
  expect(preview()).toBeNull()
  expect(pages).toHaveLength(2)
  // A closer left behind would take the next system back instead of letting it leave the page.
  expect(pages[1]!.closers).toEqual([])
})
