/*
 * Holds the address that a purchase is sent to, starting with the one that `getDefaultAddress`
 * brings.
 */
import { reactive } from 'vue'
import { getDefaultAddress } from '@/service/address'
import type { UserAddress } from '@/service/address'
import { logFailure } from '@/utils/debug-log'

/** The default address, until the user chooses another. Edits in the address book aren't followed. */
export function useConsignee() {
  const consignee = reactive({
    address: undefined as UserAddress | undefined,
    isLoading: true,
    isDefault: true,
    select,
  })

  function select(address: UserAddress) {
    // Picking the current address again leaves `isDefault` as it is.
    if (address.addressId === consignee.address?.addressId) return
    Object.assign(consignee, { address, isDefault: false })
  }

  // `??=` keeps an address that the user picked while the default was loading. A failure is only
  // logged, so the user can still pick one.
  getDefaultAddress()
    .then((address) => (consignee.address ??= address))
    .catch((failure) => logFailure('half-screen purchase: no default address', failure))
    .finally(() => (consignee.isLoading = false))

  return consignee
}
