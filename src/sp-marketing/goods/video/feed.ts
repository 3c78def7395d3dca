import type { SeckillGoods } from '@/service/product'
import { currentConfig } from '@/utils/common'
import type { ShareData } from '@/utils/wx-share'

/** The index from a link; 0 when it names no goods of the list. */
export const startIndex = (idx: string | undefined, goods: unknown[]) =>
  goods[Number(idx)] ? Number(idx) : 0

/** "mm:ss", without the hours. */
export const timeText = (seconds: number) =>
  [(seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':')

export function feedShare(goods: SeckillGoods, activityId: string, index: number): ShareData {
  const path = `/sp-marketing/goods/video?activityId=${encodeURIComponent(activityId)}&idx=${index}`
  const title = goods.shareTitle || goods.title
  const image = goods.shareTemplateImage || goods.shareImage || goods.image
  return {
    title,
    desc: goods.shareDesc,
    link: currentConfig().qov + path,
    imgUrl: image,
    miniTitle: title,
    miniPath: path,
    miniImage: image,
  }
}
