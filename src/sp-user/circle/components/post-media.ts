import { POST_TYPE } from '@/service/circle'
import type { CircleMaterial } from '@/service/circle'

/** The longer side of a feed's single picture, in rpx. */
export const PICTURE_LIMIT = 344

export const isVideoPost = (post: CircleMaterial) => post.classType === POST_TYPE.VIDEO

export const picturesOf = (post: CircleMaterial) => post.image?.split(',').filter(Boolean) ?? []

/** Scales a picture down to the limit, never up. */
export function fitPicture({ width, height }: { width: number; height: number }) {
  const longerSide = Math.max(width, height, PICTURE_LIMIT)
  return {
    width: (width * PICTURE_LIMIT) / longerSide,
    height: (height * PICTURE_LIMIT) / longerSide,
  }
}

/** As mm:ss; whole hours are dropped. */
export const formatDuration = (seconds: number) =>
  [seconds / 60, seconds].map((part) => String(Math.floor(part) % 60).padStart(2, '0')).join(':')

/** An upright video fills the screen; a wider one would lose too much of its sides. */
export const screenFit = (width: number, height: number) =>
  height > 1.6 * width ? 'cover' : 'contain'
