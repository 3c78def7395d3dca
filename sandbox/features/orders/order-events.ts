import type { OrderAnswer } from '@/service/order'
import { worldEvent } from '../../events.ts'
import type { Order } from './order.ts'

export const orderCreated = worldEvent<[order: Order]>()

export const orderPaid = worldEvent<[order: Order]>()

/** Cancelled, lapsed or closed, paid or not. Whatever the order took goes back; raised once. */
export const orderCancelled = worldEvent<[order: Order]>()

/** Money is owed back for a paid order, wholly or in part; the payment feature returns it. */
export const orderRefunded = worldEvent<[order: Order, cents: number]>()

export const orderShipped = worldEvent<[order: Order]>()

export const orderReceived = worldEvent<[order: Order]>()

/** An order is being described for the app. A feature adds its own fields, such as the parcels. */
export const orderDescribed = worldEvent<[order: Order, answer: OrderAnswer]>()

/** The same for the fields that only the order's detail has, such as how it was paid. */
export const orderDetailed = worldEvent<[order: Order, answer: OrderAnswer]>()

/** The same for the detail that an after-sale application reads. */
export const orderOfferedForAftersale = worldEvent<[order: Order, answer: OrderAnswer]>()
