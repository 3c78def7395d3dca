/** A length in layout units: the screen is 750 of them wide. */
export const rpx = (units: number) => `calc(${units} * var(--rpx))`

/** Converts the rpx values in a CSS text such as "0 10rpx". */
export const rpxText = (lengths?: string) =>
  lengths?.replace(/(-?[\d.]+)rpx/g, (_, units) => rpx(units))

const minColumnWidth = 360
const maxColumnWidth = 480
const phoneAspectRatio = 390 / 844

/** Must agree with `--rpx` in style/tokens.css. */
function columnWidth() {
  const { clientWidth, clientHeight } = document.documentElement
  if (clientWidth <= maxColumnWidth) return clientWidth
  return Math.min(Math.max(clientHeight * phoneAspectRatio, minColumnWidth), maxColumnWidth)
}

/** Kept, because measuring in the middle of rendering forces a layout. */
let width: number | undefined
addEventListener('resize', () => (width = undefined))

export const rpxToPx = (units: number) => (units * (width ||= columnWidth())) / 750
