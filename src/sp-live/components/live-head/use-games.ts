/*
 * Keeps the room's games in one reactive object, which the entry requests fill and the chat's
 * handlers from `gameEvents` change afterwards. The same object tells the watch time whether there
 * is still a game to report for. `initActivity` serves both the entry and a reconnection: it
 * reports the time so far, empties the records and loads them anew. The timer that removes a drawn
 * bag is shared with the handlers, which can stop it.
 */
import { reactive } from 'vue'
import { useTimer } from '@/kit/timers'
import {
  getLotteryActivity,
  getLucklyBag,
  getRedBagActivity,
  watchGiftRunning,
  WHEEL_STATUS,
} from '@/service/live'
import type { LiveLottery } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import { watchCondition } from '../live-lottery/conditions'
import { gameEvents } from './game-events'
import type { GetPopups } from './game-popups'
import { noGames } from './game-records'
import { useWatchTime } from './use-watch-time'

/**
 * A wheel in another status is left out at entry, as if the room had none.
 */
const shownAtEntry: number[] = [WHEEL_STATUS.PREHEAT, WHEEL_STATUS.RUNNING, WHEEL_STATUS.ENDED]

/** Loads the room's games and keeps them in step with the chat's events. */
export function useGames(
  liveId: string,
  popups: GetPopups,
  bagClosedTime: () => number | undefined,
) {
  const games = reactive(noGames())
  const watchTime = useWatchTime(liveId, () => Object.values(games).some(({ id }) => id))
  const bagTimer = useTimer()

  function takeWheel(wheel: LiveLottery) {
    games.lotteryBag = wheel
    if (wheel.status === WHEEL_STATUS.PREHEAT) popups().wheel?.getLotteryActivity()
    const watching = watchCondition(wheel)
    if (!watching || watching.maxChance === watching.totalChance) return
    const { watchedDuration, accumulatedViewTime } = watching
    // In seconds: with 5 minutes required and 120 s watched, the report follows after 300 − 120 =
    // 180 s. A negative rest is reported at once.
    watchTime.reportAfter(60 * (watchedDuration ?? 0) - (accumulatedViewTime ?? 0))
  }

  async function initActivity() {
    const isNewest = newestRun(games, 'set-up')
    // This has to come before the records are emptied: without a game, the watch time drops its
    // open stretch instead of reporting it.
    const reporting = watchTime.restart()
    Object.assign(games, noGames())
    bagTimer.stop()
    // The answers must include the time watched before a reconnection.
    await reporting

    // Each request catches its own failure, so one refused game doesn't keep the others from
    // showing.
    const [bag, rain, wheel, gift] = await Promise.all([
      getLucklyBag(liveId).catch(ignoreFailure),
      getRedBagActivity(liveId).catch(ignoreFailure),
      getLotteryActivity(liveId).catch(ignoreFailure),
      watchGiftRunning(liveId).catch(ignoreFailure),
    ])
    // If another set-up has begun meanwhile, its answers count and these are dropped.
    if (!isNewest()) return
    if (bag?.id) games.giftPack = bag
    if (rain?.id) games.redBag = rain
    if (wheel?.id && shownAtEntry.includes(wheel.status)) takeWheel(wheel)
    if (gift?.id) games.watchGift = gift
    if ([bag, rain, wheel, gift].some((game) => game?.id)) watchTime.startCounting()
  }

  // A closing time that is missing or 0 becomes one second.
  const removeBagLater = () =>
    bagTimer.after((bagClosedTime() || 1) * 1000, () => (games.giftPack = {}))

  return {
    games,
    reportWatchTime: watchTime.report,
    initActivity,
    ...gameEvents({ liveId, games, popups, watchTime, keepBag: bagTimer.stop, removeBagLater }),
  }
}
