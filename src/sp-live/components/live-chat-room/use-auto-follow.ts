import { nextTick, ref, watch } from 'vue'
import { useTimer } from '@/kit/timers'

const scrollDelay = 100

/** Keeps the newest line in view, or counts unread lines while the viewer reads back. */
export function useAutoFollow(showNewest: () => void) {
  const isScroll = ref(true)
  const unread = ref(0)
  const timer = useTimer()
  let isScheduled = false

  async function scroll() {
    isScheduled = false
    await nextTick()
    if (isScroll.value) showNewest()
  }

  function handMsgSuccess(count = 1) {
    if (!isScroll.value) return void (unread.value += count)
    if (!isScheduled) timer.after(scrollDelay, scroll)
    isScheduled = true
  }

  watch(isScroll, (follows) => {
    if (!follows) return
    unread.value = 0
    void scroll()
  })

  return { isScroll, unread, handMsgSuccess }
}
