import { rpx, rpxText } from '@/kit/rpx'

/** A plain number means rpx; any other text is used as a CSS length. */
export const toLength = (size: number | string): string =>
  Number.isNaN(Number(size)) ? rpxText(String(size))! : rpx(Number(size))
