/** How the shop wants its home to look. Lengths are layout units, but they may come as text. */
export type HomeStyle = typeof defaultStyle

interface CardStyle {
  /** Flash-sale goods show as cards in place of rows. */
  enable: boolean
  bgImg: string
  /** A badge in the corner of each of the goods. */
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
  /** The header takes no room and has no ground. */
  noTitle: false,
  search: false,
  searchText: '搜索',
  animation: { enable: false, bgImg: '', scrollImg: '', time: '' },
  card: { enable: false, bgImg: '', subscript: false, subscriptImg: '' } as CardStyle,
  active: { name: '', enable: false, range: [] as string[], textColor: '#1a1a1a' },
  /** From and until when all is grey. */
  homeGray: { enable: false, range: [] as string[] },
  picHolder: { enable: false, src: '', jump: '', height: 0 },
  bullet: false,
  isGray: false,
  logo: `${import.meta.env.VITE_IMAGE_HOST}/logo.svg`,
  background: '#fff',
  /** Marks slot tabs, floor tabs and goods that show as cards. */
  iconColor: teal,
  /** Marks goods that show as rows, and the buttons of floors. */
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

/** A colour that the shop has set itself; nothing while it has left the teal of ours. */
export const chosenColor = (color: string) => (/^#00b3b6$/i.test(color) ? undefined : color)

/** For text, or below white text: our light teal can't be read there. */
export const readable = (color: string) => chosenColor(color) ?? 'var(--color-brand-deep)'

/** Reads the JSON text of the home configuration. What it leaves empty has its default. */
export function merge(text?: string | null): HomeStyle {
  try {
    const sent = JSON.parse(text || 'null')
    return {
      ...fill(defaultStyle, sent),
      card: { ...sent.card, ...fill(defaultStyle.card, sent.card) },
      floor: readFloors(sent.floor ?? []),
      floorDefault,
    }
  } catch {
    return defaultStyle
  }
}

const readFloors = (floors: { id: number }[]): FloorStyle[] =>
  floors.map((floor) => ({ ...fill(floorDefault, floor), id: floor.id }))

const isRecord = (value: unknown): value is Record<string, unknown> =>
  !!value && typeof value === 'object' && !Array.isArray(value)

function fill<Defaults extends object>(defaults: Defaults, sent: unknown): Defaults {
  const values = isRecord(sent) ? sent : {}
  const fields = Object.entries(defaults).map(([name, fallback]) => [
    name,
    isRecord(fallback) ? fill(fallback, values[name]) : values[name] || fallback,
  ])
  return Object.fromEntries(fields) as Defaults
}
