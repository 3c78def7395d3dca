import { timestamp } from '@/framework/utils/timestamp'
import type { sendUserOnlineTime } from '@/service/live'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { sum } from '../../money.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { requireRoom } from '../live/book.ts'
import { membersOf, visitEnded } from '../live/chat/sessions.ts'
import type { Session } from '../live/chat/sessions.ts'
import { groupOf } from '../live/room.ts'
import type { Room } from '../live/room.ts'
import { progressed } from './deeds.ts'
import type { Game } from './game.ts'

type Stretch = [start: number, end: number]

/** By "room:uid", stretches that don't overlap. */
const stretches = table('liveWatchTime', (): Record<string, Stretch[]> => ({}))

/** When each chat connection was first noticed. */
const connectedSince = new WeakMap<Session, number>()

/** The rankings count the time in all rooms together. */
const ALL_ROOMS = { id: 0 }

function addStretch(world: World, room: Pick<Room, 'id'>, uid: number, [start, end]: Stretch) {
  if (!(start < end)) return
  const key = `${room.id}:${uid}`
  const known = stretches(world)[key] ?? []
  const touched = known.filter(([from, to]) => from <= end && to >= start)
  const times = [start, end, ...touched.flat()]
  const others = known.filter((stretch) => !touched.includes(stretch))
  stretches(world)[key] = [...others, [Math.min(...times), Math.max(...times)]]
}

export const viewersIn = (world: World, room: Room) => [
  ...new Set(membersOf(world, groupOf(room)).map(({ userID }) => Number(userID))),
]

/** Reports come only every half minute, so an open connection counts too. */
export function countConnectedTime(world: World, room: Room, uid: number) {
  for (const session of membersOf(world, groupOf(room))) {
    if (session.userID !== String(uid)) continue
    if (!connectedSince.has(session)) connectedSince.set(session, now(world))
    addStretch(world, room, uid, [connectedSince.get(session)!, now(world)])
  }
}

export function secondsWatched(world: World, game: Game, uid: number) {
  let total = 0
  for (const [start, end] of stretches(world)[`${game.liveId}:${uid}`] ?? []) {
    total += Math.max(0, Math.min(end, game.endTime) - Math.max(start, game.announcedAt))
  }
  return Math.floor(total / 1000)
}

/** The milliseconds that an account has watched in any room during a period. */
export function timeWatched(world: World, uid: number, period: { start: number; end: number }) {
  return sum(stretches(world)[`${ALL_ROOMS.id}:${uid}`] ?? [], ([start, end]) =>
    Math.max(0, Math.min(end, period.end) - Math.max(start, period.start)),
  )
}

// The app reports its time only in rooms with a game, so a visit to the chat counts too.
visitEnded.on((world, uid, start, end) => addStretch(world, ALL_ROOMS, uid, [start, end]))

export const endpoints: Endpoints = {
  'POST /pym-live/api/auth/live/view_event'({
    world,
    now,
    account: { uid },
    fields,
  }: Call<Parameters<typeof sendUserOnlineTime>[0]>): Answer<typeof sendUserOnlineTime> {
    const room = requireRoom(world, fields.liveId)
    const end = Math.min(timestamp(fields.endTime), now)
    for (const where of [room, ALL_ROOMS])
      addStretch(world, where, uid, [timestamp(fields.startTime), end])
    progressed.emit(world, room, uid)
  },
}
