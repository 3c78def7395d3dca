/*
 * Builds small movie files byte by byte and passes them to `checkVideo` while the browser's
 * decoding is made to fail. The size and duration can then come only from the file's own header.
 */
import { expect, test, vi } from 'vitest'
import { measureVideo } from '@/kit/media'
import { checkVideo } from './check-video'

vi.mock('@/kit/media')

/** 32-bit fields at the given byte offsets. */
function fields(length: number, values: Record<number, number>) {
  const bytes = Buffer.alloc(length)
  // Bytes that aren't named stay zero. Object keys arrive as text, hence the `Number`.
  for (const [offset, value] of Object.entries(values)) bytes.writeUInt32BE(value, Number(offset))
  return bytes
}

function box(type: string, ...contents: Buffer[]) {
  const body = Buffer.concat(contents)
  // A box's size includes its own 8 bytes of size and type, so 50 bytes of media data give 58.
  return Buffer.concat([fields(4, { 0: body.length + 8 }), Buffer.from(type), body])
}

const fixedPoint = 0x10000

/** As a phone writes it: the media data first, then a sound track and a picture track. */
function movie(seconds: number, isRotated = false) {
  // The reader counts from the end of the 84 bytes: 84 - 44 = 40 is the matrix's first entry,
  // where 0 means rotated, and 76 and 80 hold width and height.
  const picture = { 40: isRotated ? 0 : fixedPoint, 76: 1920 * fixedPoint, 80: 1080 * fixedPoint }
  const header = box(
    'moov',
    box('mvhd', fields(100, { 12: 600, 16: seconds * 600 })),
    box('trak', box('tkhd', fields(84, {}))),
    box('trak', box('tkhd', fields(84, picture))),
  )
  return Buffer.concat([box('ftyp'), box('mdat', Buffer.alloc(50)), header])
}

test.each([
  ['a wide one', movie(12.5), { rulePath: 'w1920h1080d12500' }],
  ['an upright one', movie(1, true), { rulePath: 'w1080h1920d1000' }],
  ['a long one', movie(601), { problem: '视频长度不能超过十分钟' }],
  ['a renamed text', Buffer.from('no video at all'), { problem: '仅支持上传mp4和.mov格式的视频' }],
])('a .mov that the browser cannot decode: %s', async (_what, bytes, outcome) => {
  vi.mocked(measureVideo).mockRejectedValue(new Error('no codec'))
  expect(await checkVideo(new File([bytes], 'a.mov'))).toEqual(outcome)
})
