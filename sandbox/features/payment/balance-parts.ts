import { Refusal } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { credit, debit } from '../wallet/book.ts'
import { BALANCE, channelLabels } from './channels.ts'

/** What the balance has paid of a mixed payment whose rest is still open. */
interface BalancePart {
  uid: number
  items: string[]
  amount: number
}

const parts = table('balanceParts', (): BalancePart[] => [])

const payWay = channelLabels[BALANCE]!

export const findPart = (world: World, uid: number, items: string[]) =>
  parts(world).find((part) => part.uid === uid && part.items.join() === items.join())

/** Takes the part from the balance, unless an earlier attempt has taken it. */
export function holdPart(world: World, part: BalancePart) {
  const { uid, items, amount } = part
  const held = findPart(world, uid, items)
  if (held && held.amount !== amount) throw new Refusal('组合支付金额有误，请重新进入收银台')
  if (held) return
  if (amount) debit(world, { uid, amount, kind: 'payment', orderNo: items[0]!, payWay })
  parts(world).push(part)
}

export const spendPart = (world: World, part: BalancePart) =>
  void parts(world).splice(parts(world).indexOf(part), 1)

/** The items were paid in another way, or can't be paid any more. */
export function returnParts(world: World, items: string[]) {
  const unused = parts(world).filter((part) => part.items.some((item) => items.includes(item)))
  for (const part of unused) {
    spendPart(world, part)
    const { uid, amount } = part
    if (amount) credit(world, { uid, amount, kind: 'refund', orderNo: part.items[0]!, payWay })
  }
}
