import type { HomeStyle } from '@/components/home/home-style'
import { rpxToPx } from '@/kit/rpx'
import type { HomeConfig } from '@/service/home'

/** Heights in rpx of the blocks whose height isn't in the configuration. */
export const animationStrip = 162
const navGrid = 134
const slotTabs = 148
const singleSlot = 104
const minGoodsArea = 680
const productRow = 660 + 40
const productCard = 581 + 40

/** The configuration may send a height as a string. */
const sum = (heights: (number | string)[]) =>
  heights.reduce<number>((total, height) => total + (Number(height) || 0), 0)

/** The page offset of the slot tabs in pixels, estimated from the configuration. */
export function estimateSlotsTop(
  { banner, animation, picHolder, notice, msmt, noTitle }: HomeStyle,
  { navigations, channelsHeight }: Pick<HomeConfig, 'navigations' | 'channelsHeight'>,
  barHeight: number,
): number {
  const units = sum([
    banner.height,
    banner.mt,
    banner.mb,
    animation.enable ? animationStrip : 0,
    picHolder.enable ? picHolder.height : 0,
    notice.enable ? notice.height : 0,
    navigations?.length ? navGrid : 0,
    msmt,
    channelsHeight,
  ])
  return rpxToPx(units) + (noTitle ? 0 : barHeight)
}

export const productHeight = ({ card }: HomeStyle) => (card.enable ? productCard : productRow)

/** The estimated height in pixels of the slot tabs together with their goods. */
export function estimateGoodsHeight(style: HomeStyle, slots: number, goods: number): number {
  const tabs = slots > 1 ? slotTabs : singleSlot
  return rpxToPx(tabs + (goods * productHeight(style) || minGoodsArea))
}

export interface FloorOffset {
  index: number
  top: number
}

export interface Offsets {
  /** 0 until it is known. */
  slots: number
  floors: number
  /** Sorted by `top`, largest first. */
  eachFloor: FloorOffset[]
}

/** The section at a page offset: "activity" for the slots, "floor" plus its index, or empty. */
export function sectionAt(offset: number, { slots, floors, eachFloor }: Offsets): string {
  if (!slots) return ''
  const floor = eachFloor.find(({ top }) => top <= offset)
  if (floor) return `floor${floor.index}`
  if (floors > slots && floors <= offset) return 'floor0'
  return slots <= offset ? 'activity' : ''
}
