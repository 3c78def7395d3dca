/*
 * Defines the tabs of the live room list with their query parameters, and chooses the label and
 * action on a room's card.
 */
import type { RoomCardState } from '@/components/live/room-card.vue'
import { hasEnded, LIVE_STATUS } from '@/service/live'

const { LIVING, PAUSED, UPCOMING, ENDED } = LIVE_STATUS

export const tabs = [
  { title: '直播中', value: LIVING, params: { liveStatusList: [LIVING, PAUSED] } },
  { title: '直播预告', value: UPCOMING, params: { liveStatusList: [UPCOMING] } },
  { title: '直播回放', value: ENDED, params: { liveStatus: ENDED } },
]

/**
 * The replay flag is checked before the status, so an ended room with a replay reads 回放中, not 已结束.
 */
export function cardState(liveStatus: number, isReplay: boolean): RoomCardState {
  if (isReplay) return { kind: 'replay', text: '回放中', action: '查看回放' }
  if (liveStatus === UPCOMING) return { kind: 'upcoming', text: '预热中' }
  if (hasEnded(liveStatus)) return { kind: 'ended', text: '已结束', action: '已结束' }
  return { kind: 'living', text: '直播中', action: '进入直播间' }
}
