import { accounts } from '../account/accounts.ts'
import type { World } from '../../world.ts'
import { neighbour } from '../account/neighbours.ts'
import { orders } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { fullTime } from './groups.ts'
import type { Group } from './groups.ts'

export interface Member {
  userName: string
  userPhoto: string
  goodsId: number
  time: number
}

/** The newest first; without an index, those of all its groups. */
export const groupOrders = (world: World, { id }: Group, subGroupIndex?: number) =>
  orders(world).filter(
    ({ options }) =>
      options.groupBuyActId === id && (!subGroupIndex || options.subGroupIndex === subGroupIndex),
  )

/** Whether an order was paid and hasn't been withdrawn before its group was decided. */
export function holdsPlace(group: Group, { payTime, cancelTime, options }: Order) {
  const decided = fullTime(group, options.subGroupIndex!) ?? group.endTime
  return Boolean(payTime) && (!cancelTime || cancelTime >= decided)
}

/** The newest first. A buyer with several orders is one member. */
export function membersOf(world: World, group: Group, subGroupIndex: number): Member[] {
  const paid = groupOrders(world, group, subGroupIndex).filter((order) => holdsPlace(group, order))
  const buyers = accounts(world).flatMap(({ uid, userName, userPhoto }) => {
    const order = paid.findLast((one) => one.uid === uid)
    return order
      ? { userName, userPhoto, goodsId: order.lines[0]!.goodsId, time: order.payTime! }
      : []
  })
  const others = group.neighbours.flatMap(({ time, ...own }, index) =>
    own.subGroupIndex === subGroupIndex
      ? {
          ...neighbour(group.id + index),
          goodsId: group.goodsIds[index % group.goodsIds.length]!,
          time,
        }
      : [],
  )
  return [...buyers, ...others].sort((one, other) => other.time - one.time)
}
