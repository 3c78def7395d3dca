/*
 * Checks the shortening of text and the decoding of pictures with a measurer that needs no real
 * canvas.
 */
import { expect, test, vi } from 'vitest'
import { arraybufferToTempFilePath, ellipsisText } from './canvas'

/** Every character is 10 wide. */
const context = { measureText: (text: string) => ({ width: text.length * 10 }) as TextMetrics }

// The default width of 210 leaves 200 beside the ellipsis, so 20 characters stay. The bag has a
// `length` of 2, is 20 wide and gives way whole.
test.each([
  ['21 characters fit 210 wide', undefined, '21 characters fit 21…'],
  ['exactly', 70, 'exactly'],
  ['too long', 70, 'too lo…'],
  ['👜', 10, '…'],
  ['', 0, ''],
])('the text %j in a width of %s: %j', (text, width, shown) => {
  expect(ellipsisText(text, context, width)).toBe(shown)
})

test('a picture that came as Base64 becomes a file', async () => {
  const createFile = vi.spyOn(URL, 'createObjectURL')
  expect(await arraybufferToTempFilePath(btoa('\x89PNG'))).toMatch(/^blob:/)
  const file = createFile.mock.calls[0]![0] as Blob
  expect(file.type).toBe('image/png')
  expect([...new Uint8Array(await file.arrayBuffer())]).toEqual([0x89, 0x50, 0x4e, 0x47])
})
