/*
 * Draws the share poster of a live room: brand, cover, title, code picture, and the avatar and
 * name of the sharer. The pictures are loaded side by side before the drawing starts, because the
 * drawing callback does not wait for anything; if one of them fails, the whole poster is rejected.
 */
import logo from '@/assets/logo.svg'
import { drawUserPoster } from '@/components/product/draw-userPoster'
import { $formatShareImg } from '@/framework/utils/common'
import { colorOf, drawCover, drawPicture, loadPicture, setTextStyle, writeText } from '@/kit/canvas'
import type { TextStyle } from '@/kit/canvas'
import type { SquareLiveRoom } from '@/service/live-square'
import type { UserInfo } from '@/service/user/app'
import { ellipsisText } from '@/utils/canvas'

const poster = { width: 250, height: 475, scale: 2 }
const sharerStyle: TextStyle = { size: 10 }

/** The line is centred further right for a longer name, so that it clears the avatar. */
function sharerCentre({ length }: string) {
  // Up to 3 characters stay at 125, the middle of the poster; 4 or 5 move to 136, and 6 or more to
  // 145.
  if (length > 5) return 145
  return length > 3 ? 136 : 125
}

async function loadAvatar(user: UserInfo) {
  const { frameImage: frameUrl, skewing, sizeProportion } = user
  const drawn = await drawUserPoster({
    user,
    frameUrl,
    xyData: skewing || '{}',
    sizeProportion: sizeProportion || 1,
  })
  // The object URL is released whether the picture loads or fails, but not sooner, since loading
  // still reads from it.
  return loadPicture(drawn).finally(() => URL.revokeObjectURL(drawn))
}

/** Resolves with an object URL. `code` is the address of the room's mini-program code. */
export async function drawShareCanvas(room: SquareLiveRoom, code: string, user: UserInfo) {
  const [brand, cover, codePicture, avatar] = await Promise.all([
    loadPicture(logo),
    loadPicture($formatShareImg(room.liveImgUrl, true)),
    loadPicture(code),
    loadAvatar(user),
  ])

  return drawPicture(poster, (context) => {
    function cut(text: string, style: TextStyle, width: number) {
      // The style has to be set before measuring, because the width of a text depends on the font
      // in the context.
      setTextStyle(context, style)
      return ellipsisText(text, context, width)
    }

    // The background goes first, as whatever is drawn later covers it.
    context.fillStyle = colorOf('surface')
    context.fillRect(0, 0, poster.width, poster.height)
    context.drawImage(brand, 80, 10, 53, 17)
    writeText(context, '直播', 139, 24, { size: 15, bold: true })
    drawCover(context, cover, 0, 36, 250, 240)
    context.drawImage(codePicture, 92, 320, 66, 66)
    context.drawImage(avatar, 60, 394, 30, 30)
    context.fillStyle = 'rgb(0 179 182 / 10%)'
    context.fillRect(0, 436, 250, 39)

    // From here on, x is the middle of a text and no longer its left edge; 125 is half of the
    // width of 250.
    context.textAlign = 'center'
    writeText(context, cut(room.liveTitle || '--', { size: 14 }, 190), 125, 300, { size: 14 })
    // The line is placed by the length of this full name, while the name written is cut to a width
    // of 60.
    const name = (user.userName ?? '').replace(/\s/g, '')
    writeText(
      context,
      `来自${cut(name, sharerStyle, 60)}分享`,
      sharerCentre(name),
      414,
      sharerStyle,
    )
    writeText(context, '长按保存或扫码进入直播间', 125, 460, { size: 14, color: 'brand-deep' })
  })
}
