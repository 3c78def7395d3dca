/*
 * Turns what the chat says about the games into changes of the shared records in `games` and calls
 * on the popups. Handlers for the bag, the rain and the wheel replace a record as a whole, and an
 * empty one means that the game is gone. What an event doesn't carry, such as whether the viewer
 * has joined, is taken from the old record before it is replaced. Popups are looked up when an
 * event arrives, since each can be null by then. A game that goes on also starts the count of
 * watch time.
 */
import { nextTick } from 'vue'
import { $toast } from '@/framework/utils/common'
import {
  BAG_STATE,
  JOIN_CONDITION,
  RAIN_STATE,
  watchGiftRunning,
  WHEEL_STATUS,
} from '@/service/live'
import type { OwnEvents, RoomEvents } from '@/service/live'
import { ignoreFailure } from '@/utils/ignore-failure'
import { newestRun } from '@/utils/newest-run'
import type { GetPopups } from './game-popups'
import type { GameRecords } from './game-records'
import type { WatchTime } from './use-watch-time'

/**
 * `removeBagLater` and `keepBag` belong together: the second cancels what the first has planned.
 */
interface Hub {
  liveId: string
  games: GameRecords
  popups: GetPopups
  watchTime: WatchTime
  removeBagLater(): void
  keepBag(): void
}

/** The reactions to what the back end says about the games through the chat. */
export function gameEvents({ liveId, games, popups, watchTime, ...hub }: Hub) {
  async function updateLucklyBag(event: RoomEvents['lucky_bag']) {
    const { luckyBagId: id, state, condition, duration, startTime } = event
    // A removal planned at the last draw must not clear the bag that this event announces.
    hub.keepBag()
    if (state === BAG_STATE.REMOVED) {
      games.giftPack = {}
      return popups().bag?.close()
    }
    // The bag before it still shows for a while after its draw.
    const isOther = games.giftPack.id && games.giftPack.id !== id
    // Joining counts for one bag only: with bag 2 joined, an event for bag 5 starts as not joined,
    // while another event for bag 2 keeps the mark.
    const isJoin = !isOther && games.giftPack.isJoin
    games.giftPack = { id, state, duration, startTime, isJoin }
    watchTime.startCounting()
    if (state !== BAG_STATE.DRAWN) return
    hub.removeBagLater()
    await nextTick() // the popup reads the bag from its prop
    if (games.giftPack.isJoin || condition === JOIN_CONDITION.NONE)
      popups().bag?.queryLucklyDetail()
    else popups().bag?.close()
  }

  function updateRedBagData({
    redPacketRainId: id,
    state,
    startTime,
  }: RoomEvents['red_packet_rain']) {
    const { isQualification, isJoin } = games.redBag
    const { rain } = popups()
    // For a viewer who isn't qualified, the start of the rain is handled like its removal.
    if (state === RAIN_STATE.REMOVED || (state === RAIN_STATE.RUNNING && !isQualification)) {
      games.redBag = {}
      return rain?.close()
    }
    games.redBag =
      state === RAIN_STATE.ENDED ? {} : { id, state, startTime, isQualification, isJoin }
    watchTime.startCounting()
    // The record is already empty here after the end, so this relies on `isJoin` as read above. A
    // viewer who joined gets the result even with the popup closed.
    if (state === RAIN_STATE.ENDED && (rain?.show || isJoin)) rain?.queryDetail('end', id)
    if (state !== RAIN_STATE.RUNNING) return
    // An open popup keeps its tap count for the same rain until the detail arrives, whereas
    // `showPop` clears it at once.
    if (rain?.show) rain.queryDetail('start', id)
    else rain?.showPop(id)
  }

  function updateLotteryData(fields: RoomEvents['lottery']) {
    const { status } = fields
    const { wheel } = popups()
    const isOver = status === WHEEL_STATUS.ENDED || status === WHEEL_STATUS.CLOSED
    const isOn = status === WHEEL_STATUS.PREHEAT || status === WHEEL_STATUS.RUNNING
    watchTime.startCounting()
    if (isOn || (status === WHEEL_STATUS.ENDED && wheel?.show)) wheel?.getLotteryActivity()
    games.lotteryBag = isOver ? {} : fields
    if (isOver) wheel?.close()
  }

  function addLotteryChance(addChance: number) {
    const { bag, rain, wheel } = popups()
    const { status } = games.lotteryBag
    // A new chance at the wheel must not cover an open bag or rain; it passes without a toast.
    if (bag?.show || rain?.show) return
    if (wheel?.show) wheel.getLotteryActivity()
    else if (status === WHEEL_STATUS.PREHEAT) void $toast(`已获取${addChance}次转盘抽奖机会`)
    else if (status === WHEEL_STATUS.RUNNING) wheel?.showLottery(true)
  }

  async function updateWatchGift() {
    const isNewest = newestRun(games, 'watch gift')
    const gift = await watchGiftRunning(liveId).catch(ignoreFailure)
    // Undefined means that the request failed, and the gift on show stays. An answer without an id
    // means that the activity is over.
    if (gift === undefined || !isNewest()) return
    const { gifts } = popups()
    games.watchGift = gift?.id ? gift : {}
    if (!gift?.id) {
      void $toast('活动已结束')
      return gifts?.close()
    }
    watchTime.startCounting()
    if (gifts?.show) gifts.open()
  }

  return {
    updateLucklyBag,
    updateRedBagData,
    updateLotteryData,
    addLotteryChance,
    updateWatchGift,
    updateGiftPackJoin: (isJoin?: boolean) => (games.giftPack.isJoin = Boolean(isJoin)),
    // The marks may come before the rain itself. They then wait on a record without an id, and
    // `updateRedBagData` carries them over.
    updateRedRainJoin: ({ isQualification, isJoin }: OwnEvents['red_packet_rain']) =>
      Object.assign(games.redBag, { isQualification, isJoin }),
  }
}
