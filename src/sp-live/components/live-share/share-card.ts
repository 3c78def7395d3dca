/*
 * Turns a room's cover into a card picture with a status tag and, when there is one, a count. The
 * drawing arrives as an object URL, which is downloaded into a file and then uploaded.
 */
import { $formatShareImg, $toast } from '@/framework/utils/common'
import { drawCover, drawPicture, loadPicture, measureText, writeText } from '@/kit/canvas'
import { downloadFile } from '@/kit/download'
import type { LiveEngagementStats } from '@/service/live'
import { drawRoundedRrectangle } from '@/utils/canvas'
import { uploadInBackground } from '@/utils/upload-file'
import { drawStatusTag } from './draw-status-tag'

const card = { width: 800, height: 640 }
const labelStyle = { size: 44, color: 'surface' } as const

export function countLabel(isUpcoming: boolean, { reservationStr, viewStr }: LiveEngagementStats) {
  const count = isUpcoming ? reservationStr : viewStr
  // A missing count, 0 and "0" all give an empty label, and then no box is drawn; 12 on an
  // upcoming live gives "12人已预约".
  return count && String(count) !== '0' ? count + (isUpcoming ? '人已预约' : '观看') : ''
}

/** Draws the picture of a room's mini-program card and resolves with its URL on the image host. */
export async function makeShareCard(picture: string, isUpcoming: boolean, label: () => string) {
  const cover = await loadPicture($formatShareImg(picture))
  const drawn = await drawPicture(card, (context) => {
    drawCover(context, cover, 0, 0, card.width, card.height)
    // The label is asked for after the cover has loaded, so the count drawn is the one known at
    // that moment.
    const text = label()
    if (text) {
      const width = measureText(context, text, labelStyle) + 72
      drawRoundedRrectangle(context, isUpcoming ? 312 : 268, 40, width, 88, 8, 'rgba(0, 0, 0, 0.4)')
      context.restore()
      writeText(context, text, isUpcoming ? 344 : 296, 100, labelStyle)
    }
    // This comes last because the tag covers the left end of the label's box: for an upcoming live
    // it reaches 40 + 284 = 324, while the box starts at 312.
    drawStatusTag(context, isUpcoming, [40, 40, isUpcoming ? 284 : 240, 88])
  }).catch((failure) => {
    // Only a failed drawing gets this toast; it is thrown on, so the caller sees a rejection
    // either way.
    void $toast('生成失败')
    throw failure
  })
  // The URL is released whether the download succeeds or fails, and not earlier, since the
  // download reads from it.
  const file = await downloadFile(drawn).finally(() => URL.revokeObjectURL(drawn))
  return uploadInBackground(new File([file], 'card.png', { type: file.type }))
}
