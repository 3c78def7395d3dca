/*
 * Works out how many exchange pieces a shopper may buy under an order discount. Nothing is stored
 * as a balance: the earned and used quantities are counted anew from the standing orders, so a
 * cancelled order drops out by itself. Two handlers rely on this, one to check a purchase when it
 * is priced, the other to note on a paid order which discount it raised.
 */
import type { OrderDiscountProgress } from '@/service/cart'
import { ORDER_DISCOUNT_TYPE } from '@/service/product/codes'
import { Refusal } from '../../gateway/call.ts'
import { cents, sum, yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { periodOf, requireRunning } from '../campaigns/schedule.ts'
import { purchasePriced } from '../checkout/purchase.ts'
import { ordersOf } from '../orders/book.ts'
import { isStanding } from '../orders/bought.ts'
import { orderPaid } from '../orders/order-events.ts'
import type { Order } from '../orders/order.ts'
import { orderDiscounts, requireOrderDiscount } from './order-discounts.ts'
import type { OrderDiscount } from './order-discounts.ts'

const piecesIn = (orders: Order[]) => sum(orders, ({ lines }) => sum(lines, ({ qty }) => qty))

/** Exchange purchases earn nothing themselves. */
function earnedBy(world: World, discount: OrderDiscount, orders: Order[]) {
  const { start, end } = periodOf(world, discount)
  const { activityType, payAmount = 0, productQty = 0, countedIds } = discount
  // The start of the period counts and its end does not. An order without `payTime` falls back to
  // 0, which keeps unpaid orders out.
  const lines = orders
    .filter(
      ({ payTime = 0, options }) => payTime >= start && payTime < end && !options.fullDiscountId,
    )
    .flatMap((order) => order.lines)
    .filter(({ goodsId, paid }) => paid && (countedIds?.includes(goodsId) ?? true))
  const amount = sum(lines, ({ paid }) => paid)
  // Partial steps are floored: with 300 yuan a step, 359 yuan paid gives 1.19 and so one piece,
  // while 600 gives two.
  const times =
    activityType === ORDER_DISCOUNT_TYPE.QUANTITY
      ? sum(lines, ({ qty }) => qty) / productQty
      : amount / cents(payAmount)
  // The other two types earn one piece at most, so 40 pieces against a threshold of 20 still give
  // one.
  const most = activityType === ORDER_DISCOUNT_TYPE.EVERY_AMOUNT ? Infinity : 1
  return { amount, qty: Math.min(Math.floor(times), most) }
}

const standingOrders = (world: World, uid: number) => ordersOf(world, uid).filter(isStanding)

/** An unpaid exchange purchase uses up the allowance until it lapses. */
export function progressOf(world: World, uid: number, discount: OrderDiscount) {
  const orders = standingOrders(world, uid)
  const { amount, qty } = earnedBy(world, discount, orders)
  const useQty = piecesIn(orders.filter(({ options }) => options.fullDiscountId === discount.id))
  // Cancelling an order that earned a piece can leave `useQty` above `qty`; the floor of zero
  // hides that debt from the page.
  return {
    fullAmountDiscountId: discount.id,
    totalAmount: yuan(amount),
    lastTotalAmount: yuan(amount),
    qty,
    useQty,
    remainQty: Math.max(qty - useQty, 0),
  } satisfies OrderDiscountProgress
}

export function checkAllowance(world: World, uid: number, id: number, pieces: number) {
  const discount = requireOrderDiscount(id)
  requireRunning(world, discount, '换购')
  const { remainQty } = progressOf(world, uid, discount)
  if (pieces > remainQty)
    throw new Refusal(remainQty ? `当前最多可换购${remainQty}件` : '未达换购条件')
}

purchasePriced.on((world, { uid }, purchase) => {
  if (purchase.kind !== 'direct' || !purchase.orderDiscountId) return
  checkAllowance(world, uid, purchase.orderDiscountId, purchase.nums)
})

orderPaid.on((world, order) => {
  const all = standingOrders(world, order.uid)
  // Compares the allowance with and without this order. After 200 yuan, a payment of 150 lifts 0
  // to 1 at a step of 300, so this order gets the id; a payment that crosses no step gets none.
  const earlier = all.filter((one) => one !== order)
  const raised = orderDiscounts.find(
    (discount) => earnedBy(world, discount, all).qty > earnedBy(world, discount, earlier).qty,
  )
  if (raised) order.offers = { ...order.offers, orderDiscountId: raised.id }
})
