/*
 * Turns address book entries and the fixed return address into the shape that pickups use, and
 * compares two such addresses.
 */
import type { PickupAddress } from '@/service/pickup/records'
import type { World } from '../../world.ts'
import { addressesOf } from '../addresses/book.ts'
import { RETURN_ADDRESS } from '../aftersale/sale.ts'

type Place = typeof RETURN_ADDRESS & { riskArea?: string }

const toPickupAddress = (place: Place): PickupAddress => ({
  personName: place.name,
  personMobile: place.cellphone,
  provinceName: place.provinceName,
  cityName: place.cityName,
  areaName: place.regionName,
  addressDetail: place.address,
  riskArea: place.riskArea,
})

export const receiver = toPickupAddress(RETURN_ADDRESS)

export function defaultSender(world: World, uid: number): PickupAddress {
  const [address] = addressesOf(world, uid)
  // Without any address the result is an empty object, which `book` later refuses for its missing
  // phone and street.
  return address ? toPickupAddress(address) : {}
}

/**
 * Name, phone, province and city do not count in this comparison.
 */
export const isSamePlace = (one: PickupAddress, other: PickupAddress) =>
  one.areaName === other.areaName && one.addressDetail === other.addressDetail
