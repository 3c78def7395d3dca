import type { Html } from '../html.ts'
import type { World } from '../world.ts'

/** What a feature adds to the panel. Its `feature.ts` exports this as `feature`. */
export interface Feature {
  title: string
  /** Lower comes first. Features without one follow, by folder name. */
  order?: number
  /** The cards of the panel, by their element id. */
  sections?: Record<string, Section>
  /** The feature's pages in the app, for /sandbox/pages. */
  pages?(world: World): Page[]
}

/** One card of the panel, redrawn whenever its markup changes. */
export interface Section {
  title: string
  show(world: World): Html
  /** A POST to "/sandbox/NAME", from a form of the panel or from the phone, calls NAME. */
  calls?: Record<string, (world: World, fields: Record<string, string>) => unknown>
}

export interface Page {
  title: string
  route: string
  /** One for each state worth seeing. */
  links: PageLink[]
}

export interface PageLink {
  label: string
  /** Without the "?", and encoded as the page expects it. */
  query?: string
  /** The uid of the account to open it as; 'guest' for logged out. By default the current login. */
  as?: number | 'guest'
  /** Opens it as a mini program inside the messenger. */
  inMessenger?: boolean
  note?: string
}
