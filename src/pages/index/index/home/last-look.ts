import type { HomeBanner, HomeConfig } from '@/service/home'

/** What the shop has decorated itself with. Slots and goods are not kept: prices must be of now. */
interface Look {
  config: HomeConfig | undefined
  banners: HomeBanner[] | undefined
}

let last: { look: Look; uid?: number } | undefined

/** For the feed that the next visit to its tab creates. */
export function keepLook(uid: number | undefined, look: Look) {
  last = { look, uid }
}

/** Nobody sees what was chosen for another user. */
export const lastLook = (uid: number | undefined): Look =>
  last && last.uid === uid ? last.look : { config: undefined, banners: undefined }
