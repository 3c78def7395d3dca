/*
 * Works out what a pickup costs and makes its freight payable in the app. `freightOf` serves both
 * estimates and booked pickups, since either has the fields of a `Shipment`. `onlineFee` decides
 * what part is due in the app, and the payable registered at the end passes that amount to the
 * payment code.
 */
import { isSettled, KDN_MAX_VALUE, PICK_CHANNEL } from '@/service/pickup/records'
import type { PickupFee } from '@/service/pickup/records'
import { cents, sum, yuan } from '../../money.ts'
import type { World } from '../../world.ts'
import { paidForAll } from '../aftersale/settling.ts'
import { findOrder } from '../orders/book.ts'
import { describeDetail } from '../orders/detail-fields.ts'
import { payables } from '../payment/payables.ts'
import { findPickup, pickups, salesIn } from './book.ts'
import type { Pickup, Shipment } from './book.ts'

/**
 * The first kilogram costs 12 yuan and each further one 2, so 3 kg come to 16.
 */
const FIRST_KG = cents(12)
const FURTHER_KG = cents(2)

/** Half a percent of the declared value, in whole yuan. */
const premiumOf = (declared: number) => cents(Math.ceil(yuan(declared) / 200))

/** One parcel gets one subsidy, however many of its orders are covered. */
function subsidyOf(world: World, shipment: Shipment) {
  const covers = salesIn(world, shipment).map(({ orderNo }) => {
    const { freightInsType, freightStaAmt } = describeDetail(world, findOrder(world, orderNo)!)
    return freightInsType ? cents(freightStaAmt ?? 0) : 0
  })
  // The highest cover counts, not the sum: two orders covered with 8 yuan each give 8. The leading
  // 0 is the result when no order is covered.
  return Math.max(0, ...covers)
}

export function freightOf(world: World, shipment: Shipment): PickupFee {
  // Until the parcel is weighed, each request counts as one kilogram.
  const weight = shipment.weight ?? shipment.saleNos.length
  const premium = premiumOf(shipment.declared)
  const carriage = FIRST_KG + FURTHER_KG * (weight - 1)
  // The subsidy is capped at the carriage, so the buyer always pays the premium. With a carriage
  // of 14 yuan, a premium of 2 and a cover of 20, the subsidy is 14 and the total 2.
  const subsidy = Math.min(carriage, subsidyOf(world, shipment))
  return {
    weight,
    pickChannel: shipment.channel,
    firstWeightAmount: yuan(FIRST_KG),
    continuousWeightAmount: yuan(FURTHER_KG),
    insureFlag: Number(shipment.declared > 0),
    insureAmount: yuan(shipment.declared),
    premiumFee: yuan(premium),
    insuranceAmount: yuan(premium),
    cost: yuan(carriage + premium),
    subsidyFee: yuan(subsidy),
    totalFee: yuan(carriage + premium - subsidy),
  }
}

export const proposedValue = (world: World, shipment: Pick<Shipment, 'saleNos'>) =>
  Math.min(
    cents(KDN_MAX_VALUE),
    sum(salesIn(world, shipment), (sale) => paidForAll(world, sale)),
  )

/** What is paid in the app, in cents. */
export const onlineFee = (world: World, pickup: Pickup) =>
  isSettled(pickup.state) && pickup.channel !== PICK_CHANNEL.SF
    ? cents(freightOf(world, pickup).totalFee!)
    : 0

/**
 * A fee fully covered by the subsidy is 0 and leaves no debt.
 */
export const isUnpaid = (world: World, pickup: Pickup) =>
  !pickup.isPaid && onlineFee(world, pickup) > 0

/** While there are any, the user cannot open a new request. */
export const unpaidPickups = (world: World, uid: number) =>
  pickups(world).filter((pickup) => pickup.uid === uid && isUnpaid(world, pickup))

// A pickup without an online fee yields no payable. One that has been paid is still found, since
// the fee does not depend on `isPaid`, and is reported as paid.
payables.register((world, { number }) => {
  const pickup = number.startsWith('P') ? findPickup(world, number) : undefined
  if (!pickup || !onlineFee(world, pickup)) return
  return {
    uid: pickup.uid,
    title: '上门取件运费',
    items: [number],
    total: onlineFee(world, pickup),
    state: pickup.isPaid ? 'paid' : 'unpaid',
    markPaid: () => void (pickup.isPaid = true),
  }
})
