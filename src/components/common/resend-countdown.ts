import { defineComponent } from 'vue'

const wait = 60

/** Seconds until another code may be asked for. */
export const resendCountdown = defineComponent({
  data: () => ({
    loadSecond: false,
    second: wait,
    timer: undefined as ReturnType<typeof setInterval> | undefined,
  }),

  beforeUnmount() {
    this.stopCountdown()
  },

  methods: {
    startCountdown() {
      if (this.$.isUnmounted) return
      this.stopCountdown()
      this.loadSecond = true
      // Phones stop the timers of an app that the user leaves to read the code.
      const end = Date.now() + wait * 1000
      this.timer = setInterval(() => {
        this.second = Math.ceil((end - Date.now()) / 1000)
        if (this.second < 1) this.stopCountdown()
      }, 1000)
    },

    stopCountdown() {
      clearInterval(this.timer)
      this.loadSecond = false
      this.second = wait
    },
  },
})
