import type { MessageType } from '@/service/message'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Draft } from './message.ts'
import { sampleMessages } from './samples.ts'

/** Every system notice and after-sales message of every user, the newest first. */
const messages = table('userMessages', sampleMessages)

export const messagesOf = (world: World, uid: number, type: MessageType) =>
  messages(world).filter((message) => message.uid === uid && (message.type ?? 'system') === type)

/** Puts an unread message into a user's message centre. */
export function writeMessage(world: World, uid: number, draft: Draft) {
  messages(world).unshift({ ...draft, uid, time: now(world) })
}
