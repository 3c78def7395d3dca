/*
 * Draws a user's round avatar on a square picture, with an optional frame on top. Both pictures
 * are loaded before drawing begins, and the order of the calls puts the frame over the photo.
 */
import defaultAvatar from '@/assets/default-avatar.svg'
import { colorOf, drawPicture, loadPicture } from '@/kit/canvas'
import type { UserInfo } from '@/service/user/app'
import { drawRoundedRrectangle, drawRoundedRrectangleImage } from '@/utils/canvas'

interface UserPoster {
  user: Pick<UserInfo, 'userPhoto'>
  frameUrl?: string
  /** The frame's {x, y} as JSON text. */
  xyData?: string
  sizeProportion?: number
}

const size = 300
const margin = 50
const avatarSize = 200

/** Draws the round avatar with its decorative frame. Resolves with an object URL. */
export async function drawUserPoster({
  user,
  frameUrl,
  xyData = '{}',
  sizeProportion = 1,
}: UserPoster): Promise<string> {
  const [photo, frame] = await Promise.all([
    loadPhoto(user.userPhoto),
    frameUrl ? loadPicture(frameUrl) : undefined,
  ])
  return drawPicture({ width: size, height: size }, (context) => {
    // A margin of 50 on both sides of 200 fills the 300 of the picture, and a radius of half the
    // size makes the rectangle a circle.
    const circle = [margin, margin, avatarSize, avatarSize, avatarSize / 2] as const
    drawRoundedRrectangle(context, ...circle, colorOf('surface'))
    context.restore()
    drawRoundedRrectangleImage(context, photo, ...circle)
    if (!frame) return
    // A missing coordinate puts the frame at the avatar's own corner.
    const { x = margin, y = margin } = readPosition(xyData)
    // The proportion is relative to the avatar, so 1.2 gives a frame of 240.
    const frameSize = avatarSize * sizeProportion
    context.drawImage(frame, x, y, frameSize, frameSize)
  })
}

/**
 * The default avatar serves both for a missing address and for a photo that fails to load.
 */
const loadPhoto = (address = '') =>
  loadPicture(address || defaultAvatar).catch(() => loadPicture(defaultAvatar))

function readPosition(text: string): { x?: number; y?: number } {
  try {
    // The text "null" is valid JSON, so it needs its own fallback besides the one for malformed
    // text.
    return JSON.parse(text) ?? {}
  } catch {
    return {}
  }
}
