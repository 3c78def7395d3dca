import { defineComponent } from 'vue'

const wayToOpaque = 160

/** Lets a header that lies over the top of a page fade in while the page scrolls. */
export default defineComponent({
  data: () => ({ headerOpacity: 0 }),

  onPageScroll(position) {
    this._onPageScroll(position)
  },

  methods: {
    _onPageScroll({ scrollTop }: { scrollTop: number }) {
      if (scrollTop > wayToOpaque) this.headerOpacity = 1
      else if (scrollTop < wayToOpaque) this.headerOpacity = scrollTop / wayToOpaque
    },
  },
})
