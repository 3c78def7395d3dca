import { service, store } from '@/framework'
import type { PageResult } from '@/framework/page-result'
import { logFailure } from '@/utils/debug-log'
import { newestRun } from '@/utils/newest-run'
import { unlessDone } from '@/utils/unless-done'

declare module '@/kit/bus' {
  interface BusEvents {
    /** The address book has changed. The id is empty for a new entry, missing for a new default. */
    'address-update': [addressId?: number | '', change?: 'delete']
  }
}

export interface UserAddress {
  addressId: number
  name: string
  cellphone: string
  provinceId: number
  provinceName: string
  cityId: number
  cityName: string
  regionId: number
  regionName: string
  /** The street detail, without province, city and district. */
  address: string
  fullAddress: string
  isDefault: number
  /** "high" or "middle" in a risk area. */
  riskArea?: string
}

/** What the back end reads of a new or changed entry. The ids decide the area. */
export type AddressFields = Pick<
  UserAddress,
  'name' | 'cellphone' | 'provinceId' | 'cityId' | 'regionId' | 'address' | 'isDefault'
>

/** A level without an id was not recognised. */
export interface DetectedAddress {
  name?: string
  mobile?: string
  details?: string
  province?: string
  provinceId?: number
  city?: string
  cityId?: number
  area?: string
  regionId?: number
}

export const CODE_STREET_REFUSED = 700020

/** The keyword matches the consignee's name or phone. */
export const getAddressList = (pageNum: number, keyword: string) =>
  service.postJson<PageResult<UserAddress>>({
    url: '/pym-user/api/auth/user_address/list',
    data: { pageNum, keyword, pageSize: 10 },
    fallback: { list: [], total: 0 },
  })

export const getAddressDetail = (addressId: number | string) =>
  service.postForm<UserAddress>({
    url: '/pym-user/api/auth/user_address/get',
    data: { addressId },
    needsData: true,
  })

export const requestDefaultAddress = () =>
  service.postForm<UserAddress | null>({ url: '/pym-user/api/auth/user_address/default' })

/** Cached in the store's user record, so the cache ends with the login. */
export async function getDefaultAddress(force = false): Promise<UserAddress | undefined> {
  const { myUserId: askedFor, myUserInfo } = store.user
  if (myUserInfo?.address && !force) return myUserInfo.address

  const isNewest = newestRun(store, 'defaultAddress')
  const address = (await requestDefaultAddress()) ?? undefined
  // Without a user at the start, the request has waited for the login.
  const isSameUser = !askedFor || askedFor === store.user.myUserId
  if (isNewest() && isSameUser) store.setMyUserInfo({ ...store.user.myUserInfo, address })
  return address
}

function refreshDefault() {
  getDefaultAddress(true).catch((failure) => logFailure('default address: refresh failed', failure))
}

export const requestAddAddress = (data: AddressFields) =>
  service.postJson({ url: '/pym-user/api/auth/user_address/add', data })

async function isInBook(fields: AddressFields) {
  const { list } = await getAddressList(1, fields.cellphone)
  const keys = ['name', 'cellphone', 'regionId', 'address'] as const
  return list.some((entry) => keys.every((key) => entry[key] === fields[key]))
}

export const addAddress = (data: AddressFields) =>
  requestAddAddress(data)
    .catch(unlessDone(() => isInBook(data)))
    .finally(refreshDefault)

export const requestEditAddress = (data: AddressFields & { addressId: number }) =>
  service.postJson({ url: '/pym-user/api/auth/user_address/update', data })

export const editAddress = (data: AddressFields & { addressId: number }) =>
  requestEditAddress(data).finally(refreshDefault)

export const requestDeleteAddress = (addressId: number) =>
  service.postForm({ url: '/pym-user/api/auth/user_address/remove', data: { addressId } })

export const deleteAddress = (addressId: number) =>
  requestDeleteAddress(addressId).finally(refreshDefault)

/** Saves an order's consignee as a new entry. */
export const copyAddress = (fromAddressId: number) =>
  service.postForm({ url: '/pym-user/api/auth/user_address/copy', data: { fromAddressId } })

export const detectAddress = (address: string) =>
  service.postJson<DetectedAddress>({
    url: '/pym-common/api/auth/address',
    data: { address },
    needsData: true,
  })

/** The recognised names, by their area ids. */
export const matchAddress = (data: Record<'provinceName' | 'cityName' | 'countyName', string>) =>
  service.postForm<Record<number, string>>({
    url: '/pym-user/api/auth/user_address/match_find_id',
    data,
    fallback: {},
  })
