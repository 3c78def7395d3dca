/*
 * Holds the position and text styles that money and points prices share, and draws an old price
 * with its strike-through bar.
 */
import { colorOf, writeText } from '@/kit/canvas'
import type { TextStyle } from '@/kit/canvas'

export const left = 32
export const baseline = 600
export const sign = '￥'

export const unit: TextStyle = { size: 24, color: 'price' }
export const figure = (size = 36): TextStyle => ({ size, bold: true, color: 'price' })
export const old: TextStyle = { size: 24, color: 'ink-soft' }

interface OldPrice {
  text: string
  x: number
  barX?: number
  barWidth: number
}

/**
 * The bar starts with the text unless `barX` moves it, as money prices do.
 */
export function crossOut(
  context: CanvasRenderingContext2D,
  { text, x, barX = x, barWidth }: OldPrice,
) {
  writeText(context, text, x, baseline, old)
  // Set again for the bar, so that it has the text's colour whatever fill was left behind.
  context.fillStyle = colorOf(old.color!)
  context.fillRect(barX, 593, barWidth, 1.5)
}
