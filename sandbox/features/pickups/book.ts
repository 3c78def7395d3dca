/*
 * Keeps the booked pickups in a world table, seeded from samples that refer to existing after-sale
 * requests. A pickup holds only the numbers of its requests, and `salesIn` resolves them when
 * needed. The state predicates here decide what the other modules may do with a pickup: change it,
 * send a courier or ignore it.
 */
import { PICK_CHANNEL, PICKUP_STATE } from '@/service/pickup/records'
import type { PickupAddress } from '@/service/pickup/records'
import { hour } from '../../durations.ts'
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import { findSale } from '../aftersale/book.ts'
import { defaultSender } from './addresses.ts'

/** What decides the freight. */
export interface Shipment {
  channel: string
  saleNos: string[]
  /** In cents; 0 without insurance. */
  declared: number
  /** In kg, once the carrier has measured it. */
  weight?: number
}

/**
 * As it extends `Shipment`, a pickup can be passed straight to the freight calculation.
 */
export interface Pickup extends Shipment {
  uid: number
  pickNo: string
  state: number
  sender: PickupAddress
  startTime: number
  createTime: number
  hasCourier?: boolean
  trackingNo?: string
  isPaid?: boolean
}

const samples: [saleNo: string, fields: Partial<Pickup> & { state: number }][] = [
  ['S70000001', { state: PICKUP_STATE.CANCELLED }],
  ['S70000002', { state: PICKUP_STATE.FAILED, channel: PICK_CHANNEL.SF }],
  [
    'S70000012',
    { state: PICKUP_STATE.SIGNED, weight: 2, trackingNo: 'QN140270000012', isPaid: true },
  ],
  ['S70000024', { state: PICKUP_STATE.PROCESSING }],
]

/** The booked door-to-door pickups of return parcels, the oldest first. */
export const pickups = table('courierBookings', (world) =>
  samples.map(([saleNo, fields], index): Pickup => {
    const { uid, createTime } = findSale(world, saleNo)!
    // The window starts three hours after the next full hour: a request created at 10:20 gets
    // 11:00 plus three hours, so 14:00.
    const startTime = (Math.ceil(createTime / hour) + 3) * hour
    // The sample's own fields are spread last, so they replace defaults such as the channel.
    return {
      ...{ uid, createTime, startTime },
      pickNo: `P${50_000_001 + index}`,
      saleNos: [saleNo],
      channel: PICK_CHANNEL.KDN,
      declared: 0,
      sender: defaultSender(world, uid),
      ...fields,
    }
  }),
)

export const findPickup = (world: World, pickNo?: string) =>
  pickups(world).find((pickup) => pickup.pickNo === pickNo)

export function requirePickup({ world, account, fields }: Call<{ pickNo: string }>) {
  const pickup = findPickup(world, fields.pickNo)
  // A pickup of another account is refused just like an unknown number.
  if (!pickup || pickup.uid !== account.uid) throw new Refusal('寄件单不存在')
  return pickup
}

const endedStates: number[] = [
  PICKUP_STATE.FAILED,
  PICKUP_STATE.CANCELLED,
  PICKUP_STATE.FALSE_PICKUP,
]

/** The goods stay with the buyer, who may book again. */
export const isVoid = ({ state }: Pickup) => endedStates.includes(state)

export const awaitsCourier = ({ state }: Pickup) => state === PICKUP_STATE.BOOKED

/**
 * Once the courier has picked the parcel up, it can no longer be edited or cancelled.
 */
export const isChangeable = (pickup: Pickup) =>
  awaitsCourier(pickup) || pickup.state === PICKUP_STATE.PROCESSING

/**
 * Void pickups are skipped, so a request whose earlier booking was cancelled is matched with its
 * newer one.
 */
export const pickupOfSale = (world: World, saleNo: string) =>
  pickups(world).find((pickup) => !isVoid(pickup) && pickup.saleNos.includes(saleNo))

/**
 * The order of `saleNos` is kept, and the first request stands for the pickup where none is asked
 * for. Every number must belong to an existing request.
 */
export const salesIn = (world: World, { saleNos }: Pick<Shipment, 'saleNos'>) =>
  saleNos.map((saleNo) => findSale(world, saleNo)!)
