import { reactive } from 'vue'
import { usePage } from '@/kit/pages/own-page'
import { back, pages, push, topPage } from '@/kit/pages/stack'
import { useTimer } from '@/kit/timers'
import type { CircleMaterial } from '@/service/circle'

const overlayPath = '/sp-user/circle/app-video-control'
const LEAVE_DELAY_MS = 100

/** Opens one controls overlay over the detail page, and closes the page after that overlay. */
export function useVideoOverlay() {
  const page = usePage()!
  const timer = useTimer()

  /** After a reload the overlay is there before the page. */
  const isRestored = pages[pages.indexOf(page) + 1]?.record.path === overlayPath

  const overlay = reactive({
    isRestored,
    wasOpened: isRestored,

    open(post: CircleMaterial) {
      if (overlay.wasOpened || page !== topPage()) return
      overlay.wasOpened = true
      void push(`${overlayPath}?data=${encodeURIComponent(JSON.stringify(post))}`)
    },

    leaveSoon() {
      timer.after(LEAVE_DELAY_MS, () => page === topPage() && back())
    },
  })
  return overlay
}
