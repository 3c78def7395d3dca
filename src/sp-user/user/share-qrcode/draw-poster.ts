import { generate } from 'lean-qr'
import { $formatShareImg } from '@/framework/utils/common'
import { colorOf, drawPicture, loadPicture, setTextStyle } from '@/kit/canvas'
import { drawRoundedRrectangle, drawRoundedRrectangleImage, ellipsisText } from '@/utils/canvas'

interface Poster {
  /** The URL of the template's picture. */
  image: string
  code: HTMLCanvasElement
  avatar: HTMLImageElement
  userName?: string
}

const size = { width: 624, height: 1056 }
const codeBox = { x: 480, y: 912, size: 108 }
/** A scanner needs a light margin around the code, whatever the template shows there. */
const codeMargin = 10
const avatarCircle = [48, 912, 96, 96, 48] as const
const nameWidth = 290

/** The QR code of a link, one pixel for each module. */
export function drawCode(link: string) {
  const canvas = document.createElement('canvas')
  generate(link).toCanvas(canvas, { pad: 0 })
  return canvas
}

/** Resolves with an object URL. Each poster has a canvas of its own, so drawings may overlap. */
export async function drawPoster({ image, code, avatar, userName }: Poster): Promise<string> {
  const template = await loadPicture($formatShareImg(image.replace('http://', 'https://'), true))
  return drawPicture(size, (context) => {
    const white = colorOf('surface')
    context.fillStyle = white
    context.fillRect(0, 0, size.width, size.height)
    context.drawImage(template, 0, 0, size.width, size.height)

    drawRoundedRrectangle(context, ...avatarCircle, white)
    context.restore()
    drawRoundedRrectangleImage(context, avatar, ...avatarCircle)

    const { x, y, size: side } = codeBox
    context.fillRect(x - codeMargin, y - codeMargin, side + 2 * codeMargin, side + 2 * codeMargin)
    context.imageSmoothingEnabled = false
    context.drawImage(code, x, y, side, side)

    setTextStyle(context, { size: 28 })
    context.fillText(ellipsisText(userName || '--', context, nameWidth), 170, 970)
  })
}
