/*
 * Grants chances by a lottery's rules and takes them back on a refund. Listeners react to orders
 * being paid or received, while page visits, point exchanges and right guesses call earn directly.
 * earn asks canEarn first and then books an entry with the rule's id. earnedBy counts those
 * entries, so the ledger itself is the record of how much of a limit is used.
 */
import { CHANCE_STATE, JOIN_TYPE } from '@/service/lottery/codes'
import { sum } from '../../money.ts'
import { startOfShopDay } from '../../shop-time.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { hasCategory } from '../aftersale/application-terms.ts'
import { ordersOf } from '../orders/book.ts'
import {
  orderOfferedForAftersale,
  orderPaid,
  orderReceived,
  orderRefunded,
} from '../orders/order-events.ts'
import type { Order } from '../orders/order.ts'
import { bookChances, chancesLeft, entriesOf, entriesOfOrder } from './book.ts'
import type { Player } from './book.ts'
import { findLottery, lotteries } from './lotteries.ts'
import { givesChances, ruleOf } from './lottery.ts'
import type { Lottery, Rule } from './lottery.ts'

const { GOODS, AMOUNT, POINTS, GUESS, RECEIPT, BROWSE } = JOIN_TYPE

/**
 * chancesOfPayment tells receipt chances apart by title, so the RECEIPT title must differ from the
 * others.
 */
const titles = {
  [GOODS]: '购买商品',
  [AMOUNT]: '支付订单',
  [POINTS]: '积分兑换',
  [GUESS]: '竞猜猜中',
  [RECEIPT]: '确认收货',
  [BROWSE]: '浏览页面',
}

/** The numbers of the orders that were paid while a lottery was giving chances. */
const countedOrders = table('lotteryOrders', (): string[] => [])

/**
 * A rule without isDaily counts from time 0, so its limit covers the whole lottery.
 */
const periodStart = (world: World, { isDaily }: Rule) => (isDaily ? startOfShopDay(now(world)) : 0)

/** The chances that count towards the rule's limit. */
export const earnedBy = (world: World, player: Player, rule: Rule) =>
  entriesOf(world, player).filter(
    ({ ruleId, time }) => ruleId === rule.id && time >= periodStart(world, rule),
  ).length

/**
 * A refund frees no place under the limit: the lapse is booked without a ruleId, and the original
 * entry still counts in earnedBy.
 */
export const canEarn = (world: World, player: Player, rule: Rule) =>
  givesChances(findLottery(world, player.lotteryId)!, now(world)) &&
  earnedBy(world, player, rule) < rule.limit

/** Gives one chance if the rule has one left, and returns whether it had. */
export function earn(world: World, player: Player, rule: Rule, orderNo?: string) {
  if (!canEarn(world, player, rule)) return false
  bookChances(world, player, titles[rule.joinType], { ruleId: rule.id, orderNo })
  return true
}

/** The cents that the player must still pay for the rule's next chance. */
export function amountToGo(world: World, player: Player, rule: Rule & { amount: number }) {
  // Only orders noted by the orderPaid listener count, and a daily rule takes just those paid
  // since the shop day began.
  const orders = ordersOf(world, player.uid).filter(
    ({ orderNo, payTime }) =>
      countedOrders(world).includes(orderNo) && payTime! >= periodStart(world, rule),
  )
  const paid = sum(orders, ({ total, refunded = 0 }) => total - refunded)
  // At 500 yuan per chance, with one earned and 620 paid, 2 × 500 - 620 leaves 380 to pay. Zero or
  // less means that a chance is due.
  return (earnedBy(world, player, rule) + 1) * rule.amount - paid
}

/** Whether a bought order was placed during the lottery and holds the rule's goods. */
export const qualifies = (world: World, order: Order, lottery: Lottery, category?: string) =>
  order.total > 0 &&
  order.createTime >= lottery.ruleStartTime &&
  (!category || hasCategory(world, order.lines, category))

orderPaid.on((world, order) => {
  const { uid, orderNo, total } = order
  // Noted before the loop, because amountToGo must already include this order.
  countedOrders(world).push(orderNo)
  for (const lottery of lotteries(world)) {
    const player = { uid, lotteryId: lottery.id }
    const goods = ruleOf(lottery, GOODS)
    if (goods && total >= (goods.amount ?? 0) && qualifies(world, order, lottery, goods.category)) {
      earn(world, player, goods, orderNo)
    }
    const amount = ruleOf(lottery, AMOUNT)
    // One order may earn several chances. A first payment of 1200 at 500 per chance gives -700,
    // then -200, so two are earned, and a limit of 2 then stops the loop. Each earn raises the
    // count, which is what brings the loop to its end.
    while (amount && canEarn(world, player, amount) && amountToGo(world, player, amount) <= 0) {
      earn(world, player, amount, orderNo)
    }
  }
})

orderReceived.on((world, order) => {
  for (const lottery of lotteries(world)) {
    const rule = ruleOf(lottery, RECEIPT)
    if (!rule || !qualifies(world, order, lottery, rule.category)) continue
    earn(world, { uid: order.uid, lotteryId: lottery.id }, rule, order.orderNo)
  }
})

/** The chances that paying for the order has earned, unless a refund has taken them back. */
export function chancesOfPayment(world: World, orderNo: string) {
  const entries = entriesOfOrder(world, orderNo)
  // One lapse marks the whole order as taken back, so a second refund event lapses nothing more.
  if (entries.some(({ state }) => state === CHANCE_STATE.LAPSED)) return []
  // filter has made a new array, so reverse leaves the table's newest-first order alone.
  return entries.filter(({ title }) => title !== titles[RECEIPT]).reverse()
}

orderOfferedForAftersale.on((world, { orderNo }, answer) => {
  // Used chances cannot lapse, so the warning is given only if some balance is left.
  if (!chancesOfPayment(world, orderNo).some((entry) => chancesLeft(world, entry))) return
  answer.lotteryExpireFlag = 1
  answer.lotteryExpireMsg = '退款后，本单获得的抽奖机会将失效。'
})

orderRefunded.on((world, { orderNo }) => {
  // The list is taken once, before any lapse is booked; asking again inside the loop would return
  // nothing after the first.
  for (const entry of chancesOfPayment(world, orderNo)) {
    // The balance is read again each time: if an order earned two chances and one is left, just
    // one lapses.
    if (!chancesLeft(world, entry)) continue
    bookChances(world, entry, '订单退款', { state: CHANCE_STATE.LAPSED, orderNo })
  }
})
