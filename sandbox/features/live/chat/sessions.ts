import type { ServerResponse } from 'node:http'
import { worldEvent } from '../../../events.ts'
import { now } from '../../../world.ts'
import type { World } from '../../../world.ts'

export interface Session {
  userID: string
  nick: string
  avatar: string
  groupID?: string
  joinedAt?: number
  stream?: Pick<ServerResponse, 'write' | 'end'>
}

/** Connections are not part of the saved world: they end with the server. */
const sessionsByWorld = new WeakMap<World, Map<string, Session>>()

export function sessions(world: World) {
  if (!sessionsByWorld.has(world)) sessionsByWorld.set(world, new Map())
  return sessionsByWorld.get(world)!
}

/** A viewer's connection has left a room's chat. */
export const visitEnded = worldEvent<[uid: number, start: number, end: number]>()

export function endVisit(world: World, { userID, joinedAt }: Session) {
  if (joinedAt) visitEnded.emit(world, Number(userID), joinedAt, now(world))
}

export const membersOf = (world: World, groupID: string) =>
  [...sessions(world).values()].filter((session) => session.groupID === groupID)

export function emitTo(members: Session[], event: string, data: unknown) {
  const text = `event: ${event}\ndata: ${JSON.stringify(data)}\n\n`
  for (const { stream } of members) stream?.write(text)
}

/** Drops the connections; the clients notice and connect again. */
export function disconnect(members: Session[]) {
  for (const session of members) {
    session.stream?.end()
    session.stream = session.groupID = undefined
  }
}
