/*
 * Builds the comment history of a live and serves it in two ways: by playback second for replays,
 * and by sequence number for scrolling. Both rebuild the whole list through storedComments on each
 * call, so numbering and order come from one place.
 */
import type { findLiveComments, findLiveCommentsByTime, StoredComment } from '@/service/live'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { audience } from '../live/audience.ts'
import { requireRoom } from '../live/book.ts'
import type { Room } from '../live/room.ts'

const remarks = [
  '来啦来啦，今天有什么新品',
  '这个颜色好温柔',
  '上次买的很好用，再囤一件',
  '可以再拿近一点看看吗',
  '今天的价格比平时划算',
  '送妈妈合适吗',
  '已下单，坐等发货',
  '3号还有库存吗',
  '主播讲得好细',
  '优惠券在哪里领',
  '蹲一个下一场',
]

const sampleCount = 120
/**
 * At four a second, the 120 samples fill the first 30 seconds, the last one falling at 29.75.
 */
const samplesPerSecond = 4

/** The audience's chatter, then what was really written. `second` counts from the live's start. */
export function storedComments(room: Room): (StoredComment & { second: number })[] {
  const viewers = audience()
  // A comment counts as a picture when its text equals a quick comment that has a commentType.
  const stickers = room.quickComments.filter(({ commentType }) => commentType)
  const samples = Array.from({ length: sampleCount }, (_, index) => ({
    ...viewers[index % viewers.length]!,
    text: remarks[index % remarks.length]!,
    time: room.startTime + (index * 1000) / samplesPerSecond,
  }))
  // Numbering follows the sort, so seq rises with time. A real comment written during the first 30
  // seconds therefore pushes up the numbers of later samples.
  return [...samples, ...room.comments]
    .sort((one, other) => one.time - other.time)
    .map(({ nick, avatar, text, time }, index) => ({
      seq: index + 1,
      nick,
      avatar,
      type: stickers.some(({ commentContent }) => commentContent === text) ? 'img' : 'text',
      text,
      second: Math.max(0, time - room.startTime) / 1000,
    }))
}

type Fields<Request extends (data: never) => unknown> = Call<Parameters<Request>[0]>

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/find_live_slide_comments': ({
    world,
    fields: { liveId, limit, time = 0 },
  }: Fields<typeof findLiveCommentsByTime>): Answer<typeof findLiveCommentsByTime> =>
    storedComments(requireRoom(world, liveId))
      .filter(({ second }) => second >= time)
      .slice(0, limit),

  'POST /pym-live/api/auth/live/find_live_comments'({
    world,
    fields: { liveId, limit, seq, isDown },
  }: Fields<typeof findLiveComments>): Answer<typeof findLiveComments> {
    const comments = storedComments(requireRoom(world, liveId))
    // With seq 50 and limit 20, going down returns 51 to 70 and going up returns 30 to 49, both in
    // ascending order. Without seq, down starts at the first comment and up ends at the latest.
    if (isDown) return comments.filter((comment) => comment.seq > (seq ?? 0)).slice(0, limit)
    return comments.filter((comment) => comment.seq < (seq ?? Infinity)).slice(-limit)
  },
}
