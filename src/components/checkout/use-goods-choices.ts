/*
 * Lists the coupons and vouchers a product can take and writes the user's choices straight into
 * the goods of the current confirmation. The listing methods first collect what the goods beside
 * this one hold, for both consignees, so that one coupon isn't used twice. Coupon and transfer
 * changes go through `changeAndPrice`, which asks the confirmation for new discounts; voucher,
 * point and insurance changes don't call it. Adding a transfer takes two calls, with
 * `transferGoodsId` holding the product in between.
 */
import { reactive, ref } from 'vue'
import type { ConfirmGoods } from '@/service/cart'
import { getCouponListForOrder, getShopkeeperCouponListForOrder } from '@/service/coupon'
import type { CouponInfo } from '@/service/coupon'
import { getGiftCouponList } from '@/service/order'
import {
  couponIdsOf,
  couponPurchases,
  findGoods,
  giftedCodesOf,
  joinCoupons,
  resetPoints,
} from './goods-choices'
import type { PointChoice } from './point-choice'
import { exchangeGoodsOf, pointsInUse } from './totals'
import type { Confirmation } from './use-confirmation'

/**
 * Getters rather than values, so that a choice works on the confirmation and goods that are
 * current when it is made.
 */
interface Inputs {
  confirmation: () => Confirmation
  /** The other consignee's goods, which draw on the same coupons and points. */
  otherGoods: () => ConfirmGoods[]
  /** One product can take a platform coupon and a gifted coupon together. */
  combinesCoupons: () => boolean
}

type PickedCoupon = CouponInfo & { isChecked?: boolean }
type PickedVoucher = CouponInfo & { goodsId?: number; selecte?: boolean }

/** What the user can choose for one consignee's goods, and what each choice does to the price. */
export function useGoodsChoices({ confirmation, otherGoods, combinesCoupons }: Inputs) {
  /** The product whose transfer waits for the user to accept the rules. */
  const transferGoodsId = ref<number>()

  const allGoods = () => [...confirmation().goodsList, ...otherGoods()]
  // Compares objects, not ids: a copy of a product would count as another one, and its own coupon
  // as taken.
  const goodsBeside = (goods: ConfirmGoods) => allGoods().filter((one) => one !== goods)

  function change(goodsId: number | undefined, edit: (goods: ConfirmGoods) => void) {
    const goods = findGoods(confirmation().goodsList, goodsId!)
    if (goods) edit(goods)
  }

  // Asks for new discounts even when no product has this id.
  function changeAndPrice(goodsId: number | undefined, edit: (goods: ConfirmGoods) => void) {
    change(goodsId, edit)
    void confirmation().refreshDiscounts()
  }

  return reactive({
    transferGoodsId,
    usedPoints: () => pointsInUse(allGoods()),

    async listCoupons(goods: ConfirmGoods) {
      // The amount of the gifted coupon counts only if both kinds can be combined. Otherwise
      // picking a platform coupon clears the gifted one, so nothing of it is kept.
      const kept = combinesCoupons() ? goods.shopkeeperCoupon?.couponsAmount : 0
      const taken = couponIdsOf(goodsBeside(goods))
      const lists = await getCouponListForOrder(couponPurchases(goods, kept), taken)
      return joinCoupons(lists, 'couponReceiveId')
    },

    async listGiftedCoupons(goods: ConfirmGoods) {
      const kept = combinesCoupons() ? goods.coupon?.discountPrice : 0
      const taken = giftedCodesOf(goodsBeside(goods))
      const lists = await getShopkeeperCouponListForOrder(couponPurchases(goods, kept), taken)
      return joinCoupons(lists, 'recordCode')
    },

    async listVouchers(goods: ConfirmGoods) {
      const { goodsId } = goods
      const buyData = [{ goodsId, totalPrice: 0 }]
      const lists = await getGiftCouponList({ buyData, filterDisabled: true })
      // The empty id that `pickVoucher` leaves after a removal becomes `[]`, which `flatMap`
      // drops.
      const taken = goodsBeside(goods).flatMap(({ useCouponGiftId }) => useCouponGiftId || [])
      return (lists?.[goodsId] ?? []).map((voucher) => ({
        ...voucher,
        goodsId,
        selecte: voucher.couponReceiveId === goods.useCouponGiftId,
        disabled: taken.includes(voucher.couponReceiveId!),
      }))
    },

    /** Picking the current coupon removes it. */
    pickCoupon: (coupon: PickedCoupon, goodsId: number) =>
      changeAndPrice(goodsId, (goods) => {
        goods.coupon = coupon.isChecked ? null : coupon
        if (!combinesCoupons()) goods.shopkeeperCoupon = null
      }),

    pickGiftedCoupon: (coupon: PickedCoupon, goodsId: number) =>
      changeAndPrice(goodsId, (goods) => {
        goods.shopkeeperCoupon = coupon.isChecked ? null : coupon
        if (!combinesCoupons()) goods.coupon = null
      }),

    pickVoucher: ({ goodsId, selecte, couponReceiveId, couponName }: PickedVoucher) =>
      change(goodsId, (goods) => {
        // Here a true `selecte` takes the voucher, the reverse of `isChecked` above, where true
        // removes the coupon. A caller passing on a listed voucher has to flip the flag first.
        goods.useCouponGiftId = selecte ? couponReceiveId : ''
        goods.useCouponGiftName = selecte ? couponName : ''
      }),

    pickPoints: ({ goodsId, checkValue, disCount, usershopPoints }: PointChoice) =>
      change(goodsId, (goods) => {
        Object.assign(goods, { pointValue: checkValue, disCount, usershopPoints })
      }),

    /** With `main`, `goods` are exchange goods that are bought with it. */
    toggleInsurance({ goodsId }: ConfirmGoods, main?: ConfirmGoods) {
      const { info, goodsList } = confirmation()
      // Looks the product up again, so that the edit reaches the confirmation's own object. With
      // `main`, `info` must be loaded already.
      const goods = findGoods(main ? exchangeGoodsOf(info!, main) : goodsList, goodsId)
      if (!goods) return
      goods.buyInsurance = !goods.buyInsurance
      resetPoints(goods)
    },

    toggleTransfer({ goodsId, buyTransfer }: ConfirmGoods) {
      if (buyTransfer) changeAndPrice(goodsId, (goods) => (goods.buyTransfer = false))
      else transferGoodsId.value = goodsId
    },

    confirmTransfer() {
      // Runs before the id is cleared, because the product is found by it.
      changeAndPrice(transferGoodsId.value, (goods) => (goods.buyTransfer = true))
      transferGoodsId.value = undefined
    },
  })
}
