/*
 * Draws the poster with which a viewer invites others to a live room. The four pictures are loaded
 * together first, so the drawing callback can then paint without waiting. It works roughly from
 * top to bottom: cover, anchor with status tag, title and start time, and last the inviting user
 * beside the code. Where something stands to the right of a name, its position comes from the
 * width that writeCut returned, so the name has to be drawn first.
 */
import defaultAvatar from '@/assets/default-avatar.svg'
import { store } from '@/framework/store'
import { $getQiniuImgUrl } from '@/framework/utils/common'
import { colorOf, drawPicture, loadPicture, setTextStyle, writeText } from '@/kit/canvas'
import type { TextStyle } from '@/kit/canvas'
import { LIVE_STATUS } from '@/service/live'
import type { LiveAnchor, LiveInfo, LiveShareSettings } from '@/service/live'
import type { UserInfo } from '@/service/user/app'
import { breakText, drawRoundedRrectangleImage, ellipsisText } from '@/utils/canvas'
import { drawStatusTag } from './draw-status-tag'

export interface PosterContent {
  liveInfoVo: Partial<LiveInfo>
  shareVo: LiveShareSettings
  anchorQueryVo: Partial<LiveAnchor>
  qovUser: Partial<UserInfo>
}

const poster = { width: 624, height: 926 }
const cover = { width: 576, height: 460 }
/**
 * The cover's 576 plus this margin on both sides makes up the poster's width of 624.
 */
const left = 24

const titleStyle: TextStyle = { size: 28, bold: true }
const nameStyle: TextStyle = { size: 26, bold: true }
const noteStyle: TextStyle = { size: 18, color: 'ink-soft' }

/** Resolves with an object URL. `code` is the address of the room's mini-program code. */
export async function drawPoster(content: PosterContent, code: string): Promise<string> {
  const { liveInfoVo: live, shareVo, anchorQueryVo: anchor, qovUser: user } = content
  // An empty string counts as no picture here, so the choice moves on to the cover and then to the
  // logo.
  const url =
    shareVo.miniProgramShareImage || live.coverImagePath || import.meta.env.VITE_SHOP_MINI_LOGO
  // If one of these loads rejects, the whole call rejects and nothing is drawn.
  const [coverPicture, anchorPhoto, userPhoto, codePicture] = await Promise.all([
    loadPicture($getQiniuImgUrl({ url, ...cover, mode: 1 })),
    loadPicture(anchor.anchorAvatar || defaultAvatar),
    loadPicture(user.userPhoto || defaultAvatar),
    loadPicture(code),
  ])
  const isUpcoming = live.liveStatus === LIVE_STATUS.UPCOMING

  return drawPicture(poster, (context) => {
    /** Returns the drawn width. */
    function writeCut(text = '', x: number, y: number, style: TextStyle, maxWidth: number) {
      // measureText goes by the context's current font, so the style is set before measuring. The
      // width returned is that of the cut line, not of the full text.
      setTextStyle(context, style)
      const line = ellipsisText(text, context, maxWidth)
      context.fillText(line, x, y)
      return context.measureText(line).width
    }

    context.fillStyle = colorOf('surface')
    context.fillRect(0, 0, poster.width, poster.height)
    drawRoundedRrectangleImage(context, coverPicture, left, 24, cover.width, cover.height, 16)

    // A radius of half the side, 24 of 48, makes the photo round; the user's photo does the same
    // with 34 of 68.
    drawRoundedRrectangleImage(context, anchorPhoto, left, 516, 48, 48, 24)
    const anchorWidth = writeCut(anchor.anchorName ?? '', 80, 548, { size: 22 }, 268)
    // The name starts at 80, so 96 leaves a gap of 16 after it. A name of the full 268 puts the
    // tag at 364, and the longer tag then ends at 492.
    drawStatusTag(context, isUpcoming, [96 + anchorWidth, 523, isUpcoming ? 128 : 108, 36])

    setTextStyle(context, titleStyle)
    // Whitespace is removed before the title is broken. What doesn't fit the first line gets one
    // more, cut to the cover's width, so a title takes two lines at most.
    const [line, rest] = breakText((live.liveName ?? '').replace(/\s/g, ''), context, cover.width)
    context.fillText(line, left, 630)
    if (rest) writeCut(rest, left, 664, titleStyle, cover.width)
    if (isUpcoming && live.startTime) {
      // The time stands 42 below the title's last line: 630 + 42 = 672 after one line, 664 + 42 =
      // 706 after two.
      writeText(context, `${live.startTime} 开播`, left, rest ? 706 : 672, {
        size: 26,
        color: 'brand-deep',
      })
    }

    drawRoundedRrectangleImage(context, userPhoto, left, 742, 68, 68, 34)
    const nameWidth = writeCut(user.userName ?? '', 108, 768, nameStyle, 168)
    writeText(context, '邀请您观看', 116 + nameWidth, 768, nameStyle)
    writeCut(`QOV ${store.user.qovChannel.mallPropaganda}`, 110, 804, noteStyle, 290)
    context.drawImage(codePicture, 416, 692, 164, 164)
    writeText(context, '长按扫码看直播', 436, 878, noteStyle)
  })
}
