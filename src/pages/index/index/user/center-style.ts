import { chosenColor } from '@/components/home/home-style'
import type { CenterStyle } from '@/service/user/user'

/** Without a valid text everything looks as we have drawn it. */
export function readStyle(text?: string): CenterStyle {
  try {
    return JSON.parse(text || '{}') ?? {}
  } catch {
    return {}
  }
}

/** Nothing where the shop has left the colour to us. */
const own = (color?: string) => (color && chosenColor(color)) || undefined

export const colorsOf = (style: CenterStyle) => ({
  '--growth-edge': own(style.pointBorder),
  '--growth-text': own(style.pointTextColor),
  '--days-ground': own(style.dayBackgroundColor),
  '--days-edge': own(style.dayBackgroundColor) && 'var(--space-2)',
  '--days-text': own(style.dayTextColor),
})
