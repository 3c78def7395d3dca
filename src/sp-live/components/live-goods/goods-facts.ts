/*
 * Derives what the goods list and the player show from a product and its room. `clipOf` joins the
 * two, and `playing` turns the result into the change that starts the replay.
 */
import { date } from '@/framework/utils/date'
import type { LiveGoodsItem, LiveId, LiveInfo } from '@/service/live'
import { SALE_STATUS } from '@/service/product/codes'
import type { PlayTypeChange } from '../room-bus'

export interface Purchase {
  type: 'buy' | 'cart'
  productId: number
}

/** A product whose recorded explanation is playing. */
export interface GoodsClip extends LiveGoodsItem {
  liveId: LiveId
  livePoster: string
}

export const coverOf = (room: Partial<LiveInfo>) =>
  room.coverImagePath || room.backgroundImagePath || ''

export const clipOf = (
  goods: LiveGoodsItem,
  liveId: LiveId,
  room: Partial<LiveInfo>,
): GoodsClip => ({
  ...goods,
  liveId,
  livePoster: coverOf(room),
})

export const playing = ({ videoPath, livePoster }: GoodsClip): PlayTypeChange => ({
  type: 'replay',
  replayUrl: videoPath,
  poster: livePoster,
})

/**
 * 999,999 is still written out; 1,234,567 becomes "x123w", rounded to the nearest ten thousand.
 */
export const salesText = (sales: number) =>
  sales > 999_999 ? `x${Math.round(sales / 10_000)}w` : `x${sales}`

export function buyText({ status, startTime }: LiveGoodsItem) {
  if (status === SALE_STATUS.ON_SALE) return '立即抢购'
  // Any status besides on sale and upcoming counts as taken down. An upcoming product without a
  // start time shows just "开售".
  if (status !== SALE_STATUS.UPCOMING) return '已下架'
  return `${startTime ? date(startTime).format('MM-DD HH:mm') : ''}开售`
}
