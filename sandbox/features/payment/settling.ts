import type { World } from '../../world.ts'
import { addBill, credit } from '../wallet/book.ts'
import { findPart, returnParts, spendPart } from './balance-parts.ts'
import { BALANCE, channelLabels } from './channels.ts'
import { payables } from './payables.ts'
import type { Payable } from './payables.ts'
import { paymentOf, payments } from './payments.ts'
import type { Payment } from './payments.ts'

export type Outcome = 'paid' | 'cancelled' | 'failed'

export const channelShare = ({ total, fromBalance, discount }: Payment) =>
  Math.max(total - fromBalance - discount, 0)

export function settle(world: World, payment: Payment, payable: Payable) {
  payment.state = 'paid'
  returnParts(world, payment.items)
  payable.markPaid()
}

/** Ends a payment in a pay app or a web cashier. Money that is no longer due goes back. */
export function finishPayment(world: World, id: string, outcome: Outcome) {
  const payment = payments(world).find((one) => one.id === id)
  if (payment?.state !== 'waiting') return
  payment.state = outcome
  if (outcome !== 'paid') return

  const { uid, items, total, fromBalance, label } = payment
  const payable = payables.find(world, payment.numbers)
  const part = fromBalance ? findPart(world, uid, items) : undefined
  if (payable?.state !== 'unpaid' || payable.total !== total || (fromBalance && !part)) {
    payment.state = 'returned'
    return
  }
  if (part) spendPart(world, part)
  const amount = channelShare(payment)
  addBill(world, { uid, amount, kind: 'payment', orderNo: items[0]!, payWay: label })
  settle(world, payment, payable)
}

/**
 * Returns money to the payer the way it came: first to the balance, then through the channel, and
 * never more than the channel took. Samples have no payment, and count as paid from the balance.
 */
export function refund(world: World, owner: number, item: string, cents: number) {
  const payment = paymentOf(world, item)
  const { uid = owner, refunded = 0, fromBalance = Infinity } = payment ?? {}
  const bill = { uid, kind: 'refund', orderNo: item } as const

  const toBalance = Math.min(cents, Math.max(fromBalance - refunded, 0))
  if (toBalance) credit(world, { ...bill, amount: toBalance, payWay: channelLabels[BALANCE]! })
  if (!payment) return

  const leftInChannel = channelShare(payment) - Math.max(refunded - fromBalance, 0)
  const toChannel = Math.min(cents - toBalance, leftInChannel)
  if (toChannel > 0) addBill(world, { ...bill, amount: toChannel, payWay: payment.label })
  payment.refunded += cents
}
