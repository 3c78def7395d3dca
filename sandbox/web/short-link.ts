import { shortLinks } from '../features/sharing/share-codes.ts'
import type { Reply } from '../http.ts'
import type { World } from '../world.ts'

/** Redirects a short link to its app route. */
export function followShortLink(world: World, path: string): Reply | undefined {
  const page = shortLinks(world)[path.replace('/s/', '')]
  if (page) return { status: 302, headers: { location: `/#/${page}` }, body: '' }
}
