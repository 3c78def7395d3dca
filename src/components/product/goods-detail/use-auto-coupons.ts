import { reactive } from 'vue'
import { useTimer } from '@/kit/timers'
import type { CouponInfo } from '@/service/coupon'
import { couponReceives } from '@/service/product'

const noticeDelay = 500
const noticeDuration = 3000

/** Claims the product's coupons for a user who is about to buy. A failure shows nothing. */
export function useAutoCoupons(showNotice: (text: string, duration: number) => void) {
  const timer = useTimer()

  async function claim(coupons: CouponInfo[]) {
    const ids = coupons.flatMap(({ id }) => id ?? [])
    const count = ids.length && (await couponReceives(ids).catch(() => 0))
    if (!count) return
    const text = `已帮您自动领取${count}张优惠券，赶紧下单享优惠吧～`
    timer.after(noticeDelay, () => showNotice(text, noticeDuration))
  }

  return reactive({ claim })
}
