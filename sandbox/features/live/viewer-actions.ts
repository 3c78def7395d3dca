/*
 * Handles what viewers do to a room or its anchor: follow, like, share, and ask whether they have
 * reserved. The calls that write check the request first, then change the shared state, and then
 * emit an event of the book, so listeners find the change in place. Likes also push new statistics
 * to the room. What a viewer did is kept by uid in the room's `viewers`, through `viewerIn`.
 */
import type { isReservationLive } from '@/service/home/live'
import type { addLikeCount, clickShareLive, followAnchor } from '@/service/live'
import { hasEnded } from '@/service/live/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { followers } from './anchors.ts'
import { followed, invited, liked, requireRoom } from './book.ts'
import { pushEvent } from './chat/push.ts'
import { viewerIn } from './room.ts'
import { shortCount, statsOf } from './views.ts'

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/follow_anchor'({
    world,
    account: { uid },
    fields,
  }: Call): Answer<typeof followAnchor> {
    const anchorId = Number(fields.anchorId)
    // Undefined for an anchor without a list of followers, which is refused below. For the others,
    // leaving the account out first means that following twice doesn't list it twice.
    const others = followers(world)[anchorId]?.filter((follower) => follower !== uid)
    if (!others) throw new Refusal('主播不存在')
    // A `type` other than 1 unfollows, and does so without an event. A repeated follow does emit
    // again.
    const follows = Number(fields.type) === 1
    followers(world)[anchorId] = follows ? [...others, uid] : others
    if (follows) followed.emit(world, anchorId, uid)
  },

  'POST /pym-live/api/auth/live/increase_like_count'({
    world,
    account: { uid },
    fields,
  }: Call<{ liveId: string; count: string }>): Answer<typeof addLikeCount> {
    const room = requireRoom(world, fields.liveId)
    const count = Number(fields.count)
    if (hasEnded(room.status)) throw new Refusal('直播已结束')
    // Refuses 0, negative numbers, fractions such as 2.5 and text that isn't a number, before
    // either total is touched.
    if (!Number.isInteger(count) || count < 1) throw new Refusal('点赞数不正确')
    // The room's total and the viewer's own likes grow together. The total also includes the likes
    // the room started with, so it isn't the sum over its viewers.
    room.likeCount += count
    viewerIn(room, uid).likes += count
    liked.emit(world, room, uid)
    pushEvent(world, room, 'data_changes', statsOf(world, room))
    return { likeCount: room.likeCount, likeStr: shortCount(room.likeCount) }
  },

  'POST /pym-live/api/auth/live/is_reservation_live': ({
    world,
    account,
    fields,
  }: Call<{ liveId: string }>): Answer<typeof isReservationLive> =>
    Number(requireRoom(world, fields.liveId).reserved.includes(account.uid)),

  'POST /pym-live/api/auth/live/click_shares_live'({
    world,
    account: { uid },
    fields,
  }: Call<{ liveId: string; userId: string }>): Answer<typeof clickShareLive> {
    const room = requireRoom(world, fields.liveId)
    const inviter = Number(fields.userId)
    // Looks through all inviters, so an account counts once per room, for the first one whose link
    // it came by.
    const isCounted = Object.values(room.viewers).some((viewer) => viewer.invited.includes(uid))
    // A missing or non-numeric inviter, one's own link and a repeated visit are no errors: the
    // call ends quietly without counting.
    if (!inviter || inviter === uid || isCounted) return
    // Creates the inviter's entry if they have done nothing in the room yet.
    viewerIn(room, inviter).invited.push(uid)
    invited.emit(world, room, inviter)
  },
}
