import { service } from '@/framework'

export const MENU_LAYOUT = { LIST: 4 } as const

/** The `systemId` of a menu entry. */
export const MENU_SYSTEM = { GIFTS: 11 } as const

export interface MenuFloor {
  id: number
  floorName: string
  /** 4 is a list; 0 to 3 are grids of four, three, four and five in a row. */
  layout: number
  promptColor?: string
  menuList: MenuEntry[]
}

export interface MenuEntry {
  id: number
  menuName: string
  menuIcon?: string
  /** An icon name; it takes precedence over `menuIcon`. */
  icon?: string
  /** JSON text of a link. */
  jump: string
  /** 11 is the gifts entry. */
  systemId?: number
  _isMyShare?: boolean
}

export interface CenterStyle {
  personalBgMini?: string
  pointBorder?: string
  pointTextColor?: string
  dayBackgroundColor?: string
  dayTextColor?: string
  orderRoundColor?: string
  orderReceiptBg?: string
}

export const getFloorList = () =>
  service.get<MenuFloor[]>({ url: '/pym-marketing/api/transform/center_floor/list', fallback: [] })

/** `styleJson` is a `CenterStyle` as JSON. */
export const getStyleConfig = () =>
  service.get<{ styleJson?: string } | null>({
    url: '/pym-marketing/api/transform/center/floor/style/config/detail',
  })

/** Invalid JSON gives an empty style, so that the defaults apply. */
export function readStyle(text?: string): CenterStyle {
  try {
    return JSON.parse(text || '{}') ?? {}
  } catch {
    return {}
  }
}
