/*
 * Loads the wheel's record and, between loads, counts the viewer's watching locally, second by
 * second. When a period is full, the watch time is reported and the record is loaded again shortly
 * after; that load sets the count anew from the back end's figures. The caller stops the count
 * with `stopWatching`.
 */
import { reactive, ref } from 'vue'
import { $toast } from '@/framework/utils/common'
import { useTimer } from '@/kit/timers'
import { getLotteryActivity, WHEEL_STATUS } from '@/service/live'
import type { LiveLottery, LotteryCondition } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import { watchCondition } from './conditions'

/** Gives the back end time to count what the viewer has just done. */
const reloadDelay = 1000

/** The wheel's record, and how far the viewer has watched towards the next chance. */
export function useWheelRecord(liveId: string, reportWatchTime: () => void) {
  const lotteryInfo = ref<LiveLottery>()
  /** From 0 to 1. */
  const watchProgress = ref(0)
  const [watchTimer, reloadTimer] = [useTimer(), useTimer()]

  function followWatching(condition: Partial<LotteryCondition> = {}) {
    // Without a condition both sides are 0, which also counts as done: progress is 1 and no timer
    // runs.
    const isDone = Number(condition.totalChance ?? 0) >= Number(condition.maxChance ?? 0)
    const period = 60 * (condition.watchedDuration ?? 0)
    watchTimer.stop()
    watchProgress.value = Number(isDone)
    if (isDone || !period) return

    // With a period of 5 minutes and 700 s watched, 700 % 300 = 100 s count towards the next
    // chance, so progress starts at a third.
    let watched = (condition.accumulatedViewTime ?? 0) % period
    watchProgress.value = watched / period
    watchTimer.every(1000, () => {
      watchProgress.value = ++watched / period
      if (watched < period) return
      watchProgress.value = 0
      watchTimer.stop()
      // The report goes out before the reload, so that the new record can include it.
      reportWatchTime()
      reloadSoon()
    })
  }

  /** Resolves with whether the room has a wheel. */
  async function load() {
    const isNewest = newestRun(lotteryInfo, 'record')
    const record = await getLotteryActivity(liveId).catch(ignoreFailure)
    if (record === undefined) return false
    if (!record?.id) {
      void $toast('活动已结束！')
      return false
    }
    // An overtaken answer is still used while there is no record at all.
    if (isNewest() || !lotteryInfo.value) {
      lotteryInfo.value = record
      followWatching(watchCondition(record))
      // Has to follow `followWatching`, which may just have started the timer.
      if (record.status >= WHEEL_STATUS.ENDED) watchTimer.stop()
    }
    return true
  }

  const reloadSoon = () => reloadTimer.after(reloadDelay, load)

  return reactive({ lotteryInfo, watchProgress, load, reloadSoon, stopWatching: watchTimer.stop })
}
