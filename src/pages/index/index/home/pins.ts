import { defineComponent } from 'vue'
import type { HomeStyle } from '@/components/home/home-style'
import type { HomeConfig } from '@/service/home'
import { blockAt, estimateGoods, estimateSlots } from './places'
import type { FloorPlace, Places } from './places'

/**
 * Knows which block of the feed has reached the header, to stay below it. The places are estimated
 * until what has come is laid out: in the element `above`, which ends with the slots.
 */
export const pins = defineComponent({
  data: () => ({
    places: { slots: 0, floors: 0, eachFloor: [] } as Places,
    /** "activity" for the slots, "floor" and its index, or nothing. */
    fixItem: '',
    scroller: null as Element | null,
    layout: undefined as ResizeObserver | undefined,
  }),

  watch: {
    places: { handler: 'checkPins', deep: true },
  },

  mounted() {
    this.scroller = this.$el.closest('.page-scroller')
    this.scroller?.addEventListener('scroll', this.checkPins, { passive: true })
    this.layout = new ResizeObserver(this.measure)
  },

  beforeUnmount() {
    this.scroller?.removeEventListener('scroll', this.checkPins)
    this.layout?.disconnect()
  },

  methods: {
    placeSlots(style: HomeStyle, config: HomeConfig) {
      this.places.slots = estimateSlots(style, config, this.$config.topBarHeight)
    },

    placeFloors(style: HomeStyle, slots: number, goods: number) {
      this.places.floors = this.places.slots + estimateGoods(style, slots, goods)
      this.layout?.observe(this.$refs.above as Element)
    },

    placeFloor(place: FloorPlace) {
      this.places.eachFloor = [
        ...this.places.eachFloor.filter(({ index }) => index !== place.index),
        place,
      ].sort((one, other) => other.top - one.top)
    },

    /** Again and again: a long list is laid out only while it comes into sight. */
    measure() {
      const above = this.$refs.above as HTMLElement
      const { top } = above.lastElementChild!.getBoundingClientRect()
      this.places.slots = top - above.getBoundingClientRect().top
      this.places.floors = above.offsetHeight
    },

    checkPins() {
      const line = (this.scroller?.scrollTop ?? 0) + this.$config.topBarHeight
      this.fixItem = blockAt(line, this.places)
    },
  },
})
