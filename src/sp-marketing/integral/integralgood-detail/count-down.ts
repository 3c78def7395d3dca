import { POINTS_GOODS_STATUS } from '@/service/integral'
import type { PointsGoods } from '@/service/integral'
import { isReduced } from '../components/goods'

const { WAITING, COMING, ON_SALE, ENDED } = POINTS_GOODS_STATUS

/** What the goods page counts down to, if anything. */
export function countDownOf(goods: PointsGoods) {
  const { status, st, et, startTime, endTime, discountEndTime } = goods
  const until = (label: string, time?: number | string) => (time ? { label, time } : undefined)
  if (status === ENDED) return
  if (isReduced(goods)) return until('距结束还剩', discountEndTime)

  const [start, end] = st && et ? [st, et] : [startTime, endTime]
  if (status === ON_SALE) return until('距结束还剩', end)
  if (status === WAITING || status === COMING) return until('距开始还剩', start)
}
