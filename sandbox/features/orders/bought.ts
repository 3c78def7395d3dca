import { STATE_CANCELED, STATE_CLOSED } from '@/constants/order'
import { sum } from '../../money.ts'
import type { World } from '../../world.ts'
import { ordersOf } from './book.ts'
import type { Order } from './order.ts'

/** False for an order that was cancelled or refunded, also after it has been deleted. */
export function isStanding({ state, payTime, total, refunded }: Order): boolean {
  if (state === STATE_CANCELED || state === STATE_CLOSED) return false
  return state >= 0 || (Boolean(payTime) && refunded !== total)
}

export const paidOrdersOf = (world: World, uid: number) =>
  ordersOf(world, uid).filter(({ payTime }) => payTime)

/** The pieces that count towards a purchase limit; unpaid orders count until they lapse. */
export function boughtPieces(world: World, uid: number, goodsId: number): number {
  const lines = ordersOf(world, uid)
    .filter(isStanding)
    .flatMap((order) => order.lines)
  return sum(lines, (line) => (line.goodsId === goodsId ? line.qty : 0))
}
