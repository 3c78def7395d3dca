/*
 * Serves the share, activity and viewing rankings of a live room. Each endpoint supplies a top
 * score for the invented crowd and a way to count one account's deeds. `ranking` then merges the
 * accounts with the crowd, sorts them by count and cuts out the requested page. Account counts are
 * read from the room at each request, so new likes, comments or invitations move an account up.
 */
import type {
  getActiveList,
  getOnlineList,
  getShareList,
  LiveRankRow,
  RankRequest,
} from '@/service/live'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { accounts } from '../account/accounts.ts'
import { audience } from '../live/audience.ts'
import { requireRoom } from '../live/book.ts'
import { membersOf } from '../live/chat/sessions.ts'
import { groupOf } from '../live/room.ts'
import type { Room } from '../live/room.ts'
import { livePageOf } from './paging.ts'

/**
 * The whole audience is repeated once per ending. The empty first one puts the unchanged nicknames
 * at the top of the crowd, where the counts are highest.
 */
const nickEndings = [
  '',
  '呀',
  '酱',
  '不吃辣',
  '在路上',
  '爱喝茶',
  '同学',
  '的日常',
  '要早睡',
  '小姐',
  '来了',
]
const pointsPerComment = 5

/** Enough viewers for three pages. Their counts fall from `best` to 0. */
const crowd = (best: number): LiveRankRow[] =>
  nickEndings
    .flatMap((ending) =>
      audience().map(({ nick, avatar }) => ({ nickName: nick + ending, avatar })),
    )
    .map((row, index) => ({ ...row, uid: 7001 + index, count: Math.floor(best / (index + 1)) }))

/** The crowd, and the accounts whose count is above 0. */
function ranking(
  call: Call<RankRequest>,
  best: number,
  countOf: (room: Room, uid: number) => number,
) {
  const room = requireRoom(call.world, call.fields.liveId)
  const own = accounts(call.world)
    .map(({ uid, userName, userPhoto }) => ({
      uid,
      nickName: userName,
      avatar: userPhoto,
      count: countOf(room, uid),
    }))
    .filter(({ count }) => count > 0)
  // With a best of 6 the crowd counts 6, 3, 2, 1, 1, 1 and then 0. An account with 3 lands in
  // second place, ahead of the viewer with 3, because accounts come first in the array and the
  // sort is stable.
  const rows = [...own, ...crowd(best)].sort((one, other) => other.count! - one.count!)
  return livePageOf(rows, call.fields)
}

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/find_share_page': (
    call: Call<RankRequest>,
  ): Answer<typeof getShareList> =>
    ranking(call, 6, (room, uid) => room.viewers[uid]?.invited.length ?? 0),

  'POST /pym-live/api/auth/live/find_active_page': (
    call: Call<RankRequest>,
  ): Answer<typeof getActiveList> =>
    ranking(call, 60, (room, uid) => {
      const comments = room.comments.filter((comment) => comment.uid === uid)
      // Four likes and two comments give 4 + 2 * 5 = 14 points. An account without a viewer entry
      // still scores by its comments.
      return (room.viewers[uid]?.likes ?? 0) + comments.length * pointsPerComment
    }),

  'POST /pym-live/api/auth/live/find_viewing_page': (
    call: Call<RankRequest>,
  ): Answer<typeof getOnlineList> =>
    ranking(call, 4, (room, uid) =>
      Number(membersOf(call.world, groupOf(room)).some(({ userID }) => userID === String(uid))),
    ),
}
