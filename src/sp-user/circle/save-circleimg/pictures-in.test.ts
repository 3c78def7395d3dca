/*
 * Checks that pictures within the text win over the post's own, and that an image without a source
 * is skipped.
 */
import { expect, test } from 'vitest'
import type { CircleMaterial } from '@/service/circle'
import { picturesIn } from './pictures-in'

test.each([
  ['<p>1<img src="b.png"><img></p>', ['b.png']],
  ['只有文字', ['a.png', 'c.png']],
  [null, ['a.png', 'c.png']],
])('of a post with the text %j the pictures %j are offered', (content, pictures) =>
  expect(picturesIn({ id: 1, content, image: 'a.png,c.png' } as CircleMaterial)).toEqual(pictures),
)
