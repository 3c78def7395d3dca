import { defineComponent } from 'vue'

const fadeDistance = 160

/** Fades in a header that overlays the page as the page scrolls. */
export default defineComponent({
  data: () => ({ headerOpacity: 0 }),

  onPageScroll(position) {
    this._onPageScroll(position)
  },

  methods: {
    _onPageScroll({ scrollTop }: { scrollTop: number }) {
      if (scrollTop > fadeDistance) this.headerOpacity = 1
      else if (scrollTop < fadeDistance) this.headerOpacity = scrollTop / fadeDistance
    },
  },
})
