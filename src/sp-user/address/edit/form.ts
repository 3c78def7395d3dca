/*
 * Converts addresses between the stored entry, the form and the request that saves it. `formOf`
 * and `detectedFields` both build their region through `areaFields`, which derives `areaName` from
 * the same levels that it stores, so the two agree. The form holds `isDefault` as a boolean, and
 * `toRequest` turns it back into 1 or 0.
 */
import type { AreaNode, AreaSelection, DetectedAddress, UserAddress } from '@/service/address'

/** A level that the parser did not recognise is an empty record. */
export type AreaInfo = Record<keyof AreaSelection, Partial<AreaNode>>

/** When editing, it also holds the other fields of the loaded entry. */
export interface AddressForm {
  addressId: number | ''
  name: string
  cellphone: string
  address: string
  isDefault: boolean
  areaInfo: AreaInfo
  areaName: string
}

/**
 * Levels without a name drop out: 浙江省 and 杭州市 alone give `浙江省 杭州市`.
 */
export function areaFields({ province = {}, city = {}, area = {} }: Partial<AreaInfo>) {
  const areaName = [province.name, city.name, area.name].filter(Boolean).join(' ')
  return { areaInfo: { province, city, area }, areaName }
}

export const emptyForm = (): AddressForm => ({
  addressId: '',
  name: '',
  cellphone: '',
  address: '',
  isDefault: false,
  ...areaFields({}),
})

/**
 * The entry is spread first, so that the converted fields replace its raw ones.
 */
export const formOf = (entry: UserAddress): AddressForm => ({
  ...entry,
  isDefault: Boolean(entry.isDefault),
  ...areaFields({
    province: { id: entry.provinceId, name: entry.provinceName },
    city: { id: entry.cityId, name: entry.cityName },
    area: { id: entry.regionId, name: entry.regionName },
  }),
})

/**
 * Without an id the name is dropped too, so a level that can't be sent is not shown as chosen.
 */
const level = (id?: number, name?: string) => (id ? { id, name } : {})

export const detectedFields = (found: DetectedAddress) => ({
  name: found.name ?? '',
  cellphone: found.mobile ?? '',
  address: found.details ?? '',
  ...areaFields({
    province: level(found.provinceId, found.province),
    city: level(found.cityId, found.city),
    area: level(found.regionId, found.area),
  }),
})

/**
 * A province alone already fills `areaName`, so this does not prove that there is a district,
 * which `toRequest` requires.
 */
export const isComplete = ({ name, cellphone, areaName, address }: AddressForm) =>
  Boolean(name && cellphone && areaName && address)

/** Call it only for a form with a district. */
export const toRequest = (form: AddressForm) => ({
  ...form,
  provinceId: form.areaInfo.province.id!,
  cityId: form.areaInfo.city.id!,
  regionId: form.areaInfo.area.id!,
  isDefault: form.isDefault ? 1 : 0,
})
