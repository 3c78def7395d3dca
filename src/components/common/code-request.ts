import { defineComponent } from 'vue'
import { resendCountdown } from './resend-countdown'

/** Has a code texted, one at a time and one a minute. */
export const codeRequest = defineComponent({
  mixins: [resendCountdown],

  data: () => ({ sendingCode: false }),

  methods: {
    async requestCode(send: () => Promise<unknown>) {
      if (this.loadSecond || this.sendingCode) return
      this.sendingCode = true
      try {
        await send()
      } finally {
        this.sendingCode = false
      }
      void this.$toast('发送成功，请注意查收')
      this.startCountdown()
    },
  },
})
