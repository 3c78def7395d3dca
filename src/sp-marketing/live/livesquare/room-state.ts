import type { RoomCardState } from '@/components/live/room-card.vue'
import type { SquareLiveRoom } from '@/service/live-square'

// The state codes of the messenger's live service.
const living = [101, 105]
const upcoming = 102
const ended = [103, 104, 106, 107]
const REPLAY = { OFFERED: 0, NONE: 1 }

/** Nothing for a combination of codes that is not known. */
export function roomState({
  wechatLiveState: state,
  wechatReplayState: replay,
}: SquareLiveRoom): RoomCardState | undefined {
  if (living.includes(state)) return { kind: 'living', text: '直播中', action: '进入直播间' }
  if (state === upcoming) return { kind: 'upcoming', text: '未开始' }
  if (!ended.includes(state)) return
  if (replay === REPLAY.OFFERED) return { kind: 'replay', text: '回放', action: '查看回放' }
  if (replay === REPLAY.NONE) return { kind: 'ended', text: '已结束', action: '已结束' }
}
