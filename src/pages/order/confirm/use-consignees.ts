/*
 * Holds up to two consignees and reports each change through a callback, which lets the caller
 * price for the new address. Addresses come from the default entry, from the user's choice or from
 * an edit in the address book, and each way ends in the same setter.
 */
import { computed, reactive, ref } from 'vue'
import type { SelectedAddress } from '@/components/address/urls'
import { useLatestLoad } from '@/components/checkout/use-latest-load'
import { getAddressDetail, getDefaultAddress } from '@/service/address'
import type { OverseaData, UserAddress } from '@/service/address'
import { logFailure } from '@/utils/debug-log'

export type Consignees = ReturnType<typeof useConsignees>

/** Follows one consignee's entry of the address book. `onChange` prices for the new address. */
function useConsignee<Address extends { addressId: number }>(onChange: () => unknown) {
  const address = ref<Address | UserAddress>()
  const refetch = useLatestLoad()

  function set(chosen?: Address | UserAddress) {
    // A refetch still under way would otherwise bring back the old address over the one just
    // chosen.
    refetch.cancel()
    address.value = chosen
    onChange()
  }

  function follow(addressId: number, change?: 'delete') {
    // Edits to other entries do not matter: with address 8 in use, an update of 7 neither fetches
    // nor prices.
    if (addressId !== address.value?.addressId) return
    if (change === 'delete') return set(undefined)
    // A failure is logged and resolves with undefined, the same value with which set clears an
    // address.
    const request = () =>
      getAddressDetail(addressId).catch((failure) => void logFailure('address: no detail', failure))
    void refetch.run(request, set)
  }

  return { address, set, follow, isFetching: () => refetch.isRunning }
}

/** The buyer's address or overseas warehouse, and the address of a friend who gets the same. */
export function useConsignees(onChange: { first(): unknown; second(): unknown }) {
  const first = useConsignee<OverseaData>(onChange.first)
  const second = useConsignee<UserAddress>(onChange.second)
  const isLoaded = ref(false)

  return reactive({
    first: first.address,
    second: second.address,
    isLoaded,
    isFetching: computed(() => first.isFetching() || second.isFetching()),

    overseaData: computed(() => {
      // Only a warehouse has a channel, which tells it from an ordinary address.
      const address = first.address.value
      return address && 'channel' in address ? address : undefined
    }),

    async loadDefault() {
      const address = await getDefaultAddress()
      // Set first, so that the address counts as loaded even when there is no default one.
      isLoaded.value = true
      first.set(address)
    },

    select(address: SelectedAddress) {
      if (address.addressType === 'second') second.set(address as UserAddress)
      else first.set(address)
    },

    removeSecond: () => second.set(undefined),

    followUpdate(addressId?: number | '', change?: 'delete') {
      // Buyer and friend may use the same entry, so both are asked.
      if (addressId) for (const consignee of [first, second]) consignee.follow(addressId, change)
    },
  })
}
