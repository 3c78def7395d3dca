import { defineComponent } from 'vue'

const followDelay = 150
const restDelay = 500
/** Above it the page counts as still when it rests; further down the user has to ask for it. */
const topPart = 600

/** Tells the tabs how far the page is scrolled, and whether it is moving. */
export default defineComponent({
  data: () => ({
    scrollTop: 0,
    scrollIng: false,
    latestTop: 0,
    followTimer: undefined as ReturnType<typeof setTimeout> | undefined,
    restTimer: undefined as ReturnType<typeof setTimeout> | undefined,
  }),

  onPageScroll({ scrollTop }) {
    this.latestTop = scrollTop
    if (!this.followTimer) this.followScroll()

    this.scrollIng = true
    clearTimeout(this.restTimer)
    if (scrollTop <= topPart) this.restTimer = setTimeout(() => (this.scrollIng = false), restDelay)
  },

  beforeUnmount() {
    clearTimeout(this.followTimer)
    clearTimeout(this.restTimer)
  },

  methods: {
    /** Not at every event, but never without the last one. */
    followScroll() {
      this.scrollTop = this.latestTop
      this.followTimer = setTimeout(() => {
        this.followTimer = undefined
        if (this.scrollTop !== this.latestTop) this.followScroll()
      }, followDelay)
    },

    startAtTop() {
      const scroller = this.$el.closest('.page-scroller') as HTMLElement
      scroller.scrollTop = this.latestTop = this.scrollTop = 0
    },
  },
})
