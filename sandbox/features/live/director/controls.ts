import { html } from '../../../html.ts'
import type { Section } from '../../../panel/feature.ts'
import { table } from '../../../world.ts'
import type { World } from '../../../world.ts'
import { requireRoom } from '../book.ts'
import type { Room } from '../room.ts'

export const director = table('liveDirector', () => ({ liveId: 9001, isScriptOn: true }))

/** The room that the panel's controls act on. */
export const directedRoom = (world: World) => requireRoom(world, director(world).liveId)

type RoomCall = (world: World, room: Room, fields: Record<string, string>) => unknown

/** Calls on the directed room, or on the one that their `liveId` names. */
export const roomCalls = (calls: Record<string, RoomCall>): Section['calls'] =>
  Object.fromEntries(
    Object.entries(calls).map(([name, call]) => [
      name,
      (world: World, fields: Record<string, string>) =>
        call(
          world,
          fields.liveId ? requireRoom(world, fields.liveId) : directedRoom(world),
          fields,
        ),
    ]),
  )

/** A button that makes the call with these fields. */
export const action = (label: string, call: string, fields: Record<string, string | number> = {}) =>
  html`<form action="/sandbox/${call}">
    ${Object.entries(fields).map(
      ([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`,
    )}
    <button>${label}</button>
  </form> `

/** A text field whose button makes the call with `text`. */
export const textAction = (label: string, call: string, sample: string) =>
  html`<form action="/sandbox/${call}">
    <input name="text" value="${sample}" aria-label="${label}" />
    <button>${label}</button>
  </form> `
