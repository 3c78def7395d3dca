import { sum } from '../../money.ts'
import type { World } from '../../world.ts'
import { shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { orders } from '../orders/book.ts'
import { isStanding } from '../orders/bought.ts'
import type { Order } from '../orders/order.ts'
import { periodOf } from './schedule.ts'
import type { Scheduled } from './schedule.ts'

/** A campaign that rewards purchases of some goods; without `counts`, of any goods. */
export interface PurchaseCampaign extends Scheduled {
  id: number
  title: string
  counts?: (product: Product) => boolean
}

export const inCategory = (name: string) => (product: Product) => product.category === name

export const countsGoods = ({ counts }: PurchaseCampaign, product: Product) =>
  counts?.(product) ?? true

export const goodsOf = (world: World, campaign: PurchaseCampaign) =>
  shopGoods(world).filter((product) => countsGoods(campaign, product))

/** What one paid order holds of a campaign's goods. */
export interface Purchase {
  order: Order
  pieces: number
  /** In cents, less refunds. */
  amount: number
  /** The order was cancelled or wholly refunded, and no longer counts. */
  isVoid: boolean
}

/** The orders that were paid for with money during the campaign, the earliest payment first. */
export function allPurchases(world: World, campaign: PurchaseCampaign): Purchase[] {
  const { start, end } = periodOf(world, campaign)
  const goodsIds = new Set(goodsOf(world, campaign).map(({ id }) => id))
  return orders(world)
    .filter(({ payTime = 0, total }) => total > 0 && payTime >= start && payTime < end)
    .sort((one, other) => one.payTime! - other.payTime!)
    .map((order) => {
      const { total, refunded = 0 } = order
      const lines = order.lines.filter(({ goodsId }) => goodsIds.has(goodsId))
      return {
        order,
        pieces: sum(lines, ({ qty }) => qty),
        amount: Math.round(sum(lines, ({ paid }) => paid) * (1 - refunded / total)),
        isVoid: !isStanding(order) || refunded >= total,
      }
    })
    .filter(({ pieces }) => pieces)
}

export const purchasesOf = (world: World, campaign: PurchaseCampaign) =>
  allPurchases(world, campaign).filter(({ isVoid }) => !isVoid)
