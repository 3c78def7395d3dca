/*
 * Checks the rules for selecting materials, 20 pictures or a single video, and the rounding of
 * file sizes.
 */
import { expect, test } from 'vitest'
import { sizeText } from './preview-image/size-text'
import { refusalOf } from './selection'

const [picture, video] = [{ type: 1 }, { type: 2 }]
const pictures = (count: number) => Array.from({ length: count }, () => picture)

// An already ticked picture passes even at the limit of 20, because a tap on it removes it.
test.each([
  ['a first video', video, [], ''],
  ['a 20th picture', picture, pictures(19), ''],
  ['a 21st picture', picture, pictures(20), '你最多只能选择20个图片'],
  ['one of the 20', { ...picture, checked: true }, pictures(20), ''],
  ['a video after pictures', video, pictures(20), '请选择其他图片，视频仅支持单个下载'],
  ['a picture after a video', picture, [video], '视频仅支持单个下载'],
  ['a second video', video, [video], '视频仅支持单个下载'],
])('a tap on %s', (_name, material, selected, refusal) => {
  expect(refusalOf(material, selected)).toBe(refusal)
})

test('sizes are cut to whole units', () => {
  // 1,048,575 bytes are just under 1024 KB, so they read 1023KB and not 1MB.
  expect([0, 1_048_575, 1_048_576, 2_097_151].map(sizeText)).toEqual([
    '0KB',
    '1023KB',
    '1MB',
    '1MB',
  ])
})
