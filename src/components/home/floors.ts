import type { HomeStyle } from './home-style'

export const FLOOR_LAYOUT = { TWO_COLUMNS: 0, THREE_COLUMNS: 1, CAROUSEL: 2 } as const

/** The pinned row's first tab leads back to the flash sale; tab n is floor n - 1. */
export const flashSaleTab = 0

/** The tab of the section that has reached the header: "activity", or "floor" and an index. */
export const tabOfSection = (fixItem: string) =>
  fixItem === 'activity' ? flashSaleTab : Number(fixItem.slice('floor'.length)) + 1

/** The floors whose goods a tab needs: its own and both neighbours. */
export const floorsAround = (tab: number) => (tab <= 1 ? [0, 1] : [tab - 2, tab - 1, tab])

export const styleOfFloor = ({ floor, floorDefault }: HomeStyle, id: number) =>
  floor.find((style) => Number(style.id) === Number(id)) ?? floorDefault
