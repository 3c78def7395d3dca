/*
 * Answers the requests of the chat service. `login` checks a signature and returns a token; the
 * other operations take that token as `session` and look up the stored session, which `profile`
 * and `join` change in place. `join` puts a session into one group at a time, and `send` passes
 * messages on to push.ts. Failures are thrown as a Refusal with a numeric code.
 */
import { randomUUID } from 'node:crypto'
import type { ChatProfile, OutgoingMessage } from '@/kit/chat'
import { MUTED } from '@/kit/chat/types'
import { hasEnded } from '@/service/live/codes'
import { Refusal } from '../../../gateway/call.ts'
import { settings } from '../../../settings.ts'
import { now } from '../../../world.ts'
import type { World } from '../../../world.ts'
import { joined, rooms } from '../book.ts'
import { groupOf } from '../room.ts'
import { pushMissed, recordComment, sendCustom, sendText } from './push.ts'
import { endVisit, sessions } from './sessions.ts'
import type { Session } from './sessions.ts'
import { signatureOf } from './signature.ts'

interface InSession {
  session: string
}

function requireSession(world: World, token: string): Session {
  const session = sessions(world).get(token)
  if (!session) throw new Refusal('not logged in', 70002)
  return session
}

const findGroup = (world: World, groupID: string) =>
  rooms(world).find((room) => groupOf(room) === groupID)

/**
 * Runs at each join and each send, so ending a room or blocking a viewer takes effect at the next
 * request, even for somebody already inside.
 */
function requireGroup(world: World, groupID: string, { userID }: Session) {
  const room = findGroup(world, groupID)
  if (!room || hasEnded(room.status)) throw new Refusal('no such group', 10010)
  if (room.blocked.includes(Number(userID))) throw new Refusal('blocked', 10007)
  return room
}

/** The requests of the chat service, by the last segment of their path. */
export const operations = {
  login(world: World, fields: { appId: number; userID: string; userSig: string }) {
    const { appId, userID, userSig } = fields
    const isKnownApp = String(appId) === settings.VITE_LIVE_IM_SDK_APP_ID
    if (!isKnownApp || userSig !== signatureOf(world, String(userID))) {
      throw new Refusal('wrong signature', 70003)
    }
    const token = randomUUID()
    sessions(world).set(token, { userID: String(userID), nick: '', avatar: '' })
    return token
  },

  profile(world: World, { session, nick, avatar }: InSession & ChatProfile) {
    Object.assign(requireSession(world, session), { nick, avatar })
  },

  join(world: World, { session: token, groupID }: InSession & { groupID: string }) {
    const session = requireSession(world, token)
    const known = findGroup(world, groupID)
    // Has to come before requireGroup: a viewer who is blocked, or whose room has ended, is
    // refused there but should still receive the status and the notice.
    if (known) pushMissed(world, known, session)
    const room = requireGroup(world, groupID, session)
    // Reports the earlier visit while `joinedAt` still holds its start; the next line overwrites
    // it. On a first join there is nothing to report.
    endVisit(world, session)
    Object.assign(session, { groupID, joinedAt: now(world) })
    // Raised once the session has its group, so that listeners find this viewer through membersOf.
    joined.emit(world, room)
  },

  send(world: World, { session: token, message }: InSession & { message: OutgoingMessage }) {
    const session = requireSession(world, token)
    const room = requireGroup(world, message.to, session)
    if (session.groupID !== message.to) throw new Refusal('not in the group', 10007)
    // Comes before the split by kind, so muting stops custom messages as well as comments.
    if (room.isMuteAll || room.muted.includes(Number(session.userID))) {
      throw new Refusal('muted', MUTED)
    }
    if (message.kind === 'custom') return sendCustom(world, room, session, message.data)
    if (!message.text?.trim()) throw new Refusal('empty text', 10004)
    const sent = sendText(world, room, session, message.text, message.cloudCustomData)
    // Uses the sent message, because its sequence number is assigned only on sending. Custom
    // messages have returned above and are not recorded.
    recordComment(world, room, sent)
    return sent
  },
}
