import { defineComponent } from 'vue'
import { bus } from '@/kit/bus'
import { storage } from '@/kit/storage'

declare module '@/kit/bus' {
  interface BusEvents {
    appBackgroundChange: [state: { inBackground: boolean }]
  }
}

const backgroundKey = 'appBackgroundTime'

/**
 * Measures how long a page was visible, not counting time in the background. The page defines
 * `reportStayTime`, which reads `stayTime` and resets it and `startTime` to 0.
 */
export default defineComponent({
  data: () => ({
    /** Milliseconds; 0 while nothing is measured. */
    startTime: 0,
    /** Whole seconds. */
    stayTime: 0,
    isAppHide: false,
    appInBackground: false,
  }),

  onLoad() {
    bus.on('appBackgroundChange', this.onAppBackgroundChange)
  },

  onShow() {
    if (!this.isAppHide) {
      this.startTime = Date.now()
      return
    }
    this.isAppHide = false
    const leftAt = Number(storage.get(backgroundKey))
    if (this.startTime && leftAt) this.startTime += Date.now() - leftAt
    storage.remove(backgroundKey)
  },

  /** Waits a tick, because `appBackgroundChange` may arrive just after this hook. */
  onHide() {
    setTimeout(() => {
      if (!this.appInBackground) this.endStay()
      this.appInBackground = false
    })
  },

  onUnload() {
    this.endStay()
  },

  methods: {
    reportStayTime() {
      throw new Error('a page that measures its dwell time has to define reportStayTime')
    },

    onAppBackgroundChange({ inBackground }: { inBackground: boolean }) {
      if (!inBackground) return
      this.appInBackground = true
      this.isAppHide = true
      storage.set(backgroundKey, String(Date.now()))
    },

    endStay() {
      storage.remove(backgroundKey)
      bus.off('appBackgroundChange', this.onAppBackgroundChange)
      if (!this.startTime) return
      this.stayTime = Math.floor((Date.now() - this.startTime) / 1000)
      this.reportStayTime()
    },
  },
})
