import type { UserAddress } from '@/service/address'
import { table } from '../../world.ts'
import type { World } from '../../world.ts'
import type { Consignee } from '../orders/order.ts'
import { findDistrict } from './areas.ts'
import { channels } from './channels.ts'
import { riskAreas, sampleEntries } from './samples.ts'
import type { Entry } from './samples.ts'

const entries = table('addresses', sampleEntries)

const lastId = table('lastAddressId', () => ({ value: 9_000_000 }))

const entriesOf = (world: World, uid: number) => entries(world).filter((entry) => entry.uid === uid)

/** A municipality is named once. */
export const fullAddressOf = (place: Omit<Consignee, 'addressId' | 'name' | 'cellphone'>) =>
  [...new Set([place.provinceName, place.cityName]), place.regionName, place.address].join('')

function toAddress(entry: Omit<Entry, 'uid'>): UserAddress {
  const { addressId, name, cellphone, regionId, address, isDefault } = entry
  const { province, city, region } = findDistrict(regionId)!
  const place = {
    provinceId: province.id,
    provinceName: province.name,
    cityId: city.id,
    cityName: city.name,
    regionId,
    regionName: region.name,
    address,
  }
  const riskArea = riskAreas[regionId] ?? ''
  return {
    addressId,
    name,
    cellphone,
    ...place,
    fullAddress: fullAddressOf(place),
    isDefault,
    riskArea,
  }
}

/** The default comes first, then the newest. */
export const addressesOf = (world: World, uid: number): UserAddress[] =>
  entriesOf(world, uid)
    .sort((one, other) => other.isDefault - one.isDefault)
    .map(toAddress)

const warehouses = channels.map(({ name, warehouse }) =>
  toAddress({ ...warehouse, name, isDefault: 0 }),
)

/** Where this user may have an order sent: an entry of their book, or an overseas warehouse. */
export const findAddress = (world: World, uid: number, addressId: number | string) =>
  [...addressesOf(world, uid), ...warehouses].find((one) => one.addressId === Number(addressId))

/** For other samples, which are made on first use: by then the user may have deleted the entry. */
export function sampleAddress(world: World, addressId: number) {
  const entry = sampleEntries(world).find((one) => one.addressId === addressId)
  return entry ? toAddress(entry) : warehouses.find((one) => one.addressId === addressId)
}

/** The copy that an order keeps. */
export function consigneeOf(from: Consignee): Consignee {
  const { addressId, name, cellphone, provinceName, cityName, regionName, address } = from
  return { addressId, name, cellphone, provinceName, cityName, regionName, address }
}

/** Compares the content, because the entry may have been edited since the order. */
export const isInAddressBook = (world: World, uid: number, consignee: Consignee) =>
  [...addressesOf(world, uid), ...warehouses].some(
    ({ name, cellphone, fullAddress }) =>
      name === consignee.name &&
      cellphone === consignee.cellphone &&
      fullAddress === fullAddressOf(consignee),
  )

/** Adds the entry when it has no id. */
export function saveEntry(world: World, fields: Omit<Entry, 'addressId'>, addressId?: number) {
  const own = entriesOf(world, fields.uid)
  if (fields.isDefault) for (const entry of own) entry.isDefault = 0
  const known = own.find((entry) => entry.addressId === addressId)
  if (known) Object.assign(known, fields)
  else entries(world).unshift({ ...fields, addressId: ++lastId(world).value })
}

export function removeEntry(world: World, addressId: number) {
  const index = entries(world).findIndex((entry) => entry.addressId === addressId)
  entries(world).splice(index, 1)
}
