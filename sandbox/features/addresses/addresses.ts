/*
 * Serves a user's address book: search, read, add, update, remove, and copy back from an order.
 * ownAddress finds an entry among the caller's own, and checkedEntry validates the fields sent and
 * picks those to store. Only then do saveEntry and removeEntry change the book, so a refused
 * request leaves it as it was.
 */
import type {
  requestAddAddress,
  AddressFields,
  copyAddress,
  requestDeleteAddress,
  requestEditAddress,
  getAddressDetail,
  getAddressList,
  requestDefaultAddress,
} from '@/service/address'
import { isPhone } from '@/utils/account-rules'
import { Refusal } from '../../gateway/call.ts'
import type { Answer, Call, Endpoints } from '../../gateway/call.ts'
import { pageOf } from '../../gateway/paging.ts'
import type { Paging } from '../../gateway/paging.ts'
import { ordersOf } from '../orders/book.ts'
import { districts, findDistrict } from './areas.ts'
import { addressesOf, isInAddressBook, removeEntry, saveEntry } from './book.ts'

type IdCall = Call<{ addressId: number | string }>

/** Couriers don't deliver to a post-office box. */
export const REFUSED_STREET = '邮政信箱'

/**
 * Searches only the caller's entries, so the id of another user's address is refused just like an
 * unknown one. The id may come as text: "602201" and 602201 find the same entry.
 */
function ownAddress({ world, account, fields }: IdCall) {
  const id = Number(fields.addressId)
  const address = addressesOf(world, account.uid).find(({ addressId }) => addressId === id)
  if (!address) throw new Refusal('地址不存在或已删除')
  return address
}

/**
 * Throws at the first problem found. The result is a new object with the uid taken from the
 * account, so other fields that were sent, such as provinceName, are dropped.
 */
function checkedEntry({ account, fields }: Call<AddressFields>) {
  const { cellphone, provinceId, cityId, regionId, isDefault } = fields
  const [name, address] = [fields.name?.trim(), fields.address?.trim()]
  const district = findDistrict(regionId)
  if (!name) throw new Refusal('请填写收件人')
  if (!isPhone(cellphone)) throw new Refusal('请输入正确的手机号码')
  // A region determines its city and province, so the other two ids serve only as a cross-check.
  // Region 110105 sent with city 330100 is refused.
  if (!district || district.city.id !== cityId || district.province.id !== provinceId)
    throw new Refusal('所在区域有误，请重新选择')
  // The length is taken after trimming: 50 characters pass, 51 don't. The code 700020 sets this
  // refusal apart from the others here.
  if (!address || address.length > 50 || address.includes(REFUSED_STREET))
    throw new Refusal('详细地址无法配送，请填写街道和门牌号', 700020)
  return { uid: account.uid, name, cellphone, regionId, address, isDefault: isDefault ? 1 : 0 }
}

export const endpoints: Endpoints = {
  'POST /pym-user/api/auth/user_address/list'({
    world,
    account,
    fields,
  }: Call<Paging & { keyword?: string }>): Answer<typeof getAddressList> {
    const keyword = fields.keyword?.trim() ?? ''
    // A part of the name or phone number is enough: "9265" finds 10000009265. Filtering comes
    // before paging, so that pages are cut from the matches.
    const found = addressesOf(world, account.uid).filter(
      ({ name, cellphone }) => name.includes(keyword) || cellphone.includes(keyword),
    )
    return pageOf(found, fields)
  },

  'POST /pym-user/api/auth/user_address/get': (call: IdCall): Answer<typeof getAddressDetail> =>
    ownAddress(call),

  'POST /pym-user/api/auth/user_address/default': ({
    world,
    account,
  }: Call): Answer<typeof requestDefaultAddress> =>
    addressesOf(world, account.uid).find(({ isDefault }) => isDefault) ?? null,

  'POST /pym-user/api/auth/user_address/add': (
    call: Call<AddressFields>,
  ): Answer<typeof requestAddAddress> => saveEntry(call.world, checkedEntry(call)),

  'POST /pym-user/api/auth/user_address/update': (
    call: Call<AddressFields & { addressId: number }>,
  ): Answer<typeof requestEditAddress> =>
    saveEntry(call.world, checkedEntry(call), ownAddress(call).addressId),

  'POST /pym-user/api/auth/user_address/remove': (
    call: IdCall,
  ): Answer<typeof requestDeleteAddress> => removeEntry(call.world, ownAddress(call).addressId),

  'POST /pym-user/api/auth/user_address/copy'({
    world,
    account: { uid },
    fields,
  }: Call<{ fromAddressId: string }>): Answer<typeof copyAddress> {
    // Orders keep the addressId of their consignee, so the details can be found after the entry
    // has left the book. Several orders may share the id, so all their consignees are collected.
    const consignees = ordersOf(world, uid)
      .map(({ consignee }) => consignee)
      .filter(({ addressId }) => addressId === Number(fields.fromAddressId))
    // Takes the first consignee that the book lacks. If there is none, the length tells whether
    // the id was found in orders at all, which decides the message.
    const missing = consignees.find((consignee) => !isInAddressBook(world, uid, consignee))
    if (!missing) throw new Refusal(consignees.length ? '该地址已在地址簿中' : '地址不存在')
    const { name, cellphone, cityName, regionName, address } = missing
    // The region id is looked up by name. The city must match too, because districts of different
    // cities can share a name. The assertion relies on an order's names being in districts.
    const { region } = districts.find(
      ({ city, region }) => city.name === cityName && region.name === regionName,
    )!
    // Without an addressId this adds a new entry, and isDefault 0 keeps it from becoming the
    // default.
    saveEntry(world, { uid, name, cellphone, regionId: region.id, address, isDefault: 0 })
  },
}
