import { rpx, rpxText } from '@/kit/rpx'

/** A bare number is in layout units; any other text is a CSS length of its own. */
export const toLength = (size: number | string): string =>
  Number.isNaN(Number(size)) ? rpxText(String(size))! : rpx(Number(size))
