/*
 * Keeps the table of booked pickups and answers one query on it: the pick numbers of the calling
 * account's own pickups that are still unpaid, as a bare list.
 */
import type { queryPickupCount } from '@/service/aftersale'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { table } from '../../world.ts'

/** The booked door-to-door pickups of return parcels. */
export const pickups = table(
  'pickups',
  (): { uid: number; pickNo: string; isUnpaid: boolean }[] => [],
)

export const endpoints: Endpoints = {
  'GET /pym-order-app/api/auth/after_sale/order_pickup': ({
    world,
    account,
  }: Call): Answer<typeof queryPickupCount> =>
    pickups(world)
      .filter(({ uid, isUnpaid }) => uid === account.uid && isUnpaid)
      .map(({ pickNo }) => pickNo),
}
