import type { OrderSummary } from '@/components/address/urls'

/** A `UserAddress`, an `OverseaData`, or an order's consignee with its `id`. */
export interface ShownAddress {
  id?: number
  name?: string
  cellphone?: string
  fullAddress?: string
  channel?: string
}

/** The fields of an order's detail that the consignee block reads. */
export interface AddressedOrder extends OrderSummary {
  state: number
  addressId?: number
  userAddressExist?: boolean
  takeAlongBuyCheck?: number
  overseaPackageState?: number
  overseaPackageUserUnbindHint?: string
}
