/*
 * Answers the home page's requests for anchors' lives and for reserving them. Lives aren't stored:
 * `currentLives` works them out from the world's clock and a fixed starting hour, so they go on
 * and off air as time passes. Just the reservations are kept, by live id, and both endpoints read
 * them. These lives are separate from the rooms in `samples.ts`.
 */
import type { previewLive, requestHomeLives } from '@/service/home'
import { day, hour } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import { shopTime } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'

/**
 * Compared strictly with the request's `type`; any other value cancels the reservation.
 */
const reserve = '1'
/**
 * How long a live stays on air before the anchor's next one takes its place.
 */
const showLength = 4 * hour

/** Each anchor is on air once a day, first at `startsIn` hours from the world's beginning. */
const shows = [
  {
    anchorId: '71',
    name: '阿沫的慢居时光',
    avatar: 2,
    cover: 'vase-trio',
    fans: 2386,
    startsIn: -1,
  },
  { anchorId: '72', name: '小鹿试色间', avatar: 3, cover: 'lipstick-trio', fans: 412, startsIn: 3 },
  { anchorId: '73', name: '南枝的包袋课', avatar: 4, cover: 'bag-bucket', fans: 168, startsIn: 12 },
]

export const anchorIds = shows.map(({ anchorId }) => anchorId)

/**
 * Rounded down to the full hour, so a world begun at 14:35 counts from 14:00. The daily rounds and
 * the ids are measured from this point.
 */
const schedule = table('liveSchedule', (world) => ({ start: now(world) - (now(world) % hour) }))

/** The uids of the users who have reserved, by live id. */
const reservations = table('liveReservations', (): Record<number, number[]> => ({}))

/** Each anchor's running or next live. */
function currentLives(world: World) {
  return shows.map((show) => {
    const first = schedule(world).start + show.startsIn * hour
    // Counts the shows that are over. With a first start at 17:00, round 0 lasts until 21:00, when
    // the difference reaches 0 and 0 + 1 gives round 1, the next day's show. The lower bound of 0
    // matters for a first start more than 20 hours ahead, which would otherwise give a negative
    // round.
    const round = Math.max(0, Math.floor((now(world) - first - showLength) / day) + 1)
    const startTime = first + round * day
    // A new round brings a new id, such as 71000 and then 71001, so reservations for a past show
    // don't carry over to the next. The factor leaves an anchor 1000 rounds before the ids run
    // into those of the next anchor.
    const id = Number(show.anchorId) * 1000 + round
    return { ...show, id, startTime, isOnAir: startTime <= now(world) }
  })
}

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/find_live_info_by_anchor_id': ({
    world,
    account,
    fields,
  }: Call<{ anchorIds: string[] }>): Answer<typeof requestHomeLives> =>
    currentLives(world)
      .filter(({ anchorId }) => fields.anchorIds.includes(anchorId))
      .sort((one, other) => one.startTime - other.startTime)
      .map(({ id, name, avatar, cover, fans, startTime, isOnAir }) => {
        // The account's reservation counts on top of the fixed number of fans: 412 fans and one
        // reservation show as 413.
        const reserved = reservations(world)[id] ?? []
        return {
          id,
          liveStatus: Number(isOnAir),
          coverImagePath: picture(`goods/${cover}.webp`),
          anchorAvatar: picture(`avatar-${avatar}.webp`),
          anchorName: name,
          viewStr: isOnAir ? String(fans) : '',
          reservationStr: String(fans + reserved.length),
          isReservation: Number(reserved.includes(account.uid)),
          startTime: shopTime(startTime),
        }
      }),

  'POST /pym-live/api/auth/live/reservation_live'({
    world,
    account,
    fields,
  }: Call): Answer<typeof previewLive> {
    // Searches just the running or next lives, so the id of a finished show isn't found and is
    // refused as ended.
    const live = currentLives(world).find(({ id }) => id === Number(fields.liveId))
    if (!live) throw new Refusal('直播已结束')
    if (live.isOnAir) throw new Refusal('直播已开始，快去看看吧')
    // Taking the account out first makes the call repeatable: reserving twice leaves one entry,
    // and cancelling without a reservation changes nothing.
    const others = (reservations(world)[live.id] ?? []).filter((uid) => uid !== account.uid)
    reservations(world)[live.id] = fields.type === reserve ? [...others, account.uid] : others
  },
}
