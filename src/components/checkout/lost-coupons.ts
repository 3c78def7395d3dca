/*
 * Checks the coupons chosen on an order's goods against the lists that the user holds now, and
 * clears the choices that no longer appear there. Each entry of the table says how to read, look
 * up and clear one sort of choice, so that a single function handles them all. The checks run side
 * by side and change the goods in place. The repricing waits for all of them, because its request
 * is built from those same goods.
 */
import type { ConfirmGoods } from '@/service/cart'
import { getCouponListForOrder, getShopkeeperCouponListForOrder } from '@/service/coupon'
import type { CouponPurchase, OrderCoupons } from '@/service/coupon'
import { getGiftCouponList } from '@/service/order'
import { couponPurchases, joinCoupons } from './goods-choices'
import type { Confirmation } from './use-confirmation'

interface Kind {
  key: 'couponReceiveId' | 'recordCode'
  chosen(goods: ConfirmGoods): number | string | null | undefined
  /** The coupons that the user has now. */
  list(purchases: CouponPurchase[]): Promise<OrderCoupons | null>
  none: Partial<ConfirmGoods>
}

const kinds: Kind[] = [
  {
    key: 'couponReceiveId',
    chosen: ({ coupon }) => coupon?.couponReceiveId,
    list: (purchases) => getCouponListForOrder(purchases, []),
    none: { coupon: null },
  },
  {
    key: 'recordCode',
    chosen: ({ shopkeeperCoupon }) => shopkeeperCoupon?.recordCode,
    list: (purchases) => getShopkeeperCouponListForOrder(purchases, []),
    none: { shopkeeperCoupon: null },
  },
  {
    key: 'couponReceiveId',
    chosen: ({ useCouponGiftId }) => useCouponGiftId,
    list: (buyData) => getGiftCouponList({ buyData, filterDisabled: true }),
    none: { useCouponGiftId: '', useCouponGiftName: '' },
  },
]

async function removeLost(goodsList: ConfirmGoods[], { key, chosen, list, none }: Kind) {
  // Null, undefined and an empty string all count as no choice, so a kind that no goods use sends
  // no request.
  const buyers = goodsList.filter(chosen)
  if (!buyers.length) return []
  const held = joinCoupons(await list(buyers.flatMap((goods) => couponPurchases(goods))), key)
  // Ids are compared as text, so that a number 5 and a string '5' count as the same coupon.
  const lost = buyers.filter(
    (goods) => !held.some((one) => String(one[key]) === `${chosen(goods)}`),
  )
  return lost.map((goods) => Object.assign(goods, none))
}

/**
 * Takes off the coupons that were spent elsewhere, given away or have lapsed while the order was on
 * screen, and prices it anew. Resolves with whether there were any.
 */
export async function removeLostCoupons(confirmation: Confirmation) {
  const lost = await Promise.all(kinds.map((kind) => removeLost(confirmation.goodsList, kind)))
  if (!lost.flat().length) return false
  await confirmation.refreshDiscounts()
  return true
}
