import type { World } from '../world.ts'

export interface WebRequest {
  world: World
  now: number
  /** The path relative to the web site's root. */
  path: string
  query: string
  fields: Record<string, string>
}
