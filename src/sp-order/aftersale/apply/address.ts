/*
 * Brings an order or a user's address into the shape in which an application keeps its receiving
 * address.
 */
import type { UserAddress } from '@/service/address'
import type { AftersaleReceiveAddress } from '@/service/aftersale'
import type { OrderDetail } from '@/service/order'

export function addressOfOrder(order: OrderDetail): AftersaleReceiveAddress {
  const { addressId, provinceId, cityId, areaId, receiver, receiverMobile } = order
  // "A/B/C" gives the three names in that order. A missing text or a missing part leaves an empty
  // string instead of undefined.
  const [provinceName = '', cityName = '', areaName = ''] = order.addressDetail?.split('/') ?? []
  return {
    addressId,
    provinceId,
    provinceName,
    cityId,
    cityName,
    areaId,
    areaName,
    name: receiver,
    receiverName: receiver,
    cellphone: receiverMobile,
    receiverPhone: receiverMobile,
    fullAddress: order.addressDetailFull,
    addressDetail: order.addressDetailFull,
  }
}

/**
 * The renamed fields come after the spread, so they win over fields of the same name in the entry.
 */
export const addressOfEntry = (entry: UserAddress): AftersaleReceiveAddress => ({
  ...entry,
  areaId: entry.regionId,
  areaName: entry.regionName,
  receiverName: entry.name,
  receiverPhone: entry.cellphone,
  addressDetail: entry.address,
})
