import { reactive, ref } from 'vue'
import { useTimer } from '@/kit/timers'

/** The digits take about this long to roll in, and then to fly out. */
const ROLL_MS = 2400
const FLY_OUT_MS = 800

/** The popup in which the user draws numbers. `onDrawn` follows once it has closed on a new one. */
export function useNumberDraw(draw: () => Promise<string>, onDrawn: () => unknown) {
  const timer = useTimer()
  const showLuckyDraw = ref(false)
  const currentNum = ref('')
  const showFadeIn = ref(false)
  const showFadeOut = ref(false)
  const disabledDraw = ref(false)

  function open() {
    currentNum.value = ''
    showFadeIn.value = false
    showLuckyDraw.value = true
  }

  async function continueDraw() {
    if (disabledDraw.value) return
    showFadeIn.value = false
    disabledDraw.value = true
    try {
      currentNum.value = String(await draw())
      showFadeIn.value = true
    } catch (failure) {
      // A number may have been drawn all the same, and then a chance is gone.
      await onDrawn()
      throw failure
    } finally {
      timer.after(ROLL_MS, () => (disabledDraw.value = false))
    }
    if (!showLuckyDraw.value) await onDrawn()
  }

  function waitDraw() {
    if (!currentNum.value || disabledDraw.value) return
    showFadeOut.value = true
    disabledDraw.value = true
    timer.after(FLY_OUT_MS, () => {
      showFadeOut.value = false
      disabledDraw.value = false
      return close()
    })
  }

  function close() {
    if (showFadeOut.value) return // it closes by itself in a moment
    const hasDrawn = showLuckyDraw.value && currentNum.value
    showLuckyDraw.value = false
    if (hasDrawn) return onDrawn()
  }

  return reactive({
    showLuckyDraw,
    currentNum,
    showFadeIn,
    showFadeOut,
    open,
    continueDraw,
    waitDraw,
    close,
  })
}
