import { createHmac, randomUUID } from 'node:crypto'
import { table } from '../../../world.ts'
import type { World } from '../../../world.ts'

const chatKey = table('chatKey', () => ({ value: randomUUID() }))

/** The back end issues it, and the chat service checks it. */
export const signatureOf = (world: World, userID: string) =>
  createHmac('sha256', chatKey(world).value).update(userID).digest('hex')
