import { onScopeDispose, reactive, ref } from 'vue'
import { LIVE_ADD_LIKE } from '@/constants/log-event'
import { useTimer } from '@/kit/timers'
import { addLikeCount } from '@/service/live'
import { login } from '@/service/user/app'
import { $throttle } from '@/utils/common'
import { ignoreFailure } from '@/utils/ignore-failure'
import { logger } from '@/utils/logger'
import { tapFeedback } from '../tap-feedback'
import type { Children } from './children'
import type { RoomState } from './room-state'

const feedbackInterval = 200
const reportWindow = 2500

/** Counts the viewer's likes and reports them once per window. */
export function useLikes(state: RoomState, children: Pick<Children, 'likes'>) {
  /** The likes that the room's total doesn't hold yet. */
  const likeNum = ref(0)
  const windowTimer = useTimer()
  let underWay = 0
  let windowEnd: Promise<boolean> | undefined

  const showFeedback = $throttle(() => {
    children.likes()?.doLikeAmin()
    tapFeedback()
  }, feedbackInterval)

  async function report() {
    const count = likeNum.value - underWay
    if (!count) return true
    underWay += count
    const total = await addLikeCount(state.liveId, count).then(
      (total) => total ?? {},
      ignoreFailure,
    )
    underWay -= count
    if (!total) return false
    logger.logEvent({ event: LIVE_ADD_LIKE, liveId: state.liveId, count })
    likeNum.value -= count
    Object.assign(state.liveTotalCount, total)
    return true
  }

  /** Resolves with whether the like has been reported. `isUrgent` skips the wait if no window is open. */
  function like(isUrgent = false): Promise<boolean> {
    likeNum.value++
    // Asked for now, not at the end of the window, when the viewer may have left.
    login().catch(ignoreFailure)
    showFeedback()
    if (windowEnd) return windowEnd
    windowEnd = new Promise((resolve) =>
      windowTimer.after(reportWindow, () => {
        windowEnd = undefined
        resolve(report())
      }),
    )
    return isUrgent ? report() : windowEnd
  }

  // Leaving the room ends the open window.
  onScopeDispose(() => windowEnd && report())

  return reactive({ likeNum, like })
}
