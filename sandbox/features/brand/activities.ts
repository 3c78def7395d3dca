/*
 * Holds the sample brand activities as fixed data and derives their files from it. Named columns
 * of pictures and videos are built first, then `rows` combines them into activities, and
 * `materialsOf` turns an activity's columns into material rows on each call. Several activities
 * share a column object, so a material id such as 1201 recurs in them with other times; a material
 * is identified by activity and id together.
 */
import { MATERIAL_TYPE } from '@/service/face-to-face/codes'
import { day, hour } from '../../durations.ts'
import { picture } from '../../pictures.ts'

/**
 * Ids follow the array position, from 1. The rows below use groups 1 to 4, so the fifth stays
 * empty on purpose of its panel link.
 */
export const groups = [
  '新品发布',
  '节日企划',
  '品牌探访',
  '会员专场',
  '和主理人一起逛的春日市集',
].map((title, index) => ({ id: index + 1, title }))

interface Column {
  /**
   * Material ids are this id times 100 plus the file's position, so a column must stay below 100
   * files.
   */
  id: number
  title: string
  /**
   * The order matters: it sets each file's material id and upload batch, and the first file serves
   * as the column's cover, so the list can't be empty.
   */
  files: string[]
}

/**
 * Takes names separated by single spaces: `goods('bag-flap wallet-set')` gives goods/bag-flap.webp
 * and goods/wallet-set.webp.
 */
const inFolder = (folder: string, extension: string) => (names: string) =>
  names.split(' ').map((name) => `${folder}/${name}.${extension}`)
const scenes = inFolder('scenes', 'webp')
const goods = inFolder('goods', 'webp')
const videos = inFolder('video', 'mp4')

/** 25 pictures and 2 videos. The picture "withdrawn" is not in the storage, so saving it fails. */
const lookbook: Column = {
  id: 11,
  title: '春季画册',
  files: [
    ...scenes('flats-floor bag-contents perfume-sun'),
    ...videos('bag-moon-caramel'),
    ...scenes('beach-day rose-tulips watch-notebook lipstick-paper unboxing serum-stones'),
    ...scenes('nails-terrazzo bath-shelf picnic pearls-silk withdrawn bag-stool dressing-table'),
    ...videos('perfume-amber'),
    ...scenes('morning-coffee vase-window autumn-scarf candle-evening gift-table new-year'),
    ...goods('bag-bucket hat-straw tote-canvas'),
  ],
}
const bags = {
  id: 12,
  title: '包袋',
  files: goods('bag-moon-teal bag-moon-cream bag-flap wallet-set'),
}
const jewels = {
  id: 13,
  title: '配饰',
  files: [...goods('pearl-set ring-aqua sunglasses'), ...videos('watch-rose')],
}
const scents = { id: 14, title: '香氛', files: goods('perfume-rose perfume-amber candle-fig') }
const makeUp = {
  id: 15,
  title: '彩妆',
  files: [...goods('lipstick-trio eyeshadow cushion lip-gloss'), ...videos('lipstick-red')],
}
const home = { id: 16, title: '家居', files: scenes('morning-coffee vase-window bath-shelf') }

const rows: [group: number, title: string, subTitle: string, cover: string, Column[]][] = [
  [4, '会员礼遇', '春季新品', 'gift-table', [lookbook, bags, jewels, scents, makeUp]],
  [1, '轻装出发', '假日系列', 'picnic', [bags, jewels]],
  [1, '气色实验室', '春夏新色', 'dressing-table', [makeUp, scents]],
  [3, '走进工坊', '一只表的诞生', 'watch-notebook', [jewels]],
  [2, '母亲节', '把温柔送给她', 'pearls-silk', [jewels, scents]],
  [3, '慢居生活', '拜访陶艺师', 'morning-coffee', [home]],
  [2, '情人节', '玫瑰与郁金香', 'rose-tulips', [scents, makeUp]],
  [4, '老友日', '开箱时刻', 'unboxing', [bags]],
  [1, '换季护肤', '溪水系列', 'serum-stones', [home]],
  [2, '新年红', '开运好物', 'new-year', [makeUp, bags]],
  [3, '秋日来信', '羊毛的故乡', 'autumn-scarf', [home]],
  [2, '冬夜', '点一支蜡烛', 'candle-evening', [scents]],
]

/**
 * Ids come from the row order, and download records and panel links refer to them, so a new row
 * belongs at the end. Each row starts 20 days before the one above it: the third starts 40 days
 * before the first.
 */
export const activities = rows.map(([groupId, title, subTitle, cover, columns], index) => ({
  id: index + 1,
  groupId,
  title,
  subTitle,
  cover: `scenes/${cover}.webp`,
  startsAt: Date.parse('2026-04-10T10:05+08:00') - index * 20 * day,
  columns,
}))

export type Activity = (typeof activities)[number]

/** The files of the given columns, or of all. They were added in batches of six, two batches a day. */
export const materialsOf = ({ columns, startsAt }: Activity, columnIds: number[] = []) =>
  columns
    .filter(({ id }) => !columnIds.length || columnIds.includes(id))
    .flatMap(({ id, files }) =>
      files.map((file, index) => ({
        id: id * 100 + index + 1,
        type: file.endsWith('.mp4') ? MATERIAL_TYPE.VIDEO : MATERIAL_TYPE.PICTURE,
        materialUrl: picture(file),
        updatedAt: startsAt + Math.floor(index / 12) * day + (index % 12 < 6 ? 0 : 5.25 * hour),
      })),
    )
