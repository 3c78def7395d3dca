/*
 * Holds what the theme components have in common: the stylesheet, the texts of the start button by
 * lottery status, and the definitions of props and events. A theme gets its board and counts
 * through props and reports taps through events.
 */
import type { PropType } from 'vue'
import { LOTTERY_STATUS } from '@/service/lottery'
import type { GridLottery, LotteryWinner } from '@/service/lottery'
import type { Cell } from './board'
import './theme.css'

export const startTexts: Record<number, string> = {
  [LOTTERY_STATUS.NOT_STARTED]: '抽奖未开始',
  [LOTTERY_STATUS.RUNNING]: '立即抽奖',
  [LOTTERY_STATUS.ENDED]: '抽奖结束',
}

/** Every theme takes the same props and raises the same events. */
export const themeProps = {
  lottery: { type: Object as PropType<GridLottery>, required: true },
  board: {
    type: Object as PropType<{ ring: Cell[]; current: number; isSpinning: boolean }>,
    required: true,
  },
  count: { type: Number, required: true },
  winners: { type: Array as PropType<LotteryWinner[]>, required: true },
  showChance: Boolean,
} as const

/**
 * The validators accept every call, as these events carry no data.
 */
export const themeEvents = {
  start: () => true,
  more: () => true,
  records: () => true,
  detail: () => true,
}
