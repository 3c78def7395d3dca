import { INSURANCE_TYPE } from '@/service/cart'
import type { ConfirmGoods, OrderActivity } from '@/service/cart'
import { toCents } from '@/utils/amount'
import type { RawAmount } from '@/utils/amount'

// The sums of one product in a confirmation, in whole cents. `exchanges` are the exchange goods
// bought with it.

type Goods = Partial<ConfirmGoods>

/** Discounts never make goods free; only points can. */
export const MIN_PAYABLE = 1

const sumOf = (list: Goods[], amountOf: (goods: Goods) => number) =>
  list.reduce((sum, goods) => sum + amountOf(goods), 0)

const centsIf = (condition: unknown, amount: RawAmount) => (condition ? toCents(amount) : 0)

export const totalGoodsPrice = (goods: Goods, exchanges: Goods[] = []) =>
  toCents(goods.totalPrice) + sumOf(exchanges, (one) => toCents(one.totalPromotionActivityPrice))

export const totalFreightPrice = (goods: Goods, exchanges: Goods[] = []) =>
  toCents(goods.buyTransfer ? goods.freightTransferPrice : goods.freightPrice) +
  sumOf(exchanges, (one) => toCents(one.freightPrice))

/** The premium of an insurance that the user has ticked. */
export const premiumOf = ({ insuranceType, buyInsurance, premiumAmount }: Goods) =>
  centsIf(insuranceType === INSURANCE_TYPE.OPTIONAL && buyInsurance, premiumAmount)

/** Coupons, campaigns and the cheaper freight through the transfer warehouse; not points. */
export const reductionsOf = (goods: Goods, activity?: OrderActivity) =>
  toCents(goods.coupon?.discountPrice) +
  centsIf(!activity?.fullAmountDiscount, goods.shopkeeperCoupon?.couponsAmount) +
  centsIf(goods.freeShippingId, goods.freeShippingAmt) +
  centsIf(goods.reducePriceId, goods.reducePriceAmt) +
  centsIf(goods.buyTransfer, goods.freightTransferDifferPrice)

export function payableAmount(goods: Goods, exchanges: Goods[] = [], activity?: OrderActivity) {
  const reduced = toCents(goods.actualTotalPrice) - reductionsOf(goods, activity)
  const exchangePart = sumOf(
    exchanges,
    (one) => toCents(one.actualTotalPrice) + centsIf(one.buyInsurance, one.premiumAmount),
  )
  return Math.max(reduced, MIN_PAYABLE) + premiumOf(goods) - toCents(goods.disCount) + exchangePart
}
