import { chosenColor } from '@/components/home/home-style'
import type { CenterStyle } from '@/service/user/user'

/** Invalid JSON gives an empty style, so that the defaults apply. */
export function readStyle(text?: string): CenterStyle {
  try {
    return JSON.parse(text || '{}') ?? {}
  } catch {
    return {}
  }
}

/** `undefined` for a missing or default colour, so that the design tokens apply. */
const custom = (color?: string) => (color && chosenColor(color)) || undefined

export const colorsOf = (style: CenterStyle) => ({
  '--growth-border': custom(style.pointBorder),
  '--growth-text': custom(style.pointTextColor),
  '--days-background': custom(style.dayBackgroundColor),
  '--days-padding': custom(style.dayBackgroundColor) && 'var(--space-2)',
  '--days-text': custom(style.dayTextColor),
})
