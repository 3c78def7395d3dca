import { NO_COUPON } from '@/service/cart'
import type { ConfirmGoods, ConfirmInfo, PricingChoices } from '@/service/cart'
import type { CouponPurchase, OrderCoupons } from '@/service/coupon'
import { toCents, toYuan } from '@/utils/amount'
import { POINTS_CHOICE } from './point-choice'

export const findGoods = (goodsList: ConfirmGoods[] | undefined, goodsId: number) =>
  goodsList?.find((goods) => goods.goodsId === goodsId)

/** After a change of price the user chooses points again. */
export function resetPoints(goods: ConfirmGoods) {
  Object.assign(goods, { pointValue: POINTS_CHOICE.NOT_USED, disCount: 0, usershopPoints: 0 })
}

/** Without the offer there is no row on which the user could switch an option off again. */
function keepOptions(goods: ConfirmGoods, before?: ConfirmGoods) {
  if (before?.buyInsurance && goods.insuranceType) goods.buyInsurance = true
  if (before?.buyTransfer && goods.freightTransferFlag) goods.buyTransfer = true
}

/** Turns the coupons that the back end applied into choices, and keeps the options of `previous`. */
export function startChoices(answer: ConfirmInfo, previous?: ConfirmInfo) {
  for (const goods of answer.goodsList) {
    const { useCouponId, useCouponAmt, redEnvelopeCode, redEnvelopeAmt, shopUserName } = goods
    goods.coupon = { couponReceiveId: useCouponId, discountPrice: useCouponAmt }
    goods.shopkeeperCoupon = {
      recordCode: redEnvelopeCode,
      couponsAmount: redEnvelopeAmt,
      shopUserName,
    }
    keepOptions(goods, findGoods(previous?.goodsList, goods.goodsId))
    for (const exchange of answer.promotionVoMap[goods.goodsId] ?? []) {
      const earlier = previous?.promotionVoMap[goods.goodsId]
      keepOptions(exchange, findGoods(earlier, exchange.goodsId))
    }
  }
  return answer
}

export function refreshFields(info: ConfirmInfo, answer: ConfirmInfo, fields: GoodsField[]) {
  info.token = answer.token
  for (const goods of info.goodsList) {
    const priced = findGoods(answer.goodsList, goods.goodsId)
    Object.assign(goods, Object.fromEntries(fields.map((field) => [field, priced?.[field]])))
    resetPoints(goods)
  }
}

export type GoodsField = keyof ConfirmGoods

export const couponIdsOf = (goodsList: ConfirmGoods[]) =>
  goodsList.flatMap(({ coupon }) => coupon?.couponReceiveId || [])

export const giftedCodesOf = (goodsList: ConfirmGoods[]) =>
  goodsList.flatMap(({ shopkeeperCoupon }) => shopkeeperCoupon?.recordCode || [])

/** The choices that a pricing request carries. `taken` are the other consignee's goods. */
export const pricingChoices = (
  addressId: number | '',
  own: ConfirmGoods[],
  taken: ConfirmGoods[] = [],
): PricingChoices => ({
  addressId,
  enableInsurance: 1,
  useCouponIds: couponIdsOf(taken),
  useRedEnvelopeCodes: giftedCodesOf(taken),
  selectCoupons: own.map(({ coupon, goodsId }) => ({
    couponId: coupon?.couponReceiveId || NO_COUPON,
    goodsId,
    addressId,
  })),
  selectLuckyRedEnvelopes: own.map(({ shopkeeperCoupon, goodsId }) => ({
    redEnvelopeCode: shopkeeperCoupon?.recordCode || NO_COUPON,
    goodsId,
    addressId,
  })),
  selectFreightTransfers: own
    .filter(({ buyTransfer }) => buyTransfer)
    .map(({ goodsId }) => ({ addressId, goodsId })),
})

/** What a coupon's minimum spend is compared with. `otherCoupon` is one that stays beside it. */
export function couponPurchases(
  goods: ConfirmGoods,
  otherCoupon?: number | string,
): CouponPurchase[] {
  const deducted = toCents(goods.freightPrice) + toCents(otherCoupon) + toCents(goods.disCount)
  const totalPrice = toYuan(toCents(goods.actualTotalPrice) - deducted)
  return goods.skus.map((sku) => ({ goodsId: sku.goodsId ?? goods.goodsId, totalPrice }))
}

/** Joins the lists of a merged product's parts, which can hold the same coupon. */
export const joinCoupons = (lists: OrderCoupons | null, key: 'couponReceiveId' | 'recordCode') =>
  Object.values(lists ?? {})
    .flatMap((list) => list ?? [])
    .filter((coupon, index, all) => all.findIndex((one) => one[key] === coupon[key]) === index)
