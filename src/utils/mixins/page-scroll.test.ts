import { createApp } from 'vue'
import { expect, test } from 'vitest'
import { callHook, mergePageHooks } from '@/kit/pages/hooks'
import pageScroll from './page-scroll'

test.each([
  [
    [80, 200, 100],
    [0.5, 1, 0.625],
  ],
  [
    [200, 160],
    [1, 1],
  ],
  [[160], [0]],
])('scrolled to %j the header is %j opaque', (offsets, opacities) => {
  const app = createApp({ mixins: [pageScroll], render: () => null })
  mergePageHooks(app)
  const page = app.mount(document.createElement('div'))
  const seen = offsets.map((scrollTop) => {
    callHook(page, 'onPageScroll', { scrollTop })
    return (page as InstanceType<typeof pageScroll>).headerOpacity
  })
  expect(seen).toEqual(opacities)
})
