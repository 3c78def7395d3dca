/*
 * Draws a shareable payment picture on one canvas of fixed size. All images load first, in
 * parallel, because the drawing callback doesn't wait for anything; if one of them rejects, so
 * does the whole call. The background is painted first and the rest is laid over it at fixed
 * coordinates in canvas pixels.
 */
import { correction, generate } from 'lean-qr'
import defaultAvatar from '@/assets/default-avatar.svg'
import { drawPicture, loadPicture, measureText, setTextStyle, writeText } from '@/kit/canvas'
import type { TextStyle } from '@/kit/canvas'
import { drawRoundedRrectangle, drawRoundedRrectangleImage, ellipsisText } from '@/utils/canvas'
import background from './background.svg'
import logo from './logo.svg'

export interface PayPoster {
  token: string
  amount: string
  productTitle?: string
  number?: string
  user: { uid?: number; userName?: string; userPhoto?: string }
}

type Context = CanvasRenderingContext2D

const size = { width: 670, height: 850 }
const small: TextStyle = { size: 22, color: 'ink-soft' }

/** Resolves with the blob address of the picture. */
export async function drawPayPoster(poster: PayPoster) {
  const [ground, avatar, mark] = await Promise.all([
    loadPicture(background),
    loadPicture(poster.user.userPhoto || defaultAvatar),
    loadPicture(logo),
  ])
  return drawPicture(size, (context) => {
    context.drawImage(ground, 0, 0, size.width, size.height)
    // A radius of 36 is half of 72, which makes the picture a circle.
    drawRoundedRrectangleImage(context, avatar, 35, 40, 72, 72, 36)
    drawHead(context, poster)
    drawAmount(context, poster.amount)
    drawCode(context, poster.token, mark)
    writeText(context, '长按保存至相册', 246, 744, { size: 28, color: 'ink-soft' })
    writeText(context, '使用支付宝扫描 或识别图片去支付', 144, 784, { size: 28, color: 'ink-soft' })
  })
}

function drawHead(context: Context, { user, productTitle = '', number = '' }: PayPoster) {
  setTextStyle(context, { size: 26, bold: true })
  context.fillText(ellipsisText(user.userName ?? '', context, 288), 120, 66)
  writeText(context, `ID: ${user.uid ?? ''}`, 120, 102, small)
  // From here x is the right edge of the text. It must go back to left afterwards, since the
  // context is shared and later texts count from their left edge.
  context.textAlign = 'right'
  context.fillText(ellipsisText(productTitle, context, 194), 634, 66)
  context.fillText(number, 634, 102)
  context.textAlign = 'left'
}

function drawAmount(context: Context, amount: string) {
  const digits: TextStyle = { size: 56, bold: true, color: 'brand-deep' }
  const sign: TextStyle = { size: 30, color: 'brand-deep' }
  // Only the digits are centred: at a width of 200 they start at 235, and the sign ends 10 before
  // them.
  const left = (size.width - measureText(context, amount, digits)) / 2
  writeText(context, amount, left, 256, digits)
  writeText(context, '￥', left - 10 - measureText(context, '￥', sign), 256, sign)
}

/** The highest error correction, because the logo covers the middle of the code. */
function drawCode(context: Context, token: string, mark: HTMLImageElement) {
  const code = document.createElement('canvas')
  generate(token, { minCorrectionLevel: correction.H }).toCanvas(code, { pad: 0 })
  drawRoundedRrectangle(context, 136, 292, 400, 400, 16, '#fff')
  context.imageSmoothingEnabled = false
  context.drawImage(code, 164, 322, 340, 340)
  context.restore()
  // Both squares share the centre of the code, 334 by 492, so the logo keeps a white rim of 5.
  drawRoundedRrectangle(context, 294, 452, 80, 80, 8, '#fff')
  context.restore()
  context.drawImage(mark, 299, 457, 70, 70)
}
