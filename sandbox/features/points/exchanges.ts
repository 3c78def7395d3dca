/*
 * Works out how often goods were exchanged and whether they are on sale now. Both are derived on
 * each call from the orders, the virtual exchanges and the clock, so no counter has to be kept in
 * step.
 */
import { POINTS_GOODS_STATUS } from '@/service/integral/codes'
import { day } from '../../durations.ts'
import { startOfShopDay } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { orders } from '../orders/book.ts'
import { isStanding } from '../orders/bought.ts'
import type { SentGoods, VirtualGoods } from './store-goods.ts'

type ExchangeGoods = SentGoods | VirtualGoods

const OFFER_DAYS = 3

/**
 * Kept in the world as the fixed base of the periods. Taken from the clock each time, they would
 * move along with it.
 */
const openingDay = table('pointsStoreOpening', (world) => startOfShopDay(now(world)))

/** Virtual goods make no order. */
export const virtualExchanges = table('virtualExchanges', (): { id: number; uid: number }[] => [])

export const exchangesOf = (world: World, { id }: ExchangeGoods): { uid: number }[] => [
  ...orders(world).filter((order) => order.options.pointsGoodsId === id && isStanding(order)),
  ...virtualExchanges(world).filter((exchange) => exchange.id === id),
]

/** The sale's period, and the state and price of the goods at present. */
export function saleOf(world: World, { days = [-20, 90], points, reducedPoints }: ExchangeGoods) {
  const time = now(world)
  const start = openingDay(world) + days[0] * day
  const end = openingDay(world) + days[1] * day
  const offerEnd = openingDay(world) + OFFER_DAYS * day
  const isReduced = Boolean(reducedPoints) && time < offerEnd
  const { COMING, ON_SALE, ENDED } = POINTS_GOODS_STATUS
  // The start belongs to the sale and the end doesn't. With `days` [2, 30], goods are coming
  // before day 2 and ended from day 30 on.
  const status = time < start ? COMING : time < end ? ON_SALE : ENDED
  return { start, end, offerEnd, isReduced, status, price: isReduced ? reducedPoints! : points }
}
