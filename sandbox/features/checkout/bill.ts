/*
 * Turns the charges of one order's products into cost rows, a total in cents, points, and the
 * amount paid for each line. Costs are positive rows and discounts negative ones, so the total is
 * the plain sum of the rows. `billOf` first cuts the discounts to what the order can bear, then
 * takes premium and freight off the total and divides the rest among products and, within each
 * product, among its parts.
 */
import { divide, sum } from '../../money.ts'
import type { Cost, OrderLine } from '../orders/order.ts'
import type { Charges } from './charges.ts'
import { couponValue } from './goods-coupons.ts'
import { amountOf } from './items.ts'
import { pointsFor, roundPoints } from './points-deduction.ts'
import { pointsPriceOf } from './quote.ts'

/** Only an order that is paid in points alone may cost nothing. */
const MIN_TOTAL = 1

function discountRows(all: Charges[]): Cost[] {
  const row = (type: string, name: string, valueOf: (charges: Charges) => number) => ({
    type,
    name,
    amount: -sum(all, valueOf),
  })
  const gifted = all.flatMap(({ coupons }) => coupons.gifted ?? [])
  return [
    row('plat_subsidy', '平台补贴', ({ goods }) => goods.subsidy),
    row('economize', '活动立减', ({ goods }) => goods.instantDiscount),
    row('free_shipping', '运费优惠', ({ freeShipping }) => freeShipping),
    row('reduce_price', '满减优惠', ({ goods }) => goods.reductionSaving),
    row('points', '积分抵扣', ({ pointsDeduction }) => pointsDeduction),
    row('coupon', '优惠券', ({ coupons }) => coupons.platform?.value ?? 0),
    ...gifted.map(({ giverName = '', value }) => ({
      type: 'lucky_red_envelope',
      name: `用户赠券-${giverName}`,
      amount: -value,
    })),
  ]
}

/** Discounts beyond the price are cut off, so that the rows add up to the total. */
function limitDiscounts(rows: Cost[], limit: number): Cost[] {
  // Earlier rows use up the limit first. With 5899 left, a coupon of 7000 becomes 5899 and later
  // rows vanish, as do rows of zero.
  let left = limit
  return rows.flatMap((row) => {
    const amount = Math.min(-row.amount, left)
    left -= amount
    return amount > 0 ? { ...row, amount: -amount } : []
  })
}

/** What is left of a product's price; its own coupons can make that negative. */
const netPrice = ({ goods, coupons, pointsDeduction }: Charges) =>
  goods.amount - goods.reductionSaving - couponValue(coupons) - pointsDeduction

function linesOf(all: Charges[], paid: number): OrderLine[] {
  // A weight of at least 1 keeps a product in the division even if its own coupon exceeds its
  // price.
  const shares = divide(
    paid,
    all.map((charges) => Math.max(netPrice(charges), 1)),
  )
  return all.flatMap(({ goods: { parts } }, index) => {
    const weights = parts.map((part) => amountOf([part]))
    const partShares = divide(shares[index]!, weights)
    return parts.map(({ product, sku, qty, price }, position) => ({
      goodsId: product.id,
      skuId: sku.skuId,
      qty,
      price,
      paid: partShares[position]!,
    }))
  })
}

/** The lines, rows and sums of one order. */
export function billOf(all: Charges[]) {
  const price = sum(all, ({ goods }) => amountOf(goods.items))
  const freight = sum(all, (charges) => charges.freight)
  const premium = sum(all, (charges) => charges.premium)
  // The premium stays out of the limit, so no discount can pay for it. Goods of 5900 with a coupon
  // of 7000 and a premium of 150 total 151. If price and freight are both 0, the limit is 0 and
  // the total can be 0.
  const discounts = limitDiscounts(discountRows(all), Math.max(price + freight - MIN_TOTAL, 0))
  const insurance = { type: 'freight_insurance', name: '退换无忧', amount: premium }
  const costs = [
    { type: 'goods', name: '商品金额', amount: price },
    { type: 'freight', name: '运费', amount: freight },
    ...(all.some(({ insuranceType }) => insuranceType) ? [insurance] : []),
    ...discounts,
  ]
  const total = sum(costs, ({ amount }) => amount)
  // Lines carry goods money only: a total of 18770 less a premium of 150 and freight of 800 leaves
  // 17820 to divide.
  const freightPaid = freight - sum(all, ({ freeShipping }) => freeShipping)
  const points = sum(all, (one) => pointsPriceOf(one.goods) + pointsFor(one.pointsDeduction))
  return {
    lines: linesOf(all, Math.max(total - premium - freightPaid, 0)),
    costs,
    total,
    points: roundPoints(points) || undefined,
  }
}
