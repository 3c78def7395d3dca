/** The feed's optional blocks in one chunk. The floors, with their goods cards, have their own. */
export { default as AnimationItem } from './animation-item.vue'
export { default as Bullets } from './bullets.vue'
export { default as FloatBox } from './float-box.vue'
export { default as HomeColumn } from './home-column.vue'
export { default as HomeNotice } from './home-notice.vue'
export { default as LiveSquareEntry } from './live-square-entry.vue'
export { default as UnreadDot } from './unread-dot.vue'
