/*
 * Works out which parcels a sample order already has and how far each has come.
 */
import { ORDER_FROM_TYPE } from '@/service/order/line-types'
import { hour, minute } from '../../durations.ts'
import type { World } from '../../world.ts'
import { orders } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { newParcel } from './parcel.ts'
import type { Parcel } from './parcel.ts'
import { eventsUntil, route } from './route.ts'

const timeBetweenEvents = 5 * hour + 17 * minute + 23_000

export function parcelsFor(order: Order): Parcel[] {
  const { fromType, completeTime, consolidation, lines, options, sendTime } = order
  const parcel = (events: number, index = 0) =>
    newParcel(
      order,
      index,
      Array.from({ length: events }, (_, step) => sendTime! + step * timeBetweenEvents),
    )

  // The sending time must be checked first, because `parcel` counts its event times from it.
  if (!sendTime || fromType === ORDER_FROM_TYPE.NO_LOGISTICS) return []
  // Comes before the gift check, so a completed gift has a delivered parcel while one still under
  // way has none.
  if (completeTime || consolidation) return [parcel(route.length)]
  if (fromType === ORDER_FROM_TYPE.GIFT) return []
  if (options.isTransfer) {
    const problem = '受暴雨影响，包裹揽收可能延迟1至2天，请您耐心等待。'
    return [parcel(eventsUntil('2')), { ...parcel(0, 1), problem }]
  }
  // Action 211 means 7 events, 2 means 3 (the first of its two) and 202 means 6. In the
  // three-parcel case the last goes to a locker.
  const statuses = lines.length > 1 ? ['211', '2', '211'] : ['202']
  return statuses.map((action, index) => parcel(eventsUntil(action), index))
}

export const sampleParcels = (world: World): Record<string, Parcel[]> =>
  Object.fromEntries(orders(world).map((order) => [order.orderNo, parcelsFor(order)]))
