/*
 * Drives the mixin's scroll hook on an opened page and reads `headerOpacity` after each event, so
 * a row also shows how one position follows another.
 */
import { defineComponent } from 'vue'
import { expect, test } from 'vitest'
import { callHook } from '@/kit/pages/hooks'
import { openPage } from '@tests/support'
import pageScroll from './page-scroll'

// Below 160 the opacity is the offset divided by 160: 80 gives 0.5 and 100 gives 0.625, while 200
// gives 1.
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
])('scrolled to %j the header is %j opaque', async (offsets, opacities) => {
  const page = await openPage(defineComponent({ mixins: [pageScroll], render: () => null }))
  const seen = offsets.map((scrollTop) => {
    callHook(page, 'onPageScroll', { scrollTop })
    return page.headerOpacity
  })
  expect(seen).toEqual(opacities)
})
