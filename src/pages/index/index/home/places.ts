import type { HomeStyle } from '@/components/home/home-style'
import { rpxToPx } from '@/kit/rpx'
import type { HomeConfig } from '@/service/home'

/** What has no height of its own in the configuration, in layout units. */
const strip = 162
const navGrid = 134
const slotTabs = 148
const singleSlot = 104
const leastGoods = 680
const productRow = 660 + 40
const productCard = 581 + 40

/** Each may come as text. */
const sum = (heights: (number | string)[]) =>
  heights.reduce<number>((total, height) => total + (Number(height) || 0), 0)

/** Where the slots begin on the page as far as the configuration tells it, in pixels. */
export function estimateSlots(
  { banner, animation, picHolder, notice, msmt, noTitle }: HomeStyle,
  { navigations, channelsHeight }: Pick<HomeConfig, 'navigations' | 'channelsHeight'>,
  barHeight: number,
): number {
  const units = sum([
    banner.height,
    banner.mt,
    banner.mb,
    animation.enable ? strip : 0,
    picHolder.enable ? picHolder.height : 0,
    notice.enable ? notice.height : 0,
    navigations?.length ? navGrid : 0,
    msmt,
    channelsHeight,
  ])
  return rpxToPx(units) + (noTitle ? 0 : barHeight)
}

export const productHeight = ({ card }: HomeStyle) => (card.enable ? productCard : productRow)

/** How high the slots are with their goods, in pixels. */
export function estimateGoods(style: HomeStyle, slots: number, goods: number): number {
  const tabs = slots > 1 ? slotTabs : singleSlot
  return rpxToPx(tabs + (goods * productHeight(style) || leastGoods))
}

export interface FloorPlace {
  index: number
  top: number
}

export interface Places {
  /** 0 while nobody knows it. */
  slots: number
  floors: number
  /** The last one first. */
  eachFloor: FloorPlace[]
}

/** Which block lies at a height of the page: "activity" for the slots, "floor" and its index, or none. */
export function blockAt(height: number, { slots, floors, eachFloor }: Places): string {
  if (!slots) return ''
  const floor = eachFloor.find(({ top }) => top <= height)
  if (floor) return `floor${floor.index}`
  if (floors > slots && floors <= height) return 'floor0'
  return slots <= height ? 'activity' : ''
}
