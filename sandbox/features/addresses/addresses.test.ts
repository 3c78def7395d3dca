/*
 * Tests the address endpoints as user 6022 and checks the results in the book itself. Each test
 * opens its own world, so removals and new defaults don't carry over.
 */
import { expect, it } from 'vitest'
import { createClient } from '../../gateway/test-client.ts'
import { ordersOf } from '../orders/book.ts'
import { addressesOf, findAddress, isInAddressBook } from './book.ts'

/**
 * A valid entry; the tests spread it and override one field to make a single thing wrong.
 */
const entry = {
  name: '许安然',
  cellphone: '10000009265',
  provinceId: 110000,
  cityId: 110100,
  regionId: 110105,
  address: '望京街 9 号',
  isDefault: 1,
}

function open() {
  const { world, send, logIn } = createClient()
  logIn('10000006022')
  const call = (name: string, fields: object) =>
    send(`POST /pym-user/api/auth/user_address/${name}`, fields)
  return { world, call }
}

it('keeps one default, and composes the full address from the ids', () => {
  const { world, call } = open()
  // The province name contradicts provinceId 110000. The expected address follows the ids, so the
  // name that was sent has no effect.
  call('update', { ...entry, addressId: 602202, provinceName: '四川省' })
  expect(addressesOf(world, 6022).filter(({ isDefault }) => isDefault)).toMatchObject([
    { addressId: 602202, fullAddress: '北京市朝阳区望京街 9 号' },
  ])
})

it('refuses an undeliverable street, a mismatched area and the entries of others', () => {
  const { world, call } = open()
  expect(call('add', { ...entry, address: '18 号邮政信箱' }).code).toBe(700020)
  // Region 110105 belongs to city 110100, so city 330100 doesn't fit it.
  expect(call('add', { ...entry, cityId: 330100 }).msg).toContain('所在区域')
  expect(call('remove', { addressId: 602101 }).msg).toContain('不存在')
  expect(findAddress(world, 6022, 602101)).toBeUndefined()
})

it("copies an order's consignee back into the book, once", () => {
  const { world, call } = open()
  // The order keeps its consignee when the entry is removed from the book, which is what makes
  // copying it back possible.
  const { consignee } = ordersOf(world, 6022).find((one) => one.consignee.addressId === 602201)!
  call('remove', { addressId: 602201 })
  expect(isInAddressBook(world, 6022, consignee)).toBe(false)
  expect(call('copy', { fromAddressId: 602201 }).code).toBe(0)
  expect(isInAddressBook(world, 6022, consignee)).toBe(true)
  expect(call('copy', { fromAddressId: 602201 }).msg).toContain('已在地址簿中')
})
