/*
 * Makes orders payable and answers the friend payment page. The finder registered here turns order
 * numbers into a payable, whose markPaid later marks the same orders. Refund and cancel events
 * travel the other way and send money back. The finder and the page's query both select orders
 * with ordersDue and judge them with stateOf.
 */
import { STATE_CANCELED, STATE_WAIT_PAYMENT } from '@/constants/order'
import type { requestMainOrder } from '@/service/pay'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { sum } from '../../money.ts'
import { picture } from '../../pictures.ts'
import type { World } from '../../world.ts'
import { accounts } from '../account/accounts.ts'
import { findProduct } from '../catalogue/products.ts'
import { markPaid, ordersOfMain } from '../orders/book.ts'
import { orderCancelled, orderRefunded } from '../orders/order-events.ts'
import type { Order, OrderLine } from '../orders/order.ts'
import { hasLapsed, isPoints } from '../orders/terms.ts'
import { returnParts } from './balance-parts.ts'
import { payables } from './payables.ts'
import type { PayNumbers } from './payables.ts'
import { refund } from './settling.ts'

const NO_FRIEND_PAY = 168015
/** The states that a friend is told. */
const friendStates = {
  unpaid: STATE_WAIT_PAYMENT,
  paid: 10,
  lapsed: 100,
  cancelled: STATE_CANCELED,
}

/** The orders that the numbers name; of these only the unpaid ones, while there are any. */
function ordersDue(world: World, { number, orderNo }: PayNumbers): Order[] {
  const named = ordersOfMain(world, number).filter(
    (order) => !orderNo || order.orderNo === orderNo || order.parentOrderNo === orderNo,
  )
  // If two of three named orders are unpaid, just those two are due. Once none is unpaid, all
  // three come back, so that a query can still tell how they ended.
  const unpaid = named.filter(({ state }) => state === STATE_WAIT_PAYMENT)
  return unpaid.length ? unpaid : named
}

/**
 * Needs at least one order. A list from ordersDue is either all unpaid or has no unpaid order, so
 * the first one settles that question; after that, a single paid order makes the whole list paid.
 */
function stateOf(due: Order[]) {
  if (due[0]!.state === STATE_WAIT_PAYMENT) return 'unpaid'
  if (due.some(({ payTime }) => payTime)) return 'paid'
  return hasLapsed(due[0]!) ? 'lapsed' : 'cancelled'
}

payables.register((world, numbers) => {
  const due = ordersDue(world, numbers)
  const [first] = due
  if (!first) return
  return {
    uid: first.uid,
    title: findProduct(world, first.lines[0]!.goodsId)!.title,
    items: due.map(({ orderNo }) => orderNo),
    total: sum(due, ({ total }) => total),
    state: stateOf(due),
    allowsFriend: !due.some(isPoints),
    // Marks the orders that this lookup found, the same ones that items and total were made from.
    markPaid: () => due.forEach((order) => markPaid(world, order)),
  }
})

// The uid is the order's owner, and is used only if no payment is on record; otherwise the money
// goes to whoever paid.
orderRefunded.on((world, { uid, orderNo }, cents) => refund(world, uid, orderNo, cents))

// A held balance part goes back whole, even if it was meant for several orders and just one of
// them is cancelled.
orderCancelled.on((world, { orderNo }) => returnParts(world, [orderNo]))

function describeLine(world: World, { goodsId, skuId, qty, price }: OrderLine) {
  const { title, picture: name, skuList } = findProduct(world, goodsId)!
  // The amount covers the whole line, in yuan: a price of 1250 cents and a quantity of 2 give 25.
  return {
    productName: title,
    productImg: picture(`goods/${name}.webp`),
    skuName: skuList.find((sku) => sku.skuId === skuId)!.propertiesName,
    orgAmt: (price * qty) / 100,
    qty,
  }
}

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/order/main/query'({
    world,
    account,
    fields,
  }: Call): Answer<typeof requestMainOrder> {
    const due = ordersDue(world, { number: fields.mainOrderNo ?? '', orderNo: fields.orderNo })
    if (!due.length) throw new Refusal('订单不存在')
    const { uid, autoCancelTime } = due[0]!
    // Owners may open their own points orders. For anybody else, one points order among those due
    // is enough to refuse them all, with a code of its own.
    if (uid !== account.uid && due.some(isPoints)) {
      throw new Refusal('积分订单不支持好友代付', NO_FRIEND_PAY)
    }
    const { userName, userPhoto } = accounts(world).find((owner) => owner.uid === uid)!
    // Each order is judged alone, as a list of one, so a paid and a cancelled order under the same
    // main order show different states.
    return {
      userName,
      userPhoto,
      autoCancelTime,
      totalAmt: sum(due, ({ total }) => total) / 100,
      order: due.map((order) => ({
        orderNo: order.orderNo,
        state: friendStates[stateOf([order])],
        detail: order.lines.map((line) => describeLine(world, line)),
      })),
    }
  },
}
