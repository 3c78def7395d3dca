/*
 * Draws pictures off screen and turns them into blob addresses. `drawPicture` sets up the canvas
 * and hands its context to a callback, which can use the cover and text helpers here. The callback
 * runs synchronously and the file is made right after it, so pictures must be loaded with
 * `loadPicture` beforehand.
 */
import { abortWhenStalled } from './stall'

/** Names of colour tokens. */
type Color = 'ink' | 'ink-soft' | 'brand-deep' | 'price' | 'surface'

export interface TextStyle {
  size: number
  bold?: boolean
  color?: Color
}

interface PictureSize {
  width: number
  height: number
  /** Pixels of the file for each unit of the drawing. */
  scale?: number
}

/** Resolves with the blob address of the picture; free it with `URL.revokeObjectURL`. */
export async function drawPicture(
  { width, height, scale = 1 }: PictureSize,
  draw: (context: CanvasRenderingContext2D) => void,
): Promise<string> {
  const canvas = document.createElement('canvas')
  // A canvas has whole pixels and would cut off the fraction: 33.3 units at scale 3 give 99.9,
  // which becomes 100 and not 99.
  canvas.width = Math.round(width * scale)
  canvas.height = Math.round(height * scale)
  const context = canvas.getContext('2d')!
  // Must follow the sizing, which resets the context. From here on `draw` works in units, not
  // pixels.
  context.scale(scale, scale)
  draw(context)
  const file = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve))
  if (!file) throw new Error('the canvas cannot be made into a file')
  return URL.createObjectURL(file)
}

/** Loads with CORS: a picture loaded without it taints the canvas, which then can't be exported. */
export function loadPicture(address: string): Promise<HTMLImageElement> {
  const picture = new Image()
  // An image request has no abort, so a stall is reported as an error event, which runs `onerror`
  // below. Nothing restarts the watch, so its limit covers the whole load.
  const stall = abortWhenStalled(() => picture.dispatchEvent(new Event('error')))
  return new Promise<HTMLImageElement>((resolve, reject) => {
    picture.crossOrigin = 'anonymous'
    picture.onload = () => resolve(picture)
    picture.onerror = () => reject(new Error(`there is no picture at ${address}`))
    picture.src = address
  }).finally(stall.stop)
}

/** Draws like `object-fit: cover`. */
export function drawCover(
  context: CanvasRenderingContext2D,
  picture: HTMLImageElement,
  x: number,
  y: number,
  width: number,
  height: number,
) {
  const { naturalWidth, naturalHeight } = picture
  // The larger ratio fills both sides, and the overflow is cropped evenly. A 400×200 picture in a
  // 100×100 box has scale 0.5, so a 200×200 part is shown, starting 100 from the left.
  const scale = Math.max(width / naturalWidth, height / naturalHeight)
  const shownWidth = width / scale
  const shownHeight = height / scale
  const left = (naturalWidth - shownWidth) / 2
  const top = (naturalHeight - shownHeight) / 2
  context.drawImage(picture, left, top, shownWidth, shownHeight, x, y, width, height)
}

export const colorOf = (color: Color) =>
  getComputedStyle(document.documentElement).getPropertyValue(`--color-${color}`)

export function setTextStyle(
  context: CanvasRenderingContext2D,
  { size, bold = false, color = 'ink' }: TextStyle,
) {
  const { fontFamily } = getComputedStyle(document.body)
  context.font = `${bold ? 600 : 400} ${size}px Arial, ${fontFamily}`
  context.fillStyle = colorOf(color)
}

/** `y` is the baseline. */
export function writeText(
  context: CanvasRenderingContext2D,
  text: string,
  x: number,
  y: number,
  style: TextStyle,
) {
  setTextStyle(context, style)
  context.fillText(text, x, y)
}

export function measureText(context: CanvasRenderingContext2D, text: string, style: TextStyle) {
  // The width depends on the context's font, so the style is set first; it stays set afterwards.
  setTextStyle(context, style)
  return context.measureText(text).width
}
