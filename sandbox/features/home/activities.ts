import type { GoodsCategory } from '@/service/home'
import { SALE_STATUS } from '@/service/product/codes'
import { day } from '../../durations.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { categories, isInCategory } from '../catalogue/categories.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { findProduct, saleStatus, searchGoods, shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { freezingSale, videoSale } from '../showcase/sales.ts'

export interface Activity {
  id: number
  name: string
  /** The search keyword that selects the goods; all of them if it is empty. */
  keyword?: string
  /** Hand-picked goods, in place of a keyword. */
  goodsIds?: number[]
  /** At most this many goods. */
  count?: number
  /** 1 shows the categories in a bar, 2 in a list beside the goods. */
  cateStyle?: number
}

/** The id under which the goods that leave sale within a day are asked for. */
const endingToday = -1
const allCategories = -1

const activities: Activity[] = [
  { id: 101, name: '当季精选', keyword: '包袋', count: 6 },
  { id: 102, name: '水桶包', keyword: '水桶包' },
  { id: 103, name: '帆布包', keyword: '帆布' },
  { id: 104, name: '卡包钱包', keyword: '卡包' },
  { id: 201, name: '唇妆', keyword: '唇' },
  { id: 202, name: '香水', keyword: '香水' },
  { id: 301, name: '居家', keyword: '居家', count: 8 },
  { id: 401, name: '礼盒', keyword: '礼盒装' },
  { id: 501, name: '人气款', keyword: '鞋履', count: 4 },
  { id: 502, name: '一字拖', keyword: '一字拖' },
  { id: 611, name: '全部包袋', keyword: '包袋', cateStyle: 1 },
  { id: 621, name: '按功效选', keyword: '美妆', cateStyle: 2 },
  { id: 631, name: '全部配饰', keyword: '配饰', cateStyle: 1 },
  { id: 641, name: '鞋履', keyword: '鞋履' },
  { id: 651, name: '居家好物', keyword: '居家', cateStyle: 2 },
  { id: 701, name: '品牌日', keyword: '', cateStyle: 1 },
  { id: 702, name: '送礼清单', keyword: '礼盒', cateStyle: 2 },
  { id: 901, name: '新月系列', keyword: '新月' },
  videoSale,
  freezingSale,
]

export const findActivity = (id: number) => activities.find((activity) => activity.id === id)

export const activityTabs = (ids: number[]) =>
  ids.map((id) => ({ id, name: findActivity(id)!.name }))

function allGoods(world: World, id: number): Product[] {
  const time = now(world)
  if (id === endingToday) {
    const endsSoon = (product: Product) =>
      saleStatus(product, time) === SALE_STATUS.ON_SALE && product.endTime - time < day
    return mixGoods(shopGoods(world).filter(endsSoon))
  }
  const activity = findActivity(id)
  if (!activity) return []
  const goods =
    activity.goodsIds?.map((goodsId) => findProduct(world, goodsId)!) ??
    searchGoods(world, activity.keyword ?? '')
  return goods
    .filter((product) => saleStatus(product, time) !== SALE_STATUS.OFF_SALE)
    .slice(0, activity?.count)
}

export const activityGoods = (world: World, id: number, categoryId = allCategories) =>
  allGoods(world, id).filter((product) => !(categoryId > 0) || isInCategory(product, categoryId))

/** The second-level categories of its goods; the third-level ones where those would be too few. */
export function activityCategories(world: World, id: number): GoodsCategory[] {
  const goods = allGoods(world, id)
  const used = categories.filter((one) => goods.some((product) => isInCategory(product, one.id)))
  const broad = used.filter(({ level }) => level === 2)
  const leaves = used.filter((one) => !categories.some(({ parentId }) => parentId === one.id))
  return [
    { cateId: allCategories, cateName: '全部' },
    ...(broad.length > 3 ? broad : leaves).map(({ id, name }) => ({ cateId: id, cateName: name })),
  ]
}

const lowestPrice = ({ skuList }: Product) => Math.min(...skuList.map(({ price }) => price))

/** The value to sort by, lowest first, for each `sortType`. */
const sortKeys: Record<number, (product: Product) => number> = {
  1: ({ sold }) => -sold,
  2: lowestPrice,
  3: (product) => -lowestPrice(product),
  4: ({ startTime }) => -startTime,
}

export function sortGoods(goods: Product[], sortType: number): Product[] {
  const keyOf = sortKeys[sortType]
  return keyOf ? [...goods].sort((one, other) => keyOf(one) - keyOf(other)) : goods
}
