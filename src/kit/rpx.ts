/** A length in layout units: the screen is 750 of them wide. */
export const rpx = (units: number) => `calc(${units} * var(--rpx))`

/** CSS lengths in which some are written in layout units: "0 10rpx". */
export const rpxText = (lengths?: string) =>
  lengths?.replace(/(-?[\d.]+)rpx/g, (_, units) => rpx(units))

const widestColumn = 480

export const rpxToPx = (units: number) =>
  (units * Math.min(document.documentElement.clientWidth, widestColumn)) / 750
