import { reactive } from 'vue'
import { useTimer } from '@/kit/timers'

const throttleDelay = 150
const idleDelay = 500
/** Beyond this offset `scrollIng` stays set, and the floating box folded, until the user taps it. */
const autoResetLimit = 600

/** The scroll state that the tabs get as props. The page passes its scroll events to `track`. */
export function usePageOffset() {
  const throttleTimer = useTimer()
  const idleTimer = useTimer()
  let latestTop = 0
  let isThrottled = false

  const offset = reactive({ scrollTop: 0, scrollIng: false, track, endScrolling, reset })

  function track(scrollTop: number) {
    latestTop = scrollTop
    if (!isThrottled) publish()

    offset.scrollIng = true
    if (scrollTop <= autoResetLimit) idleTimer.after(idleDelay, endScrolling)
    else idleTimer.stop()
  }

  /** Throttled with a trailing call, so that the final offset is never dropped. */
  function publish() {
    offset.scrollTop = latestTop
    isThrottled = true
    throttleTimer.after(throttleDelay, () => {
      isThrottled = false
      if (offset.scrollTop !== latestTop) publish()
    })
  }

  function endScrolling() {
    offset.scrollIng = false
  }

  function reset() {
    offset.scrollTop = latestTop = 0
  }

  return offset
}
