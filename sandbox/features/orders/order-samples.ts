/*
 * Turns the short sample descriptions into complete orders for a new world. sampleOrders goes
 * through the users, and sampleOrder makes each order with its lines, bill and history, plus any
 * child and take-along orders. Times are counted back from the world's clock, so the samples keep
 * their age whenever the world starts.
 */
import {
  STATE_AFTERSALING,
  STATE_CANCELED,
  STATE_CLOSED,
  STATE_DELETED,
  STATE_END,
  STATE_FINISH,
  STATE_REFUNDING,
  STATE_WAIT_PAYMENT,
  STATE_WAIT_RECEIVE,
} from '@/constants/order'
import { day, hour, minute } from '../../durations.ts'
import { cents, sum } from '../../money.ts'
import { now } from '../../world.ts'
import type { World } from '../../world.ts'
import { consigneeOf, sampleAddress } from '../addresses/book.ts'
import { findProductOfSku } from '../catalogue/products.ts'
import type { Cost, Order, OrderLine } from './order.ts'
import { samples } from './samples.ts'
import type { Sample } from './samples.ts'
import { TIME_TO_RECEIVE } from './terms.ts'

/**
 * States that an order reaches only after its receipt, so historyOf gives them a completeTime.
 */
const receivedStates = [STATE_FINISH, STATE_AFTERSALING, STATE_REFUNDING, STATE_END, STATE_DELETED]

/**
 * Numbers count down from 9000 by position: the first sample of user 6022 is Q60229000, the
 * thirteenth Q60228988. Inserting a sample therefore renumbers all that follow it for that user.
 */
const orderNoOf = (uid: number, index: number) => `Q${uid}${9000 - index}`

/**
 * A price in the sample wins over the catalogue price of the SKU. With a quantity of 2 and a price
 * of 5, price is cents(5) and paid is twice that. Discounts come off later, in sampleOrder.
 */
function lineOf(world: World, [skuId, qty = 1, yuan]: Sample['lines'][number]): OrderLine {
  const { id, skuList } = findProductOfSku(world, skuId)!
  const price = cents(yuan ?? skuList.find((sku) => sku.skuId === skuId)!.price)
  return { goodsId: id, skuId, qty, price, paid: price * qty }
}

/** What has happened to an order on the way to its state. */
function historyOf(state: number, createTime: number, total: number): Partial<Order> {
  // The checks follow the order's life, and each return leaves out the times that were not
  // reached. A closed order was paid after 1 minute and cancelled an hour later, so 61 minutes
  // after its creation, with the whole total refunded.
  if (state === STATE_WAIT_PAYMENT) return {}
  if (state === STATE_CANCELED) return { cancelTime: createTime + 30 * minute }
  const payTime = createTime + minute
  if (state === STATE_CLOSED) {
    return { payTime, cancelTime: payTime + hour, cancelReason: '下错单，重拍', refunded: total }
  }
  const sendTime = payTime + 8 * hour
  if (state === STATE_WAIT_RECEIVE) {
    return { payTime, sendTime, autoReceiveTime: sendTime + TIME_TO_RECEIVE }
  }
  if (!receivedStates.includes(state)) return { payTime }
  // A deleted sample needs a state to go back to when it is restored.
  const stateBeforeDeletion = state === STATE_DELETED ? STATE_END : undefined
  return { payTime, sendTime, completeTime: sendTime + 3 * day, stateBeforeDeletion }
}

function sampleOrder(world: World, uid: number, sample: Sample, orderNo: string): Order[] {
  const {
    age,
    timeToPay,
    addressId,
    freight,
    lines: picks,
    children = [],
    takeAlong,
    ...rest
  } = sample
  const createTime = now(world) - age
  const lines = picks.map((pick) => lineOf(world, pick))
  const costs: Cost[] = [
    { type: 'goods', name: '商品金额', amount: sum(lines, ({ paid }) => paid) },
    { type: 'freight', name: '运费', amount: cents(freight ?? 0) },
  ]
  const total = sum(costs, ({ amount }) => amount)
  // The sample's remaining fields are spread last and so override the defaults and the history.
  // They are cloned because orders are changed in place, and the shared samples must not change
  // with them.
  const order: Order = {
    orderNo,
    mainOrderNo: `M${orderNo}`,
    uid,
    createTime,
    autoCancelTime: timeToPay && now(world) + timeToPay,
    consignee: consigneeOf(sampleAddress(world, addressId ?? uid * 100 + 1)!),
    lines,
    costs,
    total,
    options: {},
    ...historyOf(sample.state, createTime, total),
    ...structuredClone(rest),
  }
  // Discounts lower what was paid for the goods, and with it a refund.
  lines[0]!.paid += sum(order.costs, ({ amount }) => Math.min(0, amount))

  // Builds an order that belongs to this one, by default with its state, age and address. Its
  // number is the main one plus a digit, so Q60229000 gets Q602290001. Only the first result is
  // used, which is the order itself. Sharing mainOrderNo is what ties the two together.
  const related = (own: Partial<Sample> & Pick<Sample, 'lines'>, index: number): Order => ({
    ...sampleOrder(
      world,
      uid,
      { state: sample.state, age, timeToPay, addressId, ...own },
      `${orderNo}${index + 1}`,
    )[0]!,
    mainOrderNo: order.mainOrderNo,
    createTime,
  })
  // Child orders also name their parent; a take-along order is linked by the main number alone. It
  // takes the index after the last child, so the numbers do not collide.
  return [
    order,
    ...children.map((child, index) => ({ ...related(child, index), parentOrderNo: orderNo })),
    ...(takeAlong
      ? [related({ lines: takeAlong, options: { takeAlongBuy: 1 } }, children.length)]
      : []),
  ]
}

/**
 * Numbers are given before the sort, so they depend on the place in the samples and not on the
 * age. The result runs from newest to oldest.
 */
export const sampleOrders = (world: World): Order[] =>
  Object.entries(samples)
    .flatMap(([uid, own]) =>
      own.flatMap((sample, index) => sampleOrder(world, +uid, sample, orderNoOf(+uid, index))),
    )
    .sort((one, other) => other.createTime - one.createTime)
