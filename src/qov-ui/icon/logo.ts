/*
 * Draws the logo, a ring with a short tail at the lower right, in the colour of the surrounding
 * text. The view box is centred on the ring: 34 + 60 = 94 and 32 + 60 = 92.
 */
import { h } from 'vue'

const stroke = { stroke: 'currentcolor', 'stroke-width': 16 }

export default () =>
  h('svg', { class: 'icon', viewBox: '34 32 120 120', 'aria-hidden': true }, [
    h('circle', { ...stroke, cx: 94, cy: 92, r: 46, fill: 'none' }),
    h('path', { ...stroke, d: 'M109 107l32 32', 'stroke-linecap': 'round' }),
  ])
