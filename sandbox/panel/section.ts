import type { Html } from '../html.ts'
import type { World } from '../world.ts'

/** One subject of the panel, drawn anew whenever its markup has changed. */
export interface Section {
  title: string
  show(world: World): Html
  /** A form with the action "/sandbox/NAME" calls NAME with its fields; so does the phone. */
  calls?: Record<string, (world: World, fields: Record<string, string>) => unknown>
}
