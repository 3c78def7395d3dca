import { defineComponent } from 'vue'

const travelTime = 100
const besideGroup = 10

/** Shows which group the user sees, and takes them to another one. */
export const groupTabs = defineComponent({
  props: {
    /** How far the page is scrolled. */
    scrollTop: { type: Number, default: 0 },
  },

  data: () => ({
    currentGroup: 0,
    isTravelling: false,
    /** Where a tap has led: a short last group never reaches the top. */
    landedAt: -1,
  }),

  watch: {
    scrollTop(offset: number) {
      if (this.isTravelling || offset === this.landedAt) return
      const places = this.groupElements().map((element) => element.getBoundingClientRect())
      const index = places.findIndex(({ bottom }) => bottom - places[0]!.top > offset)
      if (index >= 0) this.currentGroup = index
    },
  },

  methods: {
    groupElements(): Element[] {
      return [...this.$el.querySelectorAll('.group-lines')]
    },

    async showGroup(index: number) {
      const scroller = this.$el.closest('.page-scroller') as HTMLElement
      const start = performance.now()
      const from = scroller.scrollTop
      this.isTravelling = true
      for (let way = 0; way < 1;) {
        const now = await new Promise(requestAnimationFrame)
        way = Math.min(1, (now - start) / travelTime)
        scroller.scrollTop = from + way * (this.placeOf(index) - from)
      }
      this.isTravelling = false
      this.landedAt = scroller.scrollTop
      this.currentGroup = index
    },

    /** Groups out of sight have no height of their own yet: it is asked again on the way. */
    placeOf(index: number) {
      const [first, target] = [0, index].map(
        (place) => this.groupElements()[place]!.getBoundingClientRect().top,
      )
      return index && target! - first! + besideGroup
    },
  },
})
