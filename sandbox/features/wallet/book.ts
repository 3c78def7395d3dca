import { Refusal } from '../../gateway/call.ts'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { isCompensation } from './bill.ts'
import type { Bill } from './bill.ts'
import { sampleBills, sampleWallets } from './samples.ts'

/** Every amount is in cents. */
export interface Wallet {
  balance: number
  compensation: number
}

type NewBill = Omit<Bill, 'id' | 'time'>

const wallets = table('wallets', (): Record<number, Wallet> => sampleWallets())

export const walletOf = (world: World, uid: number) =>
  (wallets(world)[uid] ??= { balance: 0, compensation: 0 })

/** The newest first, so the ids fall. */
export const bills = table('bills', sampleBills)

const accountOf = (bill: NewBill) => (isCompensation(bill) ? 'compensation' : 'balance')

/** Records money that moved outside the balance, such as through a pay app. */
export function addBill(world: World, bill: NewBill): Bill {
  const added = { ...bill, id: bills(world).length + 1, time: now(world) }
  bills(world).unshift(added)
  return added
}

export function credit(world: World, bill: NewBill) {
  walletOf(world, bill.uid)[accountOf(bill)] += bill.amount
  return addBill(world, bill)
}

export function debit(world: World, bill: NewBill) {
  const wallet = walletOf(world, bill.uid)
  if (wallet[accountOf(bill)] < bill.amount) throw new Refusal('余额不足')
  wallet[accountOf(bill)] -= bill.amount
  return addBill(world, bill)
}
