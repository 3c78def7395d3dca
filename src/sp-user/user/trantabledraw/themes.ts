/*
 * Pairs each known `bgColor` with a mood and a theme component. The values 1 and '1' find the same
 * entry; an unknown one gives undefined, which callers must handle.
 */
import type { Mood } from '@/components/campaign/mood'
import FramedTheme from './framed-theme.vue'
import LargeTheme from './large-theme.vue'
import SmallTheme from './small-theme.vue'

interface Theme {
  mood: Mood
  screen: typeof LargeTheme | typeof SmallTheme | typeof FramedTheme
}

/** By the lottery's `bgColor`. */
export const themes: Record<string, Theme | undefined> = {
  1: { mood: 'mint', screen: LargeTheme },
  2: { mood: 'sun', screen: LargeTheme },
  3: { mood: 'red', screen: SmallTheme },
  4: { mood: 'night', screen: FramedTheme },
}
