import { defineComponent, h, setTransitionHooks } from 'vue'
import { pageMotion } from './motion'
import type { Page } from './page'
import PageWindow from './page-window.vue'
import { pages } from './stack'
import './page-stage.css'

/**
 * The page right below the top is only made invisible, so that going back is instant;
 * deeper ones leave the layout and cost nothing.
 */
const covers = ['', 'is-covered', 'is-buried']

export default defineComponent({
  name: 'PageStage',

  render() {
    let cover = 0
    const frames = [...pages].reverse().map((page: Page, depth) => {
      const buried = cover > 1
      const frame = h(
        'section',
        {
          key: page.id,
          class: ['page-frame', covers[Math.min(cover, 2)]],
          inert: depth > 0 || undefined,
        },
        page.awake ? h(PageWindow, { page, buried }) : undefined,
      )
      setTransitionHooks(frame, pageMotion(page.record))
      if (!page.isTransparent) cover++
      return frame
    })
    return h('main', { class: 'page-stage' }, frames.reverse())
  },
})
