import type { LiveLottery, LuckyBag, RedPacketRain, WatchGiftActivity } from '@/service/live'

/** The room's games, at most one of each kind. A record without an id means none. */
export interface GameRecords {
  giftPack: Partial<LuckyBag>
  redBag: Partial<RedPacketRain>
  lotteryBag: Partial<LiveLottery>
  watchGift: Partial<WatchGiftActivity>
}

export const noGames = (): GameRecords => ({
  giftPack: {},
  redBag: {},
  lotteryBag: {},
  watchGift: {},
})
