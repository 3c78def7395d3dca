import { ORDER_STATE_MAP, STATE_END, STATE_GROUP_WAIT } from '@/constants/order'
import type {
  BoughtGoodsEntry,
  orderConditions,
  orderProduct,
  ownCheck,
  ShareCondition,
} from '@/service/share-cart'
import { day } from '../../durations.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { cursorPage } from '../../gateway/paging.ts'
import { sum, yuan } from '../../money.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { GRADE } from '../account/accounts.ts'
import { findProduct } from '../catalogue/products.ts'
import { FROM_TYPE } from '../checkout/order-kinds.ts'
import { isStanding, paidOrdersOf } from '../orders/bought.ts'
import type { Order } from '../orders/order.ts'

/** The id of a period is its length in days. */
const periods: ShareCondition[] = [
  { id: 7, name: '近一周' },
  { id: 30, name: '近一月' },
  { id: 180, name: '近半年' },
]

const unshared: unknown[] = [FROM_TYPE.GIFT, FROM_TYPE.POINTS]

const stateNames: Record<number, string> = { [STATE_GROUP_WAIT]: '待成团', [STATE_END]: '已完成' }

/** What was paid for in money and kept: gifts and points goods can't be passed on to a cart. */
const purchasesOf = (world: World, uid: number) =>
  paidOrdersOf(world, uid).filter(
    (order) => isStanding(order) && order.state >= 0 && !unshared.includes(order.fromType),
  )

/** One entry for each product of the order. */
function describe(world: World, { lines, state }: Order): BoughtGoodsEntry[] {
  return [...new Set(lines.map(({ goodsId }) => goodsId))].map((id) => {
    const { title, picture: name } = findProduct(world, id)!
    const own = lines.filter(({ goodsId }) => goodsId === id)
    return {
      title,
      goodsImg: picture(`goods/${name}.webp`),
      totalAmt: yuan(sum(own, ({ paid }) => paid)),
      orderStateName: stateNames[state] ?? ORDER_STATE_MAP[state]!,
      productQty: sum(own, ({ qty }) => qty),
      skuIds: own.map(({ skuId }) => skuId),
    }
  })
}

/** The quantity in the user's latest order of the SKU. */
export const boughtQuantity = (world: World, uid: number, skuId: number) =>
  purchasesOf(world, uid)
    .flatMap(({ lines }) => lines)
    .find((line) => line.skuId === skuId)?.qty

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/share/goods/conditions': (): Answer<typeof orderConditions> =>
    periods,

  'GET /pym-order-app/api/auth/order/share/goods'({
    world,
    account,
    fields,
    now,
  }: Call<{ dateType: string; pk: string }>): Answer<typeof orderProduct> {
    const own = purchasesOf(world, account.uid)
      .filter(({ createTime }) => now - createTime < Number(fields.dateType) * day)
      .flatMap((order) => describe(world, order))
    return cursorPage(own, fields.pk)
  },

  /** Only grades above the basic one may write their own share text. */
  'GET /pym-order-app/api/auth/order/share/goods/own_check': ({
    account,
  }: Call): Answer<typeof ownCheck> => account.grade > GRADE.MEMBER,
}
