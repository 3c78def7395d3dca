/*
 * Holds the order table and carries orders through their states, from placing to receipt or
 * cancellation. Each step changes the order in place and then emits its event, so listeners find
 * the new state already set. Stock and points are taken on placing and given back on cancelling.
 * The clock listener at the end applies the payment and receipt deadlines through the same
 * functions as a manual step.
 */
import {
  STATE_CANCELED,
  STATE_CLOSED,
  STATE_FINISH,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_RECEIVE,
  STATE_WAIT_SEND,
} from '@/constants/order'
import { clockTick } from '../../events.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { returnStock, takeStock } from '../catalogue/stock.ts'
import { addPoints, spendPoints } from '../points/book.ts'
import {
  orderCancelled,
  orderCreated,
  orderPaid,
  orderReceived,
  orderRefunded,
  orderShipped,
} from './order-events.ts'
import { sampleOrders } from './order-samples.ts'
import type { Order } from './order.ts'
import { TIME_TO_PAY, TIME_TO_RECEIVE } from './terms.ts'

/**
 * The omitted fields are set by placeOrders. Children nest, and each becomes an order of its own.
 */
export type OrderDraft = Omit<
  Order,
  'orderNo' | 'mainOrderNo' | 'parentOrderNo' | 'state' | 'createTime' | 'autoCancelTime'
> & { children?: OrderDraft[] }

/** Every order of every user, the newest first. */
export const orders = table('orders', sampleOrders)

/**
 * Main orders and single orders draw on this one counter, so a number is not used twice even
 * without its letter. From the start value, a checkout of one order with one child gives
 * M70000001, Q70000002 and Q70000003.
 */
const lastNumber = table('lastOrderNumber', () => ({ value: 70_000_000 }))

export const ordersOf = (world: World, uid: number) =>
  orders(world).filter((order) => order.uid === uid)

export const findOrder = (world: World, orderNo: string) =>
  orders(world).find((order) => order.orderNo === orderNo)

/** The orders of one checkout, or of one merged payment. */
export const ordersOfMain = (world: World, mainOrderNo: string) =>
  orders(world).filter(
    (order) => order.mainOrderNo === mainOrderNo || order.mergedNos?.includes(mainOrderNo),
  )

/** The orders of the exchange goods that were bought with this one. */
export const childrenOf = (world: World, { orderNo }: Order) =>
  orders(world).filter((order) => order.parentOrderNo === orderNo)

/** The take-along orders that were placed with this one. */
export const takeAlongsOf = (world: World, { mainOrderNo, options, parentOrderNo }: Order) =>
  options.takeAlongBuy || parentOrderNo
    ? []
    : ordersOfMain(world, mainOrderNo).filter((order) => order.options.takeAlongBuy)

export const newMainOrderNo = (world: World) => `M${++lastNumber(world).value}`

/** Makes one main order and takes its stock and points. The caller has checked that both suffice. */
export function placeOrders(world: World, drafts: OrderDraft[]): Order[] {
  const mainOrderNo = newMainOrderNo(world)
  const createTime = now(world)

  // Taking children out of the draft keeps them from being stored on the order.
  function fromDraft({ children = [], ...draft }: OrderDraft, parentOrderNo?: string): Order[] {
    const order: Order = {
      ...draft,
      orderNo: `Q${++lastNumber(world).value}`,
      mainOrderNo,
      parentOrderNo,
      state: STATE_WAIT_PAYMENT,
      createTime,
      autoCancelTime: createTime + TIME_TO_PAY,
    }
    // The parent comes before its children, which need its number as their parentOrderNo.
    return [order, ...children.flatMap((child) => fromDraft(child, order.orderNo))]
  }

  const placed = drafts.flatMap((draft) => fromDraft(draft))
  // All orders enter the table before the first event, so a listener can already find the related
  // ones. Adding them at the front keeps the newest first.
  orders(world).unshift(...placed)
  for (const order of placed) {
    takeStock(world, order.lines)
    if (order.points) spendPoints(world, order.uid, order.points, '下单使用', order.orderNo)
    orderCreated.emit(world, order)
  }
  return placed
}

export function markPaid(world: World, order: Order) {
  // A second call does nothing, so payTime and the event stay those of the first payment.
  if (order.state !== STATE_WAIT_PAYMENT) return
  order.state = STATE_WAIT_SEND
  order.payTime = now(world)
  orderPaid.emit(world, order)
}

/** Never pays back more than was paid. Returns the amount refunded. */
export function refundOrder(world: World, order: Order, cents = order.total): number {
  // Nothing is left for an unpaid order. With a total of 21900 cents and 5000 refunded, 16900 are
  // left, and a request for 20000 is cut to that.
  const left = order.payTime ? order.total - (order.refunded ?? 0) : 0
  const amount = Math.min(cents, left)
  if (amount <= 0) return 0
  order.refunded = (order.refunded ?? 0) + amount
  orderRefunded.emit(world, order, amount)
  return amount
}

/** Gives back stock, points and money, once. */
export function cancelOrder(world: World, order: Order, reason?: string) {
  // This check is what makes the return happen once. A negative state is that of a deleted order.
  if (order.state === STATE_CANCELED || order.state === STATE_CLOSED || order.state < 0) return
  // A paid order ends as closed, an unpaid one as cancelled.
  order.state = order.payTime ? STATE_CLOSED : STATE_CANCELED
  order.cancelTime = now(world)
  order.cancelReason = reason
  returnStock(world, order.lines)
  if (order.points) addPoints(world, order.uid, order.points, '订单取消退回', order.orderNo)
  // Returns only what earlier refunds have left, and nothing for an unpaid order.
  refundOrder(world, order)
  orderCancelled.emit(world, order)
}

export function markShipped(world: World, order: Order) {
  order.state = STATE_WAIT_RECEIVE
  order.sendTime = now(world)
  // Sets the deadline at which the clock listener below completes the order by itself.
  order.autoReceiveTime = order.sendTime + TIME_TO_RECEIVE
  orderShipped.emit(world, order)
}

/**
 * The clock listener passes the deadline as time, so a late tick does not shift the completion.
 */
export function markReceived(world: World, order: Order, time = now(world)) {
  if (order.state !== STATE_WAIT_RECEIVE) return
  order.state = STATE_FINISH
  order.completeTime = time
  orderReceived.emit(world, order)
}

clockTick.on((world, time) => {
  for (const order of orders(world)) {
    const isOverdue = order.state === STATE_WAIT_PAYMENT && order.autoCancelTime! <= time
    if (isOverdue) cancelOrder(world, order)
    // Without a deadline the comparison with undefined is false. A completed order keeps its past
    // deadline, but the state check in markReceived ignores it on later ticks.
    if (order.autoReceiveTime! <= time) markReceived(world, order, order.autoReceiveTime)
  }
})
