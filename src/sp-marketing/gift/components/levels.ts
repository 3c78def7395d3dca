import type { PrizeLevel } from '@/service/give-gifts'

interface Level {
  label: string
  /** Missing paints are the defaults of `gradient-box`. */
  borderColor?: string
  bgColor?: string
}

export const levelMap: Record<number, Level> = {
  1: { label: '一等奖' },
  2: {
    label: '二等奖',
    borderColor:
      'linear-gradient(120deg, rgb(255, 196, 182), rgb(255, 197, 191), rgb(243, 128, 112))',
    bgColor: 'linear-gradient(84deg, #FFA394, #7A1506)',
  },
  3: {
    label: '三等奖',
    borderColor: 'linear-gradient(113deg, rgb(240, 249, 255), rgb(116, 138, 155))',
    bgColor: 'linear-gradient(90deg, #CFDDE5, #3E5369)',
  },
}

/** A draw without levels honours only its best prize. */
export function levelOf({ giftLevel = 0, levelMode }: PrizeLevel): Level | undefined {
  if (levelMode) return levelMap[giftLevel]
  if (giftLevel === 1) return { label: '手气最佳' }
}
