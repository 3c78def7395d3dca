/*
 * Keeps the parcels of each order and moves them along the common route. Progress is nothing but
 * the length of `times`: `ship` starts a parcel with one event, `moveOn` adds the next, and
 * `deliver` repeats that until the route is complete.
 */
import { STATE_WAIT_PREPARE, STATE_WAIT_SEND } from '@/constants/order'
import { now, table } from '../../world.ts'
import type { World } from '../../world.ts'
import { markShipped } from '../orders/book.ts'
import type { Order } from '../orders/order.ts'
import { newParcel } from './parcel.ts'
import type { Parcel } from './parcel.ts'
import { route } from './route.ts'
import { parcelsFor, sampleParcels } from './samples.ts'

/** By order number. */
const parcels = table('parcels', sampleParcels)

export const parcelsOf = (world: World, { orderNo }: Order) => parcels(world)[orderNo] ?? []

/** For a sample order that another feature adds to the book. */
export function addSampleParcels(world: World, order: Order) {
  parcels(world)[order.orderNo] = parcelsFor(order)
}

export const canShip = ({ state }: Order) =>
  state === STATE_WAIT_SEND || state === STATE_WAIT_PREPARE

export const isDelivered = ({ times }: Parcel) => times.length === route.length

export function ship(world: World, order: Order, count = 1) {
  // Keeps a second call from replacing parcels already under way, as `markShipped` below takes the
  // order out of the states that can ship.
  if (!canShip(order)) return
  parcels(world)[order.orderNo] = Array.from({ length: count }, (_, index) =>
    newParcel(order, index, [now(world)]),
  )
  markShipped(world, order)
}

export function moveOn(world: World, parcel: Parcel) {
  if (!isDelivered(parcel)) parcel.times.push(now(world))
  // A problem lasts only until the next move, even if the parcel has already arrived.
  delete parcel.problem
}

export function deliver(world: World, parcel: Parcel) {
  while (!isDelivered(parcel)) moveOn(world, parcel)
}
