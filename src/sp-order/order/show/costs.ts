/*
 * Decides which costs of an order are shown, how each is worded and what they add up to. The page
 * and the receipt pictures filter differently, and each total is summed from the same filtered
 * list as its rows. Amounts are added in cents, so that decimal fractions don't drift.
 */
import type { OrderCost } from '@/service/order'
import { formatAmount, toCents, toYuan } from '@/utils/amount'

const ADDITION = 1
const DEDUCTION = 2

/** Discounts that a receipt picture keeps to the buyer. */
const discountTypes = ['activity', 'points', 'coupon']
const undrawnTypes = [...discountTypes, 'lucky_red_envelope', 'pay_channel_discount']

const isFreeInsurance = ({ type, amt }: OrderCost) => type === 'freight_insurance' && !toCents(amt)
const signOf = ({ intoType }: OrderCost) => (intoType === DEDUCTION ? '-' : '')

/** In yuan. Points are no money, so they never count. */
const sumOf = (costs: OrderCost[]) =>
  toYuan(
    costs
      .filter(({ type }) => type !== 'use_points')
      .reduce(
        (sum, { amt, intoType }) => sum + toCents(amt) * (intoType === DEDUCTION ? -1 : 1),
        0,
      ),
  )

/** Without trailing zeros: "￥12.5". */
export const shortPrice = (amount?: number) => `￥${toYuan(toCents(amount))}`

/**
 * Additions stay, but of the deductions only the subsidy and points do. With goods of 100, a
 * coupon of 10 and a subsidy of 5, the page total is 95.
 */
export const maskedCosts = (costs: OrderCost[]) =>
  costs.filter(
    ({ type, intoType }) =>
      intoType === ADDITION ||
      (intoType === DEDUCTION && (type === 'plat_subsidy' || type === 'use_points')),
  )

export const pageTotal = (costs: OrderCost[]) => sumOf(maskedCosts(costs))

export function pageRow(cost: OrderCost) {
  const { type, name, simpleName, amt, intoType } = cost
  const label = (type === 'lucky_red_envelope' ? simpleName : name) || '--'
  // Must come before the general case, which would show "￥0".
  if (isFreeInsurance(cost)) return { label, value: '平台赠送' }
  if (type === 'use_points' && intoType === DEDUCTION) return { label, value: `${amt ?? 0}积分` }
  return { label, value: `${signOf(cost)}￥${amt ?? 0}` }
}

/**
 * Unlike `maskedCosts`, this excludes by name, so a deduction of an unlisted type is drawn.
 */
export const drawnCosts = (costs: OrderCost[]) =>
  costs.filter(({ type }) => !undrawnTypes.includes(type))

export const pictureTotal = (costs: OrderCost[]) => sumOf(drawnCosts(costs))

export function pictureValue(cost: OrderCost, orderPoints?: number) {
  if (cost.type === 'use_points') return `${orderPoints ?? 0}积分`
  return isFreeInsurance(cost) ? '平台赠送' : `${signOf(cost)}￥${formatAmount(cost.amt)}`
}

export function posterHeight(lineCount: number, costs: OrderCost[]) {
  const rowCount = costs.filter(({ type }) => !discountTypes.includes(type)).length
  // One product and three rows give 1000; two products and five rows give 1000 + 196 + 100 = 1296.
  return 1000 + 196 * (lineCount - 1) + 50 * (rowCount - 3)
}
