import { markRaw } from 'vue'
import type { HomeBanner, HomeConfig } from '@/service/home'

/** Slots and goods are not cached, because prices must be current. */
interface HomeLayout {
  config: HomeConfig | undefined
  banners: HomeBanner[] | undefined
}

let cache: { layout: HomeLayout; uid?: number } | undefined

/** The feed is recreated on every visit to its tab; with this it renders without a skeleton. */
export function cacheLayout(uid: number | undefined, layout: HomeLayout) {
  cache = { layout, uid }
}

/** Empty for another user, because the layout is personalised. */
export const cachedLayout = (uid: number | undefined): HomeLayout =>
  cache && cache.uid === uid ? cache.layout : { config: undefined, banners: undefined }

/** The layout seldom changes, and an equal copy would render the whole feed again. */
export const keepIfEqual = <Value extends object>(
  shown: Value | undefined,
  loaded: Value,
): Value => (JSON.stringify(shown) === JSON.stringify(loaded) ? shown! : markRaw(loaded))

/** The initial slot of the last visit to the tab. It most likely stays so until a slot starts or ends. */
export const likelySlot = { id: 0, until: 0 }
