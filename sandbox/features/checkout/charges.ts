/*
 * Works out what one product costs one consignee, from the quoted goods and the choices in the
 * order request. `chargesOf` finds the request's entries by address and product, settles freight,
 * then coupons, and then the points deduction, which depends on the coupons. The request says what
 * is wanted, while the amounts come from the quote or are checked against it. A deduction that
 * doesn't fit is refused, not corrected.
 */
import type { CreateOrderBody, GoodsEntry } from '@/service/cart'
import { INSURANCE_TYPE, PRICE_CHANGED } from '@/service/cart/codes'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { cents } from '../../money.ts'
import { couponValue, requireCoupons } from './goods-coupons.ts'
import type { GoodsCoupons } from './goods-coupons.ts'
import { freightPrice, goesByTransfer } from './freight.ts'
import { maxDeduction, pointsFor } from './points-deduction.ts'
import { freeShippingFor } from './quote.ts'
import type { Goods } from './quote.ts'

export type OrderCall = Call<CreateOrderBody>

/** What one product costs one consignee with the choices of the order. Amounts are in cents. */
export interface Charges {
  goods: Goods
  isTransfer: boolean
  freight: number
  freeShipping: number
  coupons: GoodsCoupons
  pointsDeduction: number
  /** An `INSURANCE_TYPE`; missing without insurance. */
  insuranceType?: number
  premium: number
}

export const priceChanged = () => new Refusal('商品价格或优惠有变化，请返回重新下单', PRICE_CHANGED)

function deductionOf(entry: NonNullable<CreateOrderBody['pointsDeduct']>[number], price: number) {
  const amount = cents(entry.pointsDeductAmt ?? 0)
  // Points and amount have to agree exactly: 19.80 yuan goes with 198 points, while 10 yuan for 1
  // point is refused.
  const isFair = Number(entry.usePoints) === pointsFor(amount)
  if (!isFair || amount < 0 || amount > maxDeduction(price)) throw priceChanged()
  return amount
}

/** `main` is the product that exchange goods are bought with. */
export function chargesOf(call: OrderCall, addressId: number, goods: Goods, main?: Goods): Charges {
  const { fields } = call
  const { id, title } = goods.product
  // An entry can be repeated for each SKU of the product; it counts once.
  const entryOf = <Entry extends GoodsEntry>(entries?: Entry[]) =>
    goods.isDiscountable
      ? entries?.find((one) => Number(one.addressId) === addressId && Number(one.productId) === id)
      : undefined
  // For goods that aren't exchange goods `main` is missing, so just an entry without `proGoodsId`
  // matches. That keeps a product's own choices apart from those for the same product taken as
  // exchange goods.
  const shipping = fields.shipToAddressVoList?.find(
    (one) =>
      Number(one.addressId) === addressId &&
      one.goodsId === id &&
      one.proGoodsId === main?.product.id,
  )

  const isTransfer = goesByTransfer(goods.freight, Boolean(shipping?.freightTransferFlag))
  const freight = freightPrice(goods.freight, isTransfer ? 'transfer' : 'direct')
  // Freight of 0 is a valid price, so the test is for undefined and not for a falsy value.
  if (freight === undefined) throw new Refusal(`${title}在该地区不发货`)

  const coupons = requireCoupons(call, goods, {
    platform: entryOf(fields.coupons)?.couponId,
    gifted: entryOf(fields.luckyRedEnvelopes)?.redEnvelopeCode,
    voucher: entryOf(fields.couponGifts)?.couponGiftId,
  })
  const freeShipping = freeShippingFor(goods, couponValue(coupons), isTransfer)
  const points = entryOf(fields.pointsDeduct)
  // The deduction is limited by what reduction and coupons leave, not by the full price.
  const priceLeft = goods.amount - goods.reductionSaving - couponValue(coupons)
  // Insurance from the merchant applies without being chosen; other insurance needs
  // `freightInsType` in the shipping entry.
  const isInsured = goods.insurance?.insuranceType === INSURANCE_TYPE.FROM_MERCHANT
  const insurance = isInsured || shipping?.freightInsType ? goods.insurance : undefined
  // An entry in `freeShippings` just asks for the saving; its amount is taken from the quote, and
  // is 0 if the quote offers none.
  return {
    goods,
    isTransfer,
    freight,
    freeShipping: entryOf(fields.freeShippings) ? (freeShipping?.saving ?? 0) : 0,
    coupons,
    pointsDeduction: points?.pointsSwitch ? deductionOf(points, priceLeft) : 0,
    insuranceType: insurance?.insuranceType,
    premium: cents(insurance?.premiumAmount ?? 0),
  }
}
