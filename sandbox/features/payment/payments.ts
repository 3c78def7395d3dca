import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { findProduct } from '../catalogue/products.ts'
import { ordersOf } from '../orders/book.ts'
import type { PayNumbers } from './payables.ts'

/** One attempt to pay. Every amount is in cents. */
export interface Payment {
  /** Also the pay token that leads to a pay app or a web cashier. */
  id: string
  numbers: PayNumbers
  /** The payable's items when the attempt started. */
  items: string[]
  title: string
  /** The payer: the owner or a friend. */
  uid: number
  channelType: string
  /** The channel's name, such as "支付宝支付". */
  label: string
  total: number
  /** The part that the wallet pays; the channel pays the rest, less the discount. */
  fromBalance: number
  discount: number
  /** "returned": the money came when it was no longer wanted, and went back. */
  state: 'waiting' | 'paid' | 'cancelled' | 'failed' | 'returned'
  startTime: number
  refunded: number
}

/** One closed order of 林木 was paid in two parts, and refunded. */
function samplePayments(world: World): Payment[] {
  const order = ordersOf(world, 6022).findLast(({ refunded }) => refunded)!
  const { orderNo, mainOrderNo, uid, total, payTime } = order
  return [
    {
      id: 'P90000000',
      numbers: { number: mainOrderNo },
      items: [orderNo],
      title: findProduct(world, order.lines[0]!.goodsId)!.title,
      uid,
      channelType: 'wx',
      label: '微信支付',
      total,
      fromBalance: 3000,
      discount: 0,
      state: 'paid',
      startTime: payTime!,
      refunded: total,
    },
  ]
}

/** The newest first. */
export const payments = table('payments', samplePayments)

/** How an order or another item was paid. Sample orders were paid before the book began. */
export const paymentOf = (world: World, item: string) =>
  payments(world).find(({ state, items }) => state === 'paid' && items.includes(item))

/** Whether somebody has been sent to a pay app or a web cashier for this item. */
export const hasStartedPayment = (world: World, item: string) =>
  payments(world).some(({ items }) => items.includes(item))
