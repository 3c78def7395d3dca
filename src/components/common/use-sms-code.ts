import { reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { useTimer } from '@/kit/timers'
import { isPhone } from '@/utils/account-rules'

const RESEND_SECONDS = 60

/** Requests SMS verification codes: one request at a time, and one code a minute. */
export function useSmsCode() {
  /** Whether the resend count-down is running. */
  const loadSecond = ref(false)
  const second = ref(RESEND_SECONDS)
  const timer = useTimer()
  let isSending = false

  function startCountDown() {
    // Count against the clock: phones pause timers while the user reads the SMS in another app.
    const end = Date.now() + RESEND_SECONDS * 1000
    loadSecond.value = true
    timer.every(1000, () => {
      second.value = Math.ceil((end - Date.now()) / 1000)
      if (second.value < 1) reset()
    })
  }

  /** Stops the count-down, so that the next code can be requested at once. */
  function reset() {
    timer.stop()
    loadSecond.value = false
    second.value = RESEND_SECONDS
  }

  async function request(send: () => Promise<unknown>) {
    if (loadSecond.value || isSending) return
    isSending = true
    try {
      await send()
    } finally {
      isSending = false
    }
    void $toast('发送成功，请注意查收')
    startCountDown()
  }

  /** `request` for a number that the user typed, which is validated first. */
  async function requestFor(mobile: string, send: (mobile: string) => Promise<unknown>) {
    if (loadSecond.value) return
    if (!isPhone(mobile)) return void $toast('请输入正确的手机号')
    await request(() => send(mobile))
  }

  return reactive({ loadSecond, second, request, requestFor, reset })
}
