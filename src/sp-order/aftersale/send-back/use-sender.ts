import { reactive, ref } from 'vue'
import { getAddressDetail, getDefaultAddress } from '@/service/address'
import type { UserAddress } from '@/service/address'
import { newestRun } from '@/utils/newest-run'

/** The entry of the address book from which the parcel is sent. */
export function useSender() {
  const address = ref<UserAddress>()

  function choose(chosen?: UserAddress) {
    newestRun(address, 'load')
    address.value = chosen
  }

  /** Without an id it is the default address. A failure leaves none. */
  async function load(addressId?: number) {
    const isNewest = newestRun(address, 'load')
    const request = addressId ? getAddressDetail(addressId) : getDefaultAddress()
    const found = await request.catch(() => undefined)
    if (isNewest()) address.value = found
  }

  async function update(addressId?: number | '', change?: 'delete') {
    if (!addressId || addressId !== address.value?.addressId) return
    if (change === 'delete') choose(undefined)
    else await load(addressId)
  }

  return reactive({ address, choose, load, update })
}
