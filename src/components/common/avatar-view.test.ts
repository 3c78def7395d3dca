/*
 * Checks where the avatar frame sits and how wide it is for complete, partial, broken and absent
 * `skewing` data.
 */
import { expect, test } from 'vitest'
import { rpx } from '@/kit/rpx'
import { element, mount } from '@tests/support'
import AvatarView from './avatar-view.vue'

// Halving `avatarProportion` doubles the offsets, 10 to 20; `sizeProportion` 1.5 widens 120 to
// 180. Unusable data leaves offsets 0 and width 120.
test.each([
  [{ skewing: '{"x":10,"y":-20,"avatarProportion":100}', sizeProportion: 1.5 }, 10, -20, 180],
  [{ skewing: '{"x":10,"y":-20,"avatarProportion":50}' }, 20, -40, 120],
  [{ skewing: '{"x":10}' }, 0, 0, 120],
  [{ skewing: '{broken', sizeProportion: null }, 0, 0, 120],
  [{ skewing: null }, 0, 0, 120],
  [undefined, 0, 0, 120],
])('the frame of %o', (userInfo, left, top, size) => {
  mount(AvatarView, {
    props: {
      avatarSize: '100',
      frameSize: 120,
      frameUrl: '/frame.png',
      userInfo,
    },
  })
  const { style } = element('.avatar-view-frame')
  expect([style.left, style.top, style.width]).toEqual([left, top, size].map(rpx))
})
