/*
 * Holds the fixed tree of column groups and columns, the navigation entries under them, and the
 * lookups used to move between them. A column belongs to the group that lists it, while a
 * navigation entry finds its column by its own id: 131 / 10, rounded down, is 13.
 */
import { picture } from '../../pictures.ts'

/**
 * Takes the bare name, without folder or extension.
 */
export const scene = (name: string) => picture(`scenes/${name}.webp`)

/**
 * `categories` has two kinds of empty: column 31 has an empty list and shows only the "精选" chip,
 * while column 42 has no list and shows none.
 */
export interface Column {
  id: number
  name: string
  /** The names of its card picture and its banner. */
  card: string
  /**
   * Without it, the column's page gets no image; the card isn't used instead.
   */
  banner?: string
  /** The chips after "精选"; without the list the column has no chips at all. */
  categories?: string[]
}

/** A column's id starts with its group's. */
export const columnGroups: { id: number; name: string; columns: Column[] }[] = [
  {
    id: 1,
    name: '穿搭灵感',
    columns: [
      {
        id: 11,
        name: '通勤包袋',
        card: 'bag-stool',
        banner: 'watch-notebook',
        categories: ['手提包', '单肩包', '帆布包', '卡包钱包', '养护'],
      },
      {
        id: 12,
        name: '假日出行',
        card: 'beach-day',
        banner: 'picnic',
        categories: ['海边', '露营野餐'],
      },
      { id: 13, name: '鞋履配饰', card: 'flats-floor', categories: ['鞋履', '小配饰'] },
      { id: 14, name: '围巾帽子', card: 'autumn-scarf', categories: [] },
      {
        id: 15,
        name: '腕表首饰',
        card: 'pearls-silk',
        banner: 'pearls-silk',
        categories: ['腕表', '首饰'],
      },
    ],
  },
  {
    id: 2,
    name: '美妆个护',
    columns: [
      {
        id: 21,
        name: '香氛日记',
        card: 'perfume-sun',
        banner: 'rose-tulips',
        categories: ['木质调', '花香调'],
      },
      {
        id: 22,
        name: '换季护肤',
        card: 'serum-stones',
        banner: 'bath-shelf',
        categories: ['面部', '身体'],
      },
      {
        id: 23,
        name: '口红试色',
        card: 'lipstick-paper',
        banner: 'dressing-table',
        categories: ['唇妆', '眼妆底妆'],
      },
    ],
  },
  {
    id: 3,
    name: '慢居生活',
    columns: [
      {
        id: 31,
        name: '咖啡时间',
        card: 'morning-coffee',
        banner: 'morning-coffee',
        categories: [],
      },
      { id: 32, name: '家的角落', card: 'candle-evening', categories: ['香薰', '花器'] },
    ],
  },
  {
    id: 4,
    name: '节日礼物',
    columns: [
      {
        id: 41,
        name: '送礼清单',
        card: 'gift-table',
        banner: 'gift-table',
        categories: ['送长辈', '送朋友'],
      },
      { id: 42, name: '新年预告', card: 'new-year', banner: 'new-year' },
    ],
  },
]

/**
 * In tree order, which matters twice: the first column, 11, is the default for requests that name
 * none, and category ids are counted along this list. "精选" is 1, "手提包" 2 and "海边" 7, so inserting
 * a category shifts the ids after it.
 */
export const columns = columnGroups.flatMap((group) => group.columns)

/**
 * Accepts ids as strings too. Null becomes 0, which no column has, so the result is undefined.
 */
export const findColumn = (id: number | string | null) =>
  columns.find((column) => column.id === Number(id))

/**
 * Looks for the same object, not the same id, so pass a column taken from this tree; a copy would
 * find no group.
 */
export const groupOf = (column: Column) =>
  columnGroups.find((group) => group.columns.includes(column))!

/** A navigation entry's id starts with its column's. */
export const navEntries = [
  { id: 111, name: '开箱实拍', icon: 'unboxing' },
  { id: 112, name: '一周搭配', icon: 'autumn-scarf' },
  { id: 113, name: '细节控', icon: 'pearls-silk' },
  { id: 114, name: '翻包记', icon: 'bag-contents' },
  { id: 131, name: '走路不累', icon: 'flats-floor' },
  { id: 132, name: '指尖发梢', icon: 'nails-terrazzo' },
].map((entry) => ({ ...entry, columnId: Math.floor(entry.id / 10) }))
