import { DRAW_OUTCOME } from '@/service/lottery'
import type { GridLottery, LotteryDrawResult } from '@/service/lottery'

export interface Cell {
  /** Missing for the cell without a prize. */
  awardId?: number
  title?: string
  image?: string
}

/** The outer cells, clockwise from the top left. Cells are numbered row by row; 4 is the centre. */
export const RING = [0, 1, 2, 5, 8, 7, 6, 3]

/** The cells of the ring, in its order: the prizes and "no prize", repeated until it is full. */
export function layRing({ awardList, unlessInfo }: GridLottery): Cell[] {
  const miss = unlessInfo?.[0]
  const items: Cell[] = [
    ...(awardList ?? []).map(({ id, awardTitle, awardImage }) => ({
      awardId: id,
      title: awardTitle,
      image: awardImage,
    })),
    { title: miss?.prizelessTitle, image: miss?.prizelessImage },
  ]
  return RING.map((_, place) => items[place % items.length]!)
}

export const showsOutcome = ({ awardId }: Cell, result: LotteryDrawResult) =>
  result.isAward === DRAW_OUTCOME.WON
    ? awardId !== undefined && awardId === result.awardId
    : awardId === undefined

export const FIRST_STEP_MS = 400
const FASTEST_STEP_MS = 50
const STEP_CHANGE_MS = 31

/** How long the light stays on its next cell: it speeds up, runs evenly, then slows down. */
export function nextStep(step: number, elapsedMs: number) {
  if (elapsedMs > 3800) return step + 2 * STEP_CHANGE_MS
  if (elapsedMs > 3200) return step + 1.2 * STEP_CHANGE_MS
  return Math.max(FASTEST_STEP_MS, step - STEP_CHANGE_MS)
}
