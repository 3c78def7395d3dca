import { pricingChoices } from '@/components/checkout/goods-choices'
import { DISCOUNT_FIELDS, useConfirmation } from '@/components/checkout/use-confirmation'
import type { Confirmation } from '@/components/checkout/use-confirmation'
import { getConfirmInfo } from '@/service/cart'
import type { ConfirmGoods, ConfirmInfo, ConfirmRequest } from '@/service/cart'

type Purchase = Pick<ConfirmRequest, 'skuId' | 'nums' | 'orderDiscountId' | 'multipleSkuList'> & {
  addressId: number
}

const couponIdOf = ({ coupon }: ConfirmGoods) => coupon?.couponReceiveId

/** The sheet's confirmation. A reload drops all choices, and lets the back end pick the coupons. */
export function usePricing(getPurchase: () => Purchase, onAnswer: (answer: ConfirmInfo) => void) {
  /** By goods id: the coupons as they stood at the last answer. */
  let pricedCoupons = new Map<number, unknown>()

  function needsNaming(goods: ConfirmGoods) {
    if (couponIdOf(goods) !== pricedCoupons.get(goods.goodsId)) return true
    // A refresh keeps the coupon on screen, so the other discounts must be worked out with that one.
    return !confirmation.isReloading && Boolean(goods.platformUsableCoupon)
  }

  function request(goodsList: ConfirmGoods[]) {
    const purchase = getPurchase()
    const choices = pricingChoices(purchase.addressId, goodsList, goodsList)
    choices.selectCoupons = choices.selectCoupons!.filter((_, at) => needsNaming(goodsList[at]!))
    if (confirmation.isReloading) choices.selectFreightTransfers = []
    return getConfirmInfo({ ...choices, ...purchase })
  }

  const confirmation: Confirmation = useConfirmation({
    request,
    onAnswer(answer) {
      pricedCoupons = new Map(confirmation.goodsList.map((one) => [one.goodsId, couponIdOf(one)]))
      onAnswer(answer)
    },
    refreshedFields: [...DISCOUNT_FIELDS, 'totalDiscountAmt'],
    keepsOptions: false,
  })
  return confirmation
}
