import { createApp } from 'vue'
import { expect, test } from 'vitest'
import { installFramework } from '@/framework/install'
import { rpx } from '@/kit/rpx'
import { requestHooks } from '@/utils/init-hooks'
import AvatarView from './avatar-view.vue'

test.each([
  [{ skewing: '{"x":10,"y":-20,"avatarProportion":100}', sizeProportion: 1.5 }, 10, -20, 180],
  [{ skewing: '{"x":10,"y":-20,"avatarProportion":50}' }, 20, -40, 120],
  [{ skewing: '{"x":10}' }, 0, 0, 120],
  [{ skewing: '{broken', sizeProportion: null }, 0, 0, 120],
  [{ skewing: null }, 0, 0, 120],
  [undefined, 0, 0, 120],
])('the frame of %o', (userInfo, left, top, side) => {
  const app = createApp(AvatarView, {
    avatarSize: '100',
    frameSize: 120,
    frameUrl: '/frame.png',
    userInfo,
  })
  installFramework(app, { hooks: requestHooks })
  const root = document.createElement('div')
  app.mount(root)
  const { style } = root.querySelector<HTMLElement>('.avatar-view-frame')!
  expect([style.left, style.top, style.width]).toEqual([left, top, side].map(rpx))
})
