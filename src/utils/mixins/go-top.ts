import { defineComponent } from 'vue'

const SHOWN_AFTER_PX = 150

/** Decides when a page shows its back-to-top button. */
export default defineComponent({
  data: () => ({ showTop: false }),

  onPageScroll({ scrollTop }) {
    this.showTop = scrollTop > SHOWN_AFTER_PX
  },
})
