import noPicture from '@/assets/no-picture.svg'
import { loadPicture, setTextStyle } from '@/kit/canvas'

/** A saved picture keeps its colours, whatever the app's theme. */
export const [INK, SOFT, WHITE, BRAND] = ['#1a1a1a', '#696969', '#fff', '#00b3b6']

export interface Font {
  size: number
  color: string
  bold?: boolean
}

export type Context = CanvasRenderingContext2D

export function setFont(context: Context, { size, bold, color }: Font) {
  setTextStyle(context, { size, bold })
  context.fillStyle = color
}

export function widthOf(context: Context, text: string, font: Font) {
  setFont(context, font)
  return context.measureText(text).width
}

/** `y` is the baseline. Returns the x at which the text ends. */
export function write(context: Context, text: string, x: number, y: number, font: Font) {
  const width = widthOf(context, text, font)
  context.fillText(text, x, y)
  return x + width
}

/** Writes a text that ends at `right`. Returns the x at which it begins. */
export function writeBefore(context: Context, text: string, right: number, y: number, font: Font) {
  const left = right - widthOf(context, text, font)
  context.fillText(text, left, y)
  return left
}

/** A line takes the character that fills it; the last allowed one is then cut off with "…". */
export function wrapText(
  text: string,
  measure: (text: string) => number,
  width: number,
  maxLines: number,
) {
  const lines: string[] = []
  let line = ''
  for (const character of text) {
    line += character
    const ending = lines.length === maxLines - 1 ? '…' : ''
    if (measure(line + ending) < width) continue
    lines.push(line + ending)
    if (ending) return lines
    line = ''
  }
  return [...lines, line]
}

export const loadPictureOr = (address: string | undefined, fallback: string) =>
  address ? loadPicture(address).catch(() => loadPicture(fallback)) : loadPicture(fallback)

/** An app that is served over HTTPS may load only such pictures. */
export const loadProductPicture = (address?: string) =>
  loadPictureOr(
    location.protocol === 'https:' ? address?.replace(/^http:/, 'https:') : address,
    noPicture,
  )
