import { chosenColor } from '@/components/home/home-style'
import type { CenterStyle } from '@/service/user/user'

/** `undefined` for a missing or default colour, so that the design tokens apply. */
const custom = (color?: string) => (color && chosenColor(color)) || undefined

export const colorsOf = (style: CenterStyle) => ({
  '--growth-border': custom(style.pointBorder),
  '--growth-text': custom(style.pointTextColor),
  '--days-background': custom(style.dayBackgroundColor),
  '--days-padding': custom(style.dayBackgroundColor) && 'var(--space-2)',
  '--days-text': custom(style.dayTextColor),
})
