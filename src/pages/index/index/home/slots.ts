import { timestamp } from '@/framework/utils/timestamp'
import type { SeckillTag } from '@/service/home'
import { SALE_STATUS } from '@/service/product'

/** A slot that starts within this time is preferred to the running one. */
const leadTime = 600_000

/** The slot that the user sees first: the last one that is on sale or about to be. */
export function initialSlot(tags: SeckillTag[], now: number): number {
  const isCurrent = ({ status, startTime }: SeckillTag) =>
    status === SALE_STATUS.ON_SALE ||
    (status === SALE_STATUS.UPCOMING && timestamp(startTime) - now < leadTime)
  return Math.max(0, tags.map(isCurrent).lastIndexOf(true))
}

/** The next time at which any slot starts or ends. */
export const nextSlotChange = (tags: SeckillTag[], now: number): number =>
  Math.min(
    ...tags
      .flatMap(({ startTime, endTime }) => [timestamp(startTime), timestamp(endTime)])
      .filter((time) => time > now),
  )
