/*
 * Defines the relays and derives their goods, their purchase check and their records. Goods belong
 * to a relay through their category, not through a list of ids. Records aren't stored: they are
 * put together on each call from the paid orders that carry the relay's id and from invented
 * neighbours.
 */
import type { GroupRelayRecord } from '@/service/product'
import { day, hour, minute } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { neighbour } from '../account/neighbours.ts'
import {
  ended,
  periodOf,
  requireCampaign,
  requireRunning,
  upcoming,
} from '../campaigns/schedule.ts'
import type { Scheduled } from '../campaigns/schedule.ts'
import { mixGoods } from '../catalogue/mix.ts'
import { findProduct, shopGoods } from '../catalogue/products.ts'
import type { Product } from '../catalogue/products.ts'
import { orders } from '../orders/book.ts'
import { isStanding } from '../orders/bought.ts'

export interface Relay extends Scheduled {
  id: number
  name: string
  categories: string[]
  /** The buyers at which the group opens. */
  size: number
  /** The buyers without an account. */
  neighbours: number
}

/**
 * The three cover a relay under way with 41 neighbours towards 50, one without any, and one with
 * 12 against a size of 8.
 */
export const relays: Relay[] = [
  {
    id: 1,
    name: '居家好物接龙',
    days: [-2, 2.5],
    categories: ['居家', '鞋履', '配饰'],
    size: 50,
    neighbours: 41,
  },
  { id: 2, name: '春日鞋履接龙', ...upcoming, categories: ['鞋履'], size: 30, neighbours: 0 },
  { id: 3, name: '新年美妆接龙', ...ended, categories: ['美妆'], size: 8, neighbours: 12 },
]

export const requireRelay = (id: unknown) => requireCampaign(relays, id)

export function goodsOf(world: World, { categories }: Relay) {
  const all = shopGoods(world)
  // Goods are mixed within each category, and the categories follow one another in the relay's
  // order.
  return categories.flatMap((name) => mixGoods(all.filter(({ category }) => category === name)))
}

export function checkRelay(world: World, id: unknown, { category }: Product) {
  const relay = requireRelay(id)
  // Checked before the phase, so a product outside the relay is refused for that reason even when
  // the relay isn't running.
  if (!relay.categories.includes(category)) throw new Refusal('该商品未参加接龙')
  requireRunning(world, relay, '接龙')
}

/**
 * Rounds down to whole units: 59 seconds is 刚刚, 90 minutes is 1小时前 and 47 hours is 1天前.
 */
function timeAgo(gap: number) {
  if (gap < minute) return '刚刚'
  if (gap < hour) return `${Math.floor(gap / minute)}分钟前`
  return gap < day ? `${Math.floor(gap / hour)}小时前` : `${Math.floor(gap / day)}天前`
}

/** One for each paid order, the newest first. */
export function recordsOf(world: World, relay: Relay): GroupRelayRecord[] {
  const goods = goodsOf(world, relay)
  const { start } = periodOf(world, relay)
  // Each order makes its own record, so a buyer with two paid orders appears twice.
  const paid = orders(world)
    .filter(
      (order) => order.options.groupRelayId === relay.id && order.payTime && isStanding(order),
    )
    .map(({ uid, lines, payTime }) => ({
      buyer: accounts(world).find((account) => account.uid === uid)!,
      product: findProduct(world, lines[0]!.goodsId)!,
      time: payTime!,
    }))
  // Neighbours buy 70 minutes apart, taking the relay's first seven goods in turn. The 41st of
  // relay 1 comes 2,870 minutes after the start, ten short of two days; a larger number would
  // reach further towards the present or past it.
  const others = Array.from({ length: relay.neighbours }, (_, index) => ({
    buyer: neighbour(index),
    product: goods[index % 7]!,
    time: start + (index + 1) * 70 * minute,
  }))
  // Sorted while the times are still numbers, as the finished records hold only text.
  return [...paid, ...others]
    .sort((one, other) => other.time - one.time)
    .map(({ buyer, product, time }) => ({
      buyerPhoto: buyer.userPhoto,
      userName: buyer.userName,
      timeStr: timeAgo(now(world) - time),
      productTitle: product.title,
    }))
}
