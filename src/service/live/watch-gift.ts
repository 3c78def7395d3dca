import { service } from '@/framework'
import type { GamePrize } from './game-records'
import type { LiveId } from './records'

export interface WatchGiftAward extends GamePrize {
  id: number
  /** The minutes of watching that unlock it. */
  duration: number
  giftType: 'coupon' | 'lottery_chance'
  awardState: number
}

export interface WatchGiftActivity {
  id: number
  awards?: WatchGiftAward[]
  /** The seconds that the viewer has watched. */
  watchDuration?: number
  /** The rules. */
  remark?: string
}

/** Both times are of the server's clock, like "2030-05-01 20:00:00". */
export const sendUserOnlineTime = (stretch: {
  liveId: LiveId
  startTime: string
  endTime: string
}) =>
  service.postJson<unknown>({
    url: '/pym-live/api/auth/live/view_event',
    isExtra: true,
    data: stretch,
  })

export const watchGiftRunning = (liveId: LiveId) =>
  service.postForm<WatchGiftActivity | null>({
    url: '/pym-live/api/auth/live/watch_gift/running',
    data: { liveId },
  })

/** A falsy answer means that none of the award is left. */
export const watchGiftReceive = (id: number, awardId: number) =>
  service.postForm<boolean | null>({
    url: '/pym-live/api/auth/live/watch_gift/receive_award',
    data: { id, awardId },
  })

/** Reports that an award's time is reached. The back end replies through the chat. */
export const finishWatchGift = (liveId: LiveId, awardId: number) =>
  service.postForm<unknown>({
    url: '/pym-live/api/auth/live/watch_gift/watch_report',
    data: { liveId, awardId },
  })
