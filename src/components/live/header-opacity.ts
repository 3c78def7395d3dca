import { rpxToPx } from '@/kit/rpx'

const fadeDistance = 80

/** The header's ground is clear at the top of the page and turns white as it scrolls. */
export const headerOpacity = (scrollTop: number) =>
  Math.min(1, Math.max(0, scrollTop) / rpxToPx(fadeDistance))
