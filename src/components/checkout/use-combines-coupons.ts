import { ref } from 'vue'
import { getCouponWithUse } from '@/service/coupon'
import { logFailure } from '@/utils/debug-log'

/** Whether one product can take a platform coupon and a gifted coupon together. */
export function useCombinesCoupons() {
  const combinesCoupons = ref(false)

  function load() {
    getCouponWithUse().then(
      (answer) => (combinesCoupons.value = Boolean(answer)),
      (failure) => logFailure('checkout: no rule for combining coupons', failure),
    )
  }

  return { combinesCoupons, load }
}
