import { CHANNEL_TYPE } from '@/service/home'
import type { HomeChannel } from '@/service/home'

/** In rpx. */
export const liveRowHeight = 380

export const isLiveColumn = ({ type }: HomeChannel) => Number(type) === CHANNEL_TYPE.LIVE

/** A column's height in rpx, known before its content. Only a logged-in user gets live rooms. */
export function columnHeight(column: HomeChannel, isLoggedIn: boolean): number {
  if (!isLiveColumn(column)) return column.height
  if (!isLoggedIn || !column.anchorList.length) return 0
  return liveRowHeight + (column.titleUrl ? Number(column.titleHeight) : 0)
}
