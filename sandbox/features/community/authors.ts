/*
 * Gives the name and photo shown for a post's author: fixed ones for the shop, otherwise those of
 * the user along with the frame they wear.
 */
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { wornFrame } from '../account/frames.ts'
import { personOf } from '../account/neighbours.ts'

/** The uids of the sample writers follow it. */
export const SHOP_UID = 5200

export function authorOf(world: World, uid: number) {
  if (uid === SHOP_UID) return { name: 'QOV 选品部', photo: picture('logo.png') }
  const { userName, userPhoto } = personOf(world, uid)
  return { name: userName, photo: userPhoto, ...wornFrame(world, uid) }
}
