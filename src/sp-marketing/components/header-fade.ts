import { rpxToPx } from '@/kit/rpx'

const FADE_RPX = 220

/** The opacity of a header that lies over a hero, for the page's scroll offset. */
export const headerFade = (scrollTop: number) => Math.min(scrollTop / rpxToPx(FADE_RPX), 1)
