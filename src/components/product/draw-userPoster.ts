import defaultAvatar from '@/assets/default-avatar.svg'
import { colorOf, drawPicture, loadPicture } from '@/kit/canvas'
import type { UserInfo } from '@/service/user/app'
import { drawRoundedRrectangle, drawRoundedRrectangleImage } from '@/utils/canvas'

interface UserPoster {
  user: Pick<UserInfo, 'userPhoto'>
  frameUrl?: string
  /** Where the frame lies, as JSON text. */
  xyData?: string
  sizeProportion?: number
}

const side = 300
const corner = 50
const avatarSide = 200

/** The round avatar of a user with its decorative frame. Resolves with the address of the file. */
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
  return drawPicture({ width: side, height: side }, (context) => {
    const place = [corner, corner, avatarSide, avatarSide, avatarSide / 2] as const
    drawRoundedRrectangle(context, ...place, colorOf('surface'))
    context.restore()
    drawRoundedRrectangleImage(context, photo, ...place)
    if (!frame) return
    const { x = corner, y = corner } = readPlace(xyData)
    const frameSide = avatarSide * sizeProportion
    context.drawImage(frame, x, y, frameSide, frameSide)
  })
}

const loadPhoto = (address = '') =>
  loadPicture(address || defaultAvatar).catch(() => loadPicture(defaultAvatar))

function readPlace(text: string): { x?: number; y?: number } {
  try {
    return JSON.parse(text) ?? {}
  } catch {
    return {}
  }
}
