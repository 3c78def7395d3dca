import { date } from '@/framework/utils/date'
import type { SeckillTag } from '@/service/home'

const shortlyBefore = 600_000

const instant = (time: string) => date(time).valueOf()

/** The slot that the user sees first: the last one that is on sale or about to be. */
export function firstSlot(tags: SeckillTag[], now: number): number {
  const isNear = ({ status, startTime }: SeckillTag) =>
    status === 30 || (status === 20 && instant(startTime) - now < shortlyBefore)
  return Math.max(0, tags.map(isNear).lastIndexOf(true))
}

/** When the next slot begins or ends. */
export const nextTurn = (tags: SeckillTag[], now: number): number =>
  Math.min(
    ...tags
      .flatMap(({ startTime, endTime }) => [instant(startTime), instant(endTime)])
      .filter((time) => time > now),
  )
