/** A length in layout units: the screen is 750 of them wide. */
export const rpx = (units: number) => `calc(${units} * var(--rpx))`

/** Converts the rpx values in a CSS text such as "0 10rpx". */
export const rpxText = (lengths?: string) =>
  lengths?.replace(/(-?[\d.]+)rpx/g, (_, units) => rpx(units))

const maxColumnWidth = 480

export const rpxToPx = (units: number) =>
  (units * Math.min(document.documentElement.clientWidth, maxColumnWidth)) / 750
