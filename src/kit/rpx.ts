/** A length in layout units: the screen is 750 of them wide. */
export const rpx = (units: number) => `calc(${units} * var(--rpx))`

const widestColumn = 480

export const rpxToPx = (units: number) =>
  (units * Math.min(document.documentElement.clientWidth, widestColumn)) / 750
