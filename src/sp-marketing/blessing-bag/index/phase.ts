/*
 * Turns the status of a lucky bag draw into the text of its button and the count-down to its next
 * phase.
 */
import { BAG_STATUS } from '@/service/blessing-bag'
import type { LuckyBagDetail } from '@/service/blessing-bag'

const { CANCELLED, NOT_STARTED, RUNNING, AWAITING_DRAW, DRAWN } = BAG_STATUS

export function joinButtonText(status: number | undefined, hasNumbers: boolean) {
  if (status === CANCELLED) return '活动已取消'
  if (status === NOT_STARTED) return '活动未开始'
  // Comes before the check for numbers, so participants see the list of winners too.
  if (status === DRAWN) return '本期中奖名单'
  if (hasNumbers) return '活动已参与，待开奖'
  return status === AWAITING_DRAW ? '活动未参与' : '抽取红包编号'
}

/** The moment at which the draw enters its next phase. */
export function nextPhase({ status, startTime, endTime, lotteryTime }: LuckyBagDetail) {
  // A cancelled draw matches no case and gives undefined, so there is no count-down.
  switch (status) {
    case NOT_STARTED:
      return { label: '距离活动开始', endTime: startTime }
    case RUNNING:
      return { label: '距离活动结束', endTime }
    case AWAITING_DRAW:
    case DRAWN:
      return { label: '距离开奖', endTime: lotteryTime }
  }
}
