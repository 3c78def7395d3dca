/*
 * Keeps the state of a points goods page in one reactive object, which its own loaders write to.
 * The id has to be set before load(), because an id of 0 becomes an error without a request.
 * Points and goods load side by side, and each drops an answer that a newer run has overtaken.
 */
import { reactive } from 'vue'
import { $reLaunch, $toast } from '@/framework/utils/common'
import { useTimer } from '@/kit/timers'
import { getGoodslist, selectIntegralDetail } from '@/service/integral'
import type { PointsGoods } from '@/service/integral'
import type { SeckillGoods } from '@/service/product'
import { getUserpoints } from '@/service/user/user'
import { logFailure } from '@/utils/debug-log'
import { useIsInFront } from '@/utils/in-front'
import { newestRun } from '@/utils/newest-run'

const LEAVE_DELAY_MS = 1000

/** The goods on show, and the user's points. */
export function usePointsGoods() {
  const leaveTimer = useTimer()
  const isInFront = useIsInFront()

  async function loadPoints() {
    const isNewest = newestRun(detail, 'points')
    const points = await getUserpoints({})
    if (isNewest()) detail.userPoints = points?.bonusPoints ?? 0
  }

  async function loadCouponGoods({ couponGoodsShow, virtualGoodsList }: PointsGoods) {
    // Only the first prize counts, and without couponGoodsShow or a prize id nothing is requested.
    const couponId = couponGoodsShow && virtualGoodsList?.[0]?.prizeId
    if (couponId) detail.productList = await getGoodslist(couponId)
  }

  function leave() {
    void $toast('该商品已下架')
    // Whether the page is in front is asked when the timer fires, so a user who moved on within
    // the second is not pulled home.
    leaveTimer.after(LEAVE_DELAY_MS, () => isInFront() && $reLaunch())
  }

  async function loadGoods() {
    // Marked before the check of the id, so that a run without an id also overtakes a request
    // still under way.
    const isNewest = newestRun(detail, 'goods')
    detail.error = !detail.id
    if (detail.error) return
    try {
      const goods = await selectIntegralDetail(detail.id)
      if (!isNewest()) return
      detail.error = !goods
      if (!goods) return leave()
      detail.goods = goods
      void loadCouponGoods(goods)
    } catch (failure) {
      logFailure('points goods: loading failed', failure)
      if (isNewest()) detail.error = true
    }
  }

  // The functions above use this constant before its declaration, which works because they run
  // only once it is set.
  const detail = reactive({
    id: 0,
    goods: undefined as PointsGoods | undefined,
    error: false,
    /** The goods that the coupon prize is valid for. */
    productList: [] as SeckillGoods[],
    /** Empty until it is known. */
    userPoints: '' as number | '',
    loadGoods,
    loadPoints,
    async load(): Promise<void> {
      await Promise.all([loadPoints(), loadGoods()])
    },
  })
  return detail
}
