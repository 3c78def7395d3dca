import type { World } from '../world.ts'

export interface WebVisit {
  world: World
  now: number
  /** Below the address of the web site. */
  path: string
  query: string
  fields: Record<string, string>
}
