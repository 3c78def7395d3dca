/*
 * Paints a rounded tag whose colour and words tell an upcoming live from a running one, with the
 * text scaled to the box's height.
 */
import { colorOf, writeText } from '@/kit/canvas'
import { drawRoundedRrectangle } from '@/utils/canvas'

type Box = [x: number, y: number, width: number, height: number]

/** Draws "直播预告" or "直播中" on a tag. */
export function drawStatusTag(context: CanvasRenderingContext2D, isUpcoming: boolean, box: Box) {
  const [x, y, width, height] = box
  drawRoundedRrectangle(context, ...box, 8, colorOf(isUpcoming ? 'brand-deep' : 'price'))
  context.textAlign = 'center'
  // A height of 36 gives a text size of 20.88 and a baseline 25.56 below the top.
  const style = { size: height * 0.58, bold: true, color: 'surface' } as const
  writeText(context, isUpcoming ? '直播预告' : '直播中', x + width / 2, y + height * 0.71, style)
  context.restore()
}
