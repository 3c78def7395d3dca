import type {
  BoughtGoodsEntry,
  orderConditions,
  orderProduct,
  ownCheck,
  ShareCondition,
} from '@/service/share-cart'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { GRADE } from '../account/accounts.ts'
import { findProductOfSku } from '../catalogue/products.ts'

interface Purchase {
  uid: number
  daysAgo: number
  /** The quantity of each SKU. */
  nums: number
  skuIds: number[]
}

const bought = (uid: number, daysAgo: number, nums: number, ...skuIds: number[]): Purchase => {
  return { uid, daysAgo, nums, skuIds }
}

/** Past purchases, newest first. Some of the goods are now sold out or off sale. */
const purchases = [
  bought(6022, 0, 1, 100101),
  bought(6022, 2, 3, 140701),
  bought(6022, 5, 1, 101301),
  bought(6022, 6, 1, 111201),
  bought(6022, 12, 1, 120102, 120104),
  bought(6022, 19, 1, 110101),
  bought(6022, 23, 2, 112501),
  bought(6022, 41, 1, 130101),
  bought(6022, 48, 1, 102401),
  bought(6022, 60, 4, 131701),
  bought(6022, 77, 1, 111901),
  bought(6022, 93, 1, 101701),
  bought(6022, 121, 2, 111301),
  bought(6021, 9, 1, 112501),
  bought(6023, 3, 2, 130101),
  bought(6023, 30, 1, 101401),
]

/** The id of a period is its length in days. */
const periods: ShareCondition[] = [
  { id: 7, name: '近一周' },
  { id: 30, name: '近一月' },
  { id: 180, name: '近半年' },
]

const pageSize = 10

function stateOf(daysAgo: number): string {
  if (daysAgo < 1) return '待发货'
  return daysAgo < 5 ? '待收货' : '已完成'
}

function describe(world: World, { skuIds, nums, daysAgo }: Purchase): BoughtGoodsEntry {
  const { title, picture: name, skuList } = findProductOfSku(world, skuIds[0]!)!
  const prices = skuList.filter(({ skuId }) => skuIds.includes(skuId)).map(({ price }) => price)
  return {
    title,
    goodsImg: picture(`goods/${name}.webp`),
    totalAmt: nums * prices.reduce((sum, price) => sum + price),
    orderStateName: stateOf(daysAgo),
    productQty: nums * skuIds.length,
    skuIds,
  }
}

export const boughtQuantity = (buyer: number, skuId: number) =>
  purchases.find(({ uid, skuIds }) => uid === buyer && skuIds.includes(skuId))?.nums

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/share/goods/conditions': (): Answer<typeof orderConditions> =>
    periods,

  'GET /pym-order-app/api/auth/order/share/goods'({
    world,
    account,
    fields,
  }: Call<{ dateType: string; pk: string }>): Answer<typeof orderProduct> {
    const start = Number(fields.pk)
    const end = start + pageSize
    const own = purchases.filter(
      ({ uid, daysAgo }) => uid === account.uid && daysAgo < Number(fields.dateType),
    )
    return {
      list: own.slice(start, end).map((purchase) => describe(world, purchase)),
      pk: end,
      have: own.length > end,
    }
  },

  /** Only grades above the basic one may write their own share text. */
  'GET /pym-order-app/api/auth/order/share/goods/own_check': ({
    account,
  }: Call): Answer<typeof ownCheck> => account.grade > GRADE.MEMBER,
}
