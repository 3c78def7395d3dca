/*
 * Lists live rooms for the home tab, the room list and the replays, sums up a room for its end
 * page, and stores reservations. Rooms are first split by whether they have ended and put in
 * order, then turned into cards for the calling account. A reservation changes the room's
 * `reserved` list, which `cardOf` reads again for each card, so the next list already shows it.
 */
import type { previewLive, requestHomeLives } from '@/service/home/live'
import type { getLineEndDetail, requestOpenLives, requestReplays } from '@/service/live'
import { hasEnded, isOnAir, LIVE_STATUS } from '@/service/live/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import type { Paging } from '../../gateway/paging.ts'
import type { World } from '../../world.ts'
import { anchorOf, followers } from '../live/anchors.ts'
import { requireRoom, rooms } from '../live/book.ts'
import type { Room } from '../live/room.ts'
import { coverOf, infoOf, shortCount, statsOf } from '../live/views.ts'
import { storedComments } from './comments.ts'
import { livePageOf } from './paging.ts'

const reserve = 1

/** Those on air first, then the upcoming ones by their start. */
const openRooms = (world: World) =>
  rooms(world)
    .filter(({ status }) => !hasEnded(status))
    .sort(
      (one, other) =>
        Number(isOnAir(other.status)) - Number(isOnAir(one.status)) ||
        one.startTime - other.startTime,
    )

/**
 * Keeps the order of `openRooms`, so the room that starts soonest comes first.
 */
export const upcomingRooms = (world: World, anchorId: number) =>
  openRooms(world).filter((room) => room.anchorId === anchorId && !isOnAir(room.status))

/** The newest first. */
export const endedRooms = (world: World) =>
  rooms(world)
    .filter(({ status }) => hasEnded(status))
    .sort((one, other) => other.startTime - one.startTime)

/** A room in any list. */
export function cardOf({ world, account }: Pick<Call, 'world' | 'account'>, room: Room) {
  // `infoOf` and `statsOf` are cut down to named fields, so a field added to either does not reach
  // the cards until it is listed here.
  const { id, liveName, liveStatus, startTime, warmupType, warmupContent } = infoOf(room)
  const { viewStr, reservationCount, reservationStr, reservationAvatar } = statsOf(world, room)
  return {
    id,
    liveName,
    liveStatus,
    startTime,
    warmupType,
    warmupContent,
    viewStr,
    reservationCount,
    reservationStr,
    reservationAvatar,
    coverImagePath: coverOf(room),
    shareDescription: room.description,
    isReservation: Number(room.reserved.includes(account.uid)),
  }
}

/**
 * The two lists of open rooms never show an ended one, even if its status is asked for, because
 * `openRooms` drops it before the request's own filter. A missing `liveStatusList` matches nothing
 * and gives an empty list.
 */
export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/find_live_info_by_anchor_id': (
    call: Call<{ anchorIds: string[] }>,
  ): Answer<typeof requestHomeLives> =>
    openRooms(call.world)
      .filter(({ anchorId }) => call.fields.anchorIds.includes(String(anchorId)))
      .map((room) => ({ ...anchorOf(room.anchorId), ...cardOf(call, room) })),

  'POST /pym-live/api/auth/live/find_page': (
    call: Call<{ liveStatusList?: number[] }>,
  ): Answer<typeof requestOpenLives> =>
    openRooms(call.world)
      .filter(({ status }) => call.fields.liveStatusList?.includes(status))
      .map((room) => cardOf(call, room)),

  'POST /pym-live/api/auth/live/find_new_page': (
    call: Call<Paging>,
  ): Answer<typeof requestReplays> =>
    livePageOf(
      endedRooms(call.world).map((room) => cardOf(call, room)),
      call.fields,
    ),

  'POST /pym-live/api/auth/live/live_room_information'(
    call: Call<{ liveId: string }>,
  ): Answer<typeof getLineEndDetail> {
    const { world, account, fields } = call
    // The rooms in `liveInfoVo` below belong to this room's anchor, which is why one anchor can
    // fill every entry. That anchor needs an entry in `followers`, or the lookup fails as soon as
    // there is an upcoming room.
    const room = requireRoom(world, fields.liveId)
    const { viewingCount, viewStr, likeCount, likeStr, reservationCount } = statsOf(world, room)
    // Counted from the stored comments, unlike the other figures, which come from `statsOf`.
    const commentCount = storedComments(room).length
    return {
      viewCount: viewingCount,
      viewStr,
      likeCount,
      likeStr,
      reservationCount,
      commentCount,
      commentStr: shortCount(commentCount),
      liveInfoVo: upcomingRooms(world, room.anchorId).map((next) => ({
        ...cardOf(call, next),
        anchorQueryVo: anchorOf(room.anchorId),
        isFollowAnchor: Number(followers(world)[room.anchorId]!.includes(account.uid)),
      })),
    }
  },

  'POST /pym-live/api/auth/live/reservation_live'({
    world,
    account,
    fields,
  }: Call<{ liveId: string; type: string }>): Answer<typeof previewLive> {
    const room = requireRoom(world, fields.liveId)
    // The ended check has to come first. An ended room is not upcoming either, so the next line
    // would tell the user that the live has started.
    if (hasEnded(room.status)) throw new Refusal('直播已结束')
    if (room.status !== LIVE_STATUS.UPCOMING) throw new Refusal('直播已开始，快去看看吧')
    // Taking the account out before adding it back keeps the list free of duplicates. With [5, 7]
    // reserved, account 7 reserving again gives [5, 7], and cancelling gives [5].
    const others = room.reserved.filter((uid) => uid !== account.uid)
    // A `type` other than 1 cancels, and cancelling without a reservation changes nothing.
    room.reserved = Number(fields.type) === reserve ? [...others, account.uid] : others
  },
}
