/*
 * Runs the chat operations directly against room 9001, with fake streams that collect what is
 * pushed. The helper `enter` logs in, attaches a stream and joins, in that order, and returns the
 * received texts together with a function that sends a comment.
 */
import { expect, test } from 'vitest'
import type { OutgoingMessage } from '@/kit/chat'
import { createClient } from '../../../gateway/test-client.ts'
import type { World } from '../../../world.ts'
import { requireRoom } from '../book.ts'
import { operations } from './operations.ts'
import { pushEventTo } from './push.ts'
import { sessions } from './sessions.ts'
import { signatureOf } from './signature.ts'

const appId = Number(import.meta.env.VITE_LIVE_IM_SDK_APP_ID)
const groupID = 'live-9001'

function enter(world: World, userID: string) {
  const session = operations.login(world, { appId, userID, userSig: signatureOf(world, userID) })
  const received: string[] = []
  sessions(world).get(session)!.stream = { write: (text: string) => received.push(text) } as never
  operations.join(world, { session, groupID })
  // Drops what joining has pushed, such as the status and the mute notice of pushMissed, so that a
  // test sees only later events.
  received.length = 0
  const say = (text: string) => {
    const message: OutgoingMessage = { kind: 'text', to: groupID, text, cloudCustomData: '' }
    return operations.send(world, { session, message })
  }
  return { received, say }
}

test('a comment reaches the others and not its sender; a personal event reaches only its viewer', () => {
  const { world } = createClient()
  const [one, other] = [enter(world, '6021'), enter(world, '6022')]
  one.received.length = 0 // the new number of viewers
  expect(one.say('好看').from).toBe('6021')
  expect(one.received).toEqual([])
  expect(other.received.join()).toContain('好看')

  pushEventTo(world, requireRoom(world, 9001), 6021, 'watch_gift')
  // The other viewer's 1 is the earlier comment; the personal event added nothing there.
  expect([one.received.length, other.received.length]).toEqual([1, 1])
})

test("it refuses another's signature, a blocked viewer, a muted one and an empty text", () => {
  const { world } = createClient()
  // A signature is bound to its user id, so the one made for 6021 does not fit another name.
  const stolen = { appId, userID: 'administrator', userSig: signatureOf(world, '6021') }
  expect(() => operations.login(world, stolen)).toThrow('wrong signature')

  // Blocking already fails at join, while a muted viewer may enter and is refused only on sending.
  Object.assign(requireRoom(world, 9001), { blocked: [6021], muted: [6022] })
  expect(() => enter(world, '6021')).toThrow('blocked')
  expect(() => enter(world, '6022').say('好看')).toThrow(expect.objectContaining({ code: 10017 }))
  expect(() => enter(world, '6023').say(' ')).toThrow('empty text')
})
