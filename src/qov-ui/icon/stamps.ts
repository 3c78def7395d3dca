/*
 * Makes two tilted stamps from one factory, which takes the word once and returns a component to
 * draw it. The word is also the `aria-label`, because `role: 'img'` presents the drawing to screen
 * readers as a single picture.
 */
import { h } from 'vue'

/** A round stamp with a word across it. */
const stamp = (word: string) => () =>
  h('svg', { class: 'icon', viewBox: '0 0 256 256', role: 'img', 'aria-label': word }, [
    h('g', { transform: 'rotate(-16 128 128)' }, [
      h('circle', {
        cx: 128,
        cy: 128,
        r: 108,
        fill: 'none',
        stroke: 'currentcolor',
        'stroke-width': 8,
      }),
      h(
        'text',
        { x: 128, y: 148, 'font-size': 56, 'font-weight': 600, 'text-anchor': 'middle' },
        word,
      ),
    ]),
  ])

export const soldOut = stamp('已抢光')
export const offShelf = stamp('已下架')
