/** The home feed's configured style. Lengths are in rpx and may arrive as strings. */
export type HomeStyle = typeof defaultStyle

interface CardStyle {
  /** Shows flash-sale goods as cards instead of rows. */
  enable: boolean
  bgImg: string
  /** Shows a corner badge on every product. */
  subscript: boolean
  subscriptImg: string
  /** A picture at the end of the sold bar. */
  showProgressIcon?: boolean
  progressIcon?: string
}

const floorDefault = {
  fontColor: '#666',
  bgColor: '#fff',
  iconColor: '#1a1a1a',
  layout: 0,
  productBgColor: '#F4DCAD ',
  productTitleColor: '#F4DCAD ',
  productPriceColor: '#F4DCAD ',
}

export type FloorStyle = typeof floorDefault & { id: number }

const teal = '#00b3b6'

export const defaultStyle = {
  /** The header is transparent and overlays the content. */
  noTitle: false,
  search: false,
  searchText: '搜索',
  animation: { enable: false, bgImg: '', scrollImg: '', time: '' },
  card: { enable: false, bgImg: '', subscript: false, subscriptImg: '' } as CardStyle,
  active: { name: '', enable: false, range: [] as string[], textColor: '#1a1a1a' },
  /** The time range in which the feed is grey. */
  homeGray: { enable: false, range: [] as string[] },
  picHolder: { enable: false, src: '', jump: '', height: 0 },
  bullet: false,
  isGray: false,
  logo: `${import.meta.env.VITE_IMAGE_HOST}/logo.svg`,
  background: '#fff',
  /** The accent colour of slot tabs, floor tabs and product cards. */
  iconColor: teal,
  /** The accent colour of product rows and floor buttons. */
  shopColor: teal,
  bottomIcon: '#ddd',
  borderRadius: 0,
  /** The gap above the slot tabs. */
  msmt: 0,
  placeEnable: false,
  placeUrl: '',
  column: { bgColor: '' },
  banner: { width: 702, height: 680, mt: 0, mb: 0 },
  notice: {
    enable: false,
    height: 0,
    background: '#f5f5f5',
    jump: '',
    content: '',
    color: '',
    mode: 1,
  },
  floor: [] as FloorStyle[],
  floorDefault,
  menu: {
    iconColor: '#333',
    activeColor: teal,
    fontColor: '#696969',
    activefontColor: teal,
    healthColor1: '#06B3B6',
    healthColor2: '#82D9DA',
    healthColor3: '#CDF0F0',
  },
}

/** `undefined` for the default teal, so that the design tokens apply instead. */
export const chosenColor = (color: string) => (/^#00b3b6$/i.test(color) ? undefined : color)

/** A colour for text: the default teal has too little contrast, so a darker one replaces it. */
export const readable = (color: string) => chosenColor(color) ?? 'var(--color-brand-deep)'

/** Parses the configuration's style JSON; missing or empty values take their defaults. */
export function merge(text?: string | null): HomeStyle {
  try {
    const sent = JSON.parse(text || 'null')
    return {
      ...withDefaults(defaultStyle, sent),
      card: { ...sent.card, ...withDefaults(defaultStyle.card, sent.card) },
      floor: readFloors(sent.floor ?? []),
      floorDefault,
    }
  } catch {
    return defaultStyle
  }
}

const readFloors = (floors: { id: number }[]): FloorStyle[] =>
  floors.map((floor) => ({ ...withDefaults(floorDefault, floor), id: floor.id }))

const isRecord = (value: unknown): value is Record<string, unknown> =>
  !!value && typeof value === 'object' && !Array.isArray(value)

function withDefaults<Defaults extends object>(defaults: Defaults, sent: unknown): Defaults {
  const values = isRecord(sent) ? sent : {}
  const fields = Object.entries(defaults).map(([name, fallback]) => [
    name,
    isRecord(fallback) ? withDefaults(fallback, values[name]) : values[name] || fallback,
  ])
  return Object.fromEntries(fields) as Defaults
}
