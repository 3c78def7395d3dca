import { ref, watch } from 'vue'
import { usePageHook } from '@/kit/pages/hooks'
import { usePage } from '@/kit/pages/own-page'
import { closeCovered, push, redirect } from '@/kit/pages/stack'
import { closeRoom, isOverlayPage, pagesAbove, useRoomPage } from './room-pages'

/** For a player page, which shows nothing but the video and opens its overlay page over itself. */
export function usePlayerPage() {
  const page = usePage()!
  let hasOverlay = false

  // When a page such as the bank's cashier replaces the overlay, the video must not play on below it.
  watch(
    () => pagesAbove(page)[0],
    (above) => hasOverlay && above && !isOverlayPage(above) && closeCovered(page),
  )

  return {
    /** After a reload the overlay is there already. */
    async openOverlay(url: string) {
      hasOverlay = true
      if (!isOverlayPage(pagesAbove(page)[0])) await push(url)
    },

    /** For `onShow`: a bare video has no way out, so it leaves with its overlay, loaded or not. */
    closeIfBare() {
      if (hasOverlay) closeRoom(page)
    },
  }
}

/** For an overlay page. The result turns true when the player page below it listens to the bus. */
export function useOverlayPage(playerUrl: () => string) {
  const page = usePage()!
  const room = useRoomPage()
  const isReady = ref(false)

  if (room === page) {
    queueMicrotask(() => void redirect(playerUrl())) // opened by its own address
  } else {
    room.start() // a reload starts only the top page
    void room.ready.then((isMounted) => (isReady.value = isMounted))
  }

  usePageHook('onBackPress', ({ from }) => {
    if (from !== 'system') return
    closeRoom(room)
    return true
  })

  return isReady
}
