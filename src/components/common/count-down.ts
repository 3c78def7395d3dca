import { defineComponent } from 'vue'
import type { PropType } from 'vue'
import { date } from '@/framework/utils/date'
import { pageOf } from '@/kit/pages/own-page'

const second = 1000

/** A period of the shop's clock; a start that is missing has passed. */
export interface Period {
  startTime?: number | string | null
  endTime?: number | string | null
}

const instant = (time?: number | string | null) => date(time ?? 0).valueOf() || 0

/**
 * Counts down to the start of a period and then to its end, and says `finish` as each arrives.
 * It rests while its page is hidden; what arrived meanwhile is said when the page shows again.
 */
export const countDown = defineComponent({
  props: { timeInfo: { type: Object as PropType<Period>, default: undefined } },

  emits: { finish: () => true },

  data: () => ({
    remaining: { day: 0, hour: '00', minute: '00', second: '00' },
    target: undefined as number | undefined,
    /** The target lies ahead, or nobody has been told yet that it has arrived. */
    awaited: false,
    ticking: undefined as ReturnType<typeof setInterval> | undefined,
    arrival: undefined as ReturnType<typeof setTimeout> | undefined,
  }),

  computed: {
    start() {
      return instant(this.timeInfo?.startTime)
    },

    end() {
      return instant(this.timeInfo?.endTime)
    },

    pageShown() {
      return pageOf(this)?.shown ?? true
    },

    textMsg() {
      return this.target === this.end ? '距结束' : '距开始'
    },
  },

  watch: {
    start: 'restart',
    end: 'restart',
    pageShown: 'run',
  },

  created() {
    this.restart()
  },

  beforeUnmount() {
    this.rest()
  },

  methods: {
    restart() {
      this.target = undefined
      this.awaited = false
      this.run()
    },

    run() {
      this.rest()
      if (!this.timeInfo || !this.pageShown) return
      this.ticking = setInterval(this.tick, second)
      this.tick()
    },

    rest() {
      clearInterval(this.ticking)
      clearTimeout(this.arrival)
    },

    tick() {
      const now = this.$serverTime
      const target = now > this.start ? this.end : this.start
      if (target !== this.target) {
        this.arrive()
        this.target = target
        this.awaited = now <= target
      }
      const remaining = this.$getTimeGaps(now, target)
      this.remaining = remaining
      if (remaining.gap >= second) return
      this.arrival = setTimeout(this.arrive, remaining.gap)
      if (target === this.end) clearInterval(this.ticking)
    },

    arrive() {
      if (!this.awaited) return
      this.awaited = false
      this.$emit('finish')
    },
  },
})
