import { defineComponent, h, setTransitionHooks } from 'vue'
import { pageTransition } from './transition'
import type { Page } from './page'
import PageWindow from './page-window.vue'
import { pages } from './stack'
import './page-stage.css'

/**
 * By the number of opaque pages above. The page right below the top is only made invisible, so that
 * going back is instant; deeper ones are parked outside the layout and cost nothing.
 */
const coverClasses = ['', 'is-covered', 'is-parked']

export default defineComponent({
  name: 'PageStage',

  render() {
    let opaqueAbove = 0
    const frames = [...pages].reverse().map((page: Page, depth) => {
      const parked = opaqueAbove > 1
      // `inert` restyles every element of the page, and the page that opens would wait for that.
      const inert = (depth > 0 && !opaqueAbove) || undefined
      const frame = h(
        'section',
        {
          key: page.id,
          class: ['page-frame', coverClasses[Math.min(opaqueAbove, 2)]],
          inert,
        },
        page.started ? h(PageWindow, { page, parked }) : undefined,
      )
      setTransitionHooks(frame, pageTransition(page.record))
      if (!page.isTransparent) opaqueAbove++
      return frame
    })
    return h('main', { class: 'page-stage' }, frames.reverse())
  },
})
