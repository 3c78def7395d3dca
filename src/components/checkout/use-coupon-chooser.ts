import { reactive, ref, shallowRef } from 'vue'
import type { CouponInfo } from '@/service/coupon'

/** A coupon in a chooser. Here `disabled` means that other goods of the order have taken it. */
export interface OfferedCoupon extends CouponInfo {
  /** It is the product's current coupon; choosing it again removes it. */
  isChecked: boolean
  /** It is not valid for this product. */
  isDisabled: boolean
}

/** The state of a sheet in which one coupon is chosen for one product. */
export function useCouponChooser(
  idField: 'couponReceiveId' | 'recordCode',
  onSelect: (coupon: OfferedCoupon, goodsId: number) => void,
) {
  const isOpen = ref(false)
  const coupons = shallowRef<OfferedCoupon[]>([])
  let goodsId = 0

  function show(list: CouponInfo[], currentId: number | string | null | undefined, id: number) {
    goodsId = id
    isOpen.value = true
    coupons.value = list.map((coupon) => {
      const isChecked = Boolean(currentId) && String(coupon[idField]) === String(currentId)
      const isTaken = !isChecked && Boolean(coupon.whetherUse)
      return { ...coupon, isChecked, disabled: isTaken, isDisabled: Boolean(coupon.disabled) }
    })
  }

  function choose(coupon: OfferedCoupon) {
    if (coupon.disabled) return
    isOpen.value = false
    onSelect(coupon, goodsId)
  }

  return reactive({ isOpen, coupons, show, choose })
}
