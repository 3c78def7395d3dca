/*
 * Helpers for drawing on a canvas: text is measured character by character to break or shorten it,
 * and rounded rectangles are filled or used as a clip for pictures. The two rectangle functions
 * leave one `save` open, which `drawRoundedRrectangleImage` closes with its `restore`.
 */
import { drawCover } from '@/kit/canvas'

type Radii = [topLeft: number, topRight: number, bottomRight: number, bottomLeft: number]

const ellipsis = '…'

type TextMeasurer = Pick<CanvasRenderingContext2D, 'measureText'>

/**
 * Keeps floating-point dust out of the running sum: 0.1 + 0.2 would otherwise exceed a width of
 * 0.3.
 */
const roundToHundredths = (width: number) => Math.round(width * 100) / 100

/** Splits text into what fits in `maxWidth` in the current font, and the rest. */
export function breakText(
  text: string,
  context: TextMeasurer,
  maxWidth: number,
): [line: string, rest: string] {
  // Spreading splits by code point, so an emoji made of two UTF-16 units is not cut in half.
  const characters = [...text]
  let width = 0
  const end = characters.findIndex((character) => {
    width = roundToHundredths(width + context.measureText(character).width)
    return width > maxWidth
  })
  // `end` is the first character that no longer fits, hence also the number that do; -1 means all
  // fit.
  return end < 0 ? [text, ''] : [characters.slice(0, end).join(''), characters.slice(end).join('')]
}

export function ellipsisText(text: string, context: TextMeasurer, maxWidth = 210): string {
  const [, rest] = breakText(text, context, maxWidth)
  if (!rest) return text
  // Room for the ellipsis is set aside only when the text is too long. At 10 per character and a
  // width of 70, "too long" is broken again at 60 and becomes "too lo…".
  const textWidth = maxWidth - context.measureText(ellipsis).width
  return breakText(text, context, textWidth)[0] + ellipsis
}

/** Saves the state of the canvas first; the caller restores it. */
export function drawRoundedSomeRrectangle(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  width: number,
  height: number,
  radii: Radii,
  color?: string,
) {
  context.save()
  context.beginPath()
  context.roundRect(x, y, width, height, radii)
  // Without a colour the path stays current and unfilled, ready for `clip`.
  if (!color) return
  context.fillStyle = color
  context.fill()
}

/** Saves the state of the canvas first; the caller restores it. */
export function drawRoundedRrectangle(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
  color?: string,
) {
  const radii: Radii = [radius, radius, radius, radius]
  drawRoundedSomeRrectangle(context, x, y, width, height, radii, color)
}

export function drawRoundedRrectangleImage(
  context: CanvasRenderingContext2D,
  picture: HTMLImageElement,
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number,
) {
  drawRoundedRrectangle(context, x, y, width, height, radius)
  context.clip()
  drawCover(context, picture, x, y, width, height)
  context.restore()
}

/** Turns a Base64 picture into an object URL. */
export async function arraybufferToTempFilePath(base64: string): Promise<string> {
  const bytes = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))
  return URL.createObjectURL(new Blob([bytes], { type: 'image/png' }))
}
