import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'

/** Every amount is in cents. */
export interface Wallet {
  balance: number
  compensation: number
}

export interface Bill {
  id: number
  uid: number
  kind: 'payment' | 'refund'
  amount: number
  time: number
  /** What was paid or refunded: an order's number, or that of a package or a fee. */
  orderNo: string
  /** The way the money went, such as "余额支付". */
  payWay: string
}

type NewBill = Omit<Bill, 'id' | 'time'>

const wallets = table('wallets', (): Record<number, Wallet> => ({
  6021: { balance: 8650, compensation: 0 },
  6022: { balance: 500_000, compensation: 0 },
  6023: { balance: 3000, compensation: 0 },
}))

export const walletOf = (world: World, uid: number) =>
  (wallets(world)[uid] ??= { balance: 0, compensation: 0 })

/** The newest first. */
export const bills = table('bills', (): Bill[] => [])

/** Records money that moved outside the balance, such as through a pay app. */
export function addBill(world: World, bill: NewBill) {
  bills(world).unshift({ ...bill, id: bills(world).length + 1, time: now(world) })
}

export function credit(world: World, bill: NewBill) {
  walletOf(world, bill.uid).balance += bill.amount
  addBill(world, bill)
}

export function debit(world: World, bill: NewBill) {
  const wallet = walletOf(world, bill.uid)
  if (wallet.balance < bill.amount) throw new Refusal('余额不足')
  wallet.balance -= bill.amount
  addBill(world, bill)
}
