/*
 * Builds the messages of the room chat and writes them to the members' streams. What viewers say
 * goes through `broadcast`, which leaves out the sending session; system events carry the fixed
 * `admin` sender and travel as custom messages to a room or as text messages to one account.
 * `envelope` numbers messages from a counter that all worlds share, and that sequence later lets
 * `revoke` find a recorded comment. Receivers are looked up at the moment of each push, so nothing
 * is queued for viewers who are absent.
 */
import type { ChatMessage, CustomMessage, GroupNotice, TextMessage } from '@/kit/chat'
import type { GroupAttributes, OwnEvents, RoomEvents } from '@/service/live'
import { GROUP_NOTICE } from '@/service/live/codes'
import { now } from '../../../world.ts'
import type { World } from '../../../world.ts'
import { commented } from '../book.ts'
import { groupOf } from '../room.ts'
import type { Room } from '../room.ts'
import { emitTo, membersOf } from './sessions.ts'
import type { Session } from './sessions.ts'

type Sender = Pick<Session, 'userID' | 'nick' | 'avatar'>

/** An order is only shown, like what viewers do, but no viewer may announce one. */
type PushedEvents = RoomEvents & {
  buy_goods: { userId: string | number; userName: string; userAvatar?: string; text: string }
}

export const muteSeconds = 3600

const admin: Sender = { userID: 'administrator', nick: '', avatar: '' }

/** Starts at the clock, so that it also rises across restarts. */
let lastSequence = Date.now()

/**
 * Each call uses up a sequence number, so a message needs exactly one envelope. The time is in
 * whole seconds: 1700000000999 ms becomes 1700000000.
 */
const envelope = (world: World, { userID, nick, avatar }: Sender, cloudCustomData: string) => ({
  from: userID,
  nick,
  avatar,
  time: Math.floor(now(world) / 1000),
  sequence: ++lastSequence,
  cloudCustomData,
})

/** Everybody in the room, or the connections of one account. */
const receivers = (world: World, room: Room, uid?: number) =>
  membersOf(world, groupOf(room)).filter(({ userID }) => !uid || userID === String(uid))

function broadcast<Message extends ChatMessage>(
  world: World,
  room: Room,
  sender: Sender,
  message: Message,
) {
  // Compares session objects, not user ids: a second connection of the same account still gets the
  // message. `admin` and the speakers from the audience are not stored sessions, so nobody is left
  // out of theirs.
  const others = receivers(world, room).filter((session) => session !== sender)
  emitTo(others, 'messages', [message])
  return message
}

export const sendText = (world: World, room: Room, sender: Sender, text: string, data: string) =>
  broadcast<TextMessage>(world, room, sender, {
    ...envelope(world, sender, data),
    kind: 'text',
    text,
  })

export const sendCustom = (world: World, room: Room, sender: Sender, data: string) =>
  broadcast<CustomMessage>(world, room, sender, {
    ...envelope(world, sender, String(room.id)),
    kind: 'custom',
    data,
  })

/** Keeps a comment for the games and the replay. */
export function recordComment(world: World, room: Room, message: TextMessage) {
  // The sequence is kept for `revoke`. The comment's time stays in milliseconds, unlike that of
  // the message.
  const { from, nick, avatar, text, sequence } = message
  const comment = { uid: Number(from), nick, avatar, text, time: now(world), sequence }
  room.comments.push(comment)
  commented.emit(world, room, comment)
}

/** A system event for everybody in the room. */
export function pushEvent<Name extends keyof PushedEvents>(
  world: World,
  room: Room,
  event: Name,
  fields?: PushedEvents[Name],
) {
  // The fixed keys follow the spread, so `fields` cannot replace `client`, `event` or `liveId`.
  sendCustom(
    world,
    room,
    admin,
    JSON.stringify({ ...fields, client: 'system', event, liveId: room.id }),
  )
}

/** A system event about one viewer, which travels as a text message. */
export function pushEventTo<Name extends keyof OwnEvents>(
  world: World,
  room: Room,
  uid: number,
  event: Name,
  fields?: OwnEvents[Name],
) {
  const data = JSON.stringify({ ...fields, client: 'system', event, liveId: room.id })
  // The details sit in cloudCustomData; the text holds just the name of the event.
  const message: TextMessage = { ...envelope(world, admin, data), kind: 'text', text: event }
  emitTo(receivers(world, room, uid), 'messages', [message])
}

type Notice = Pick<GroupNotice, 'operationType' | 'muteTime'>

const noticeOf = (world: World, room: Room, notice: Notice): GroupNotice => ({
  ...envelope(world, admin, ''),
  ...notice,
  kind: 'notice',
  groupID: groupOf(room),
  operatorID: admin.userID,
})

/** For one viewer, or without `uid` for all. */
export function pushNotice(world: World, room: Room, notice: Notice, uid?: number) {
  emitTo(receivers(world, room, uid), 'messages', [noticeOf(world, room, notice)])
}

export function pushAttribute<Key extends keyof GroupAttributes>(
  world: World,
  room: Room,
  key: Key,
  value: GroupAttributes[Key],
) {
  // The value is JSON within the JSON that emitTo writes, so a reader has to parse it a second
  // time.
  emitTo(receivers(world, room), 'attributes', { [key]: JSON.stringify(value) })
}

export const statusAttribute = (room: Room) => ({
  live_id: room.id,
  live_status: room.status,
  all_mute: Number(room.isMuteAll),
})

/** Tells a joining viewer what may have changed while they were not connected. */
export function pushMissed(world: World, room: Room, session: Session) {
  const uid = Number(session.userID)
  // Blocking outranks muting. A viewer who is not muted gets a notice with muteTime 0 instead of
  // none, which also reports a mute that was lifted in the meantime.
  const notice = room.blocked.includes(uid)
    ? { operationType: GROUP_NOTICE.BLOCKED }
    : { operationType: GROUP_NOTICE.MUTED, muteTime: room.muted.includes(uid) ? muteSeconds : 0 }
  // Addresses the session directly: `join` calls this before it sets the group, so `receivers`
  // would not find it.
  emitTo([session], 'attributes', { live_status: JSON.stringify(statusAttribute(room)) })
  emitTo([session], 'messages', [noticeOf(world, room, notice)])
}

export function revoke(world: World, room: Room, sequence: number) {
  // A message that was never recorded, such as a sticker, removes nothing here, but the room is
  // still told to revoke it.
  room.comments = room.comments.filter((comment) => comment.sequence !== sequence)
  emitTo(receivers(world, room), 'revoked', [{ revoker: admin.userID, sequence }])
}
