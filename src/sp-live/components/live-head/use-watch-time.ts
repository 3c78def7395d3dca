import { onBeforeUnmount } from 'vue'
import { date } from '@/framework/utils/date'
import { useTimer } from '@/kit/timers'
import { sendUserOnlineTime } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import { serverClock } from '@/utils/server-time'

const reportInterval = 30_000

const timeNow = () => date(serverClock.time).format('YYYY-MM-DD HH:mm:ss')

export type WatchTime = ReturnType<typeof useWatchTime>

/** Reports how long the viewer has watched, for as long as the room has a game. */
export function useWatchTime(liveId: string, hasGame: () => boolean) {
  const [reportTimer, onceTimer] = [useTimer(), useTimer()]
  /** Where the time that is not reported yet starts; empty while none is counted. */
  let startTime = ''

  /** After a failure the stretch stays open, and the next report covers it again. */
  async function report() {
    const endTime = timeNow()
    await sendUserOnlineTime({ liveId, startTime, endTime }).then(() => {
      if (startTime && startTime < endTime) startTime = endTime
    }, ignoreFailure)
  }

  async function reportOrStop() {
    if (!hasGame()) startTime = ''
    else if (startTime) await report()
  }

  /** Resolves when what was counted until now has been reported. */
  function restart() {
    onceTimer.stop()
    reportTimer.every(reportInterval, reportOrStop)
    return reportOrStop()
  }

  /** An extra report for the moment at which a chance at the wheel is due. */
  function reportAfter(seconds: number) {
    const from = timeNow()
    onceTimer.after(Math.max(0, seconds) * 1000, () =>
      sendUserOnlineTime({ liveId, startTime: from, endTime: timeNow() }).catch(ignoreFailure),
    )
  }

  onBeforeUnmount(reportOrStop)

  return { startCounting: () => void (startTime ||= timeNow()), report, restart, reportAfter }
}
