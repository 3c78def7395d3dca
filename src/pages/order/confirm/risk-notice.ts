/**
 * Words one warning for up to two consignees from their risk levels.
 */
const levels: Record<string, string> = { middle: '中', high: '高' }

/** The warning for consignees in risk areas, given their `riskArea`s. */
export function riskNotice(buyer?: string, friend?: string) {
  // Follows the table's order, so a buyer in high and a friend in middle read 中和高.
  const found = Object.keys(levels).filter((level) => level === buyer || level === friend)
  if (!found.length) return undefined
  const whose = buyer && friend ? '您和您朋友' : friend ? '您朋友' : '您'
  const level = found.map((name) => levels[name]).join('和')
  return {
    text: `${whose}的收货地址暂时为${level}风险区所在区(县、市)，可能会影响物流时效`,
    isHigh: found.includes('high'),
  }
}
