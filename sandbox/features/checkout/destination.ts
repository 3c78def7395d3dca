/*
 * Resolves an address id into the consignee of an order, and notes whether that address belongs to
 * a forwarding warehouse.
 */
import { Refusal } from '../../gateway/call.ts'
import type { Call } from '../../gateway/call.ts'
import { consigneeOf, findAddress } from '../addresses/book.ts'
import { channels } from '../addresses/channels.ts'
import type { Consignee } from '../orders/order.ts'

export interface Destination {
  consignee: Consignee
  /** The consignee is a warehouse that forwards parcels abroad. */
  isOverseas: boolean
}

export function requireDestination(
  { world, account }: Call<unknown>,
  id: number | string,
): Destination {
  // The lookup goes by the account's uid as well as the id, and an address that isn't found ends
  // the request.
  const address = findAddress(world, account.uid, id)
  if (!address) throw new Refusal('收货地址不存在，请重新选择')
  return {
    consignee: consigneeOf(address),
    isOverseas: channels.some(({ warehouse }) => warehouse.addressId === address.addressId),
  }
}
