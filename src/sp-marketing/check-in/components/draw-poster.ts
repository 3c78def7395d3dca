/*
 * Draws the poster a user can share after checking in. `loadCode` fetches the code beforehand, and
 * its result is passed in as content; `drawPoster` loads the avatar and the background and then
 * paints from back to front. What is painted later covers what came before.
 */
import { drawUserPoster } from '@/components/product/draw-userPoster'
import { colorOf, drawCover, drawPicture, loadPicture, writeText } from '@/kit/canvas'
import { POSTER_JUMP } from '@/service/check-in'
import type { CheckInActivity } from '@/service/check-in'
import { getWxQrCode } from '@/service/share-code'
import type { UserInfo } from '@/service/user/app'

interface PosterContent {
  user: UserInfo
  background: string
  clockCount: number
  code?: HTMLImageElement
}

/**
 * The positions in `drawPoster` are measured within this width and height.
 */
const SIZE = { width: 520, height: 948, scale: 2 }
const NAME_LENGTH = 5

/**
 * A jump without an entry here gives a poster without a code.
 */
const codePages: Record<number, string> = {
  [POSTER_JUMP.CAMPAIGN]: 'sp-marketing/check-in/index',
  [POSTER_JUMP.HOME]: 'pages/index/index',
}

/** Undefined for a campaign whose poster has no code. */
export async function loadCode({ id, posterJump = 0 }: CheckInActivity, uid: number | string) {
  const page = codePages[posterJump]
  // The scene carries both the campaign and the user.
  if (page) return loadPicture(await getWxQrCode({ page, scene: `aid=${id},uid=${uid}` }))
}

/**
 * Falls back from the name to the phone number and then the uid. Spreading splits by code point,
 * so an emoji made of a surrogate pair isn't cut in half. Longer labels keep five characters:
 * "用户1234" becomes "用户123...".
 */
export function posterName({ userName, userPhone, uid }: Partial<UserInfo>) {
  const characters = [...(userName || userPhone || `用户${uid ?? ''}`)]
  return characters.slice(0, NAME_LENGTH).join('') + (characters.length > NAME_LENGTH ? '...' : '')
}

async function loadAvatar(user: UserInfo) {
  const address = await drawUserPoster({
    user,
    frameUrl: user.frameImage,
    xyData: user.skewing || '{}',
    sizeProportion: user.sizeProportion || 1,
  })
  // The URL must live until the picture has loaded; `finally` releases it after a failure too.
  return loadPicture(address).finally(() => URL.revokeObjectURL(address))
}

/** Resolves with an object URL. */
export async function drawPoster({ user, background, clockCount, code }: PosterContent) {
  // If either picture fails, the promise rejects before anything is drawn.
  const [avatar, picture] = await Promise.all([loadAvatar(user), loadPicture(background)])
  return drawPicture(SIZE, (context) => {
    // The cover ends at 736 of 948, so the strip below it needs a fill of its own.
    context.fillStyle = colorOf('surface')
    context.fillRect(0, 0, SIZE.width, SIZE.height)
    drawCover(context, picture, 0, 0, SIZE.width, 736)
    context.drawImage(avatar, 20, 776, 132, 132)
    if (code) context.drawImage(code, 362, 776, 132, 132)
    writeText(context, posterName(user), 172, 824, { size: 26 })
    // A count of 0 leaves the line out.
    if (clockCount > 0) {
      writeText(context, `已完成打卡 ${clockCount} 次`, 172, 864, { size: 20, color: 'brand-deep' })
    }
  })
}
