/*
 * Exercises the address list as opened from an order page: choosing, managing and deleting
 * entries, changing an order's address and picking an overseas warehouse. `open` puts a bare page
 * with an `onSelectAddress` spy beneath the list, so a choice shows in the spy's calls and the
 * return in `addresses()`. The overseas tests start from `switchChannel`, which leaves the detail
 * of the newly chosen warehouse pending until `release` is called.
 */
import { expect, test, vi } from 'vitest'
import { addressListUrl } from '@/components/address/urls'
import type { AddressListQuery } from '@/components/address/urls'
import { bus } from '@/kit/bus'
import {
  addresses,
  answer,
  answerOnce,
  element,
  elements,
  field,
  fill,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sentData,
  settle,
  tap,
  text,
  toast,
} from '@tests/support'
import { userAddress } from '@tests/support/fixtures/address'
import List from '../list.vue'

/**
 * The `&`, `#` and space would break the list's URL if the order were not encoded in it.
 */
const order = { orderNo: 'Q1', receiver: '林木', addressDetailFull: 'A&B 座 #3', addressModify: 2 }

async function open(query: AddressListQuery) {
  const onSelectAddress = vi.fn()
  logIn()
  answer('/user_address/list', { list: [userAddress(1), userAddress(2)], total: 2 })
  await openPage({ render: () => null, methods: { onSelectAddress } }, '/pages/order/confirm')
  const page = await openPage(List, addressListUrl(query))
  return { page, onSelectAddress }
}

test('hands back any entry but the one in use, and not on a tap on its manage row', async () => {
  const { onSelectAddress } = await open({
    type: 'select',
    addressType: 'second',
    selectedAddrId: 1,
  })
  // Entry 1 is the selected one, so this tap must not hand it back.
  await tap(/收件人1/)
  await tap('管理')
  await tap('默认地址')
  expect(sentData('/update')).toMatchObject([{ addressId: 2, isDefault: 1 }])
  // One load on opening and one after the update.
  expect(sentData('/user_address/list')).toHaveLength(2)
  expect(onSelectAddress).not.toHaveBeenCalled()

  await tap(/收件人2/)
  expect(onSelectAddress).toHaveBeenCalledWith({ ...userAddress(2), addressType: 'second' })
  expect(addresses()).toEqual(['/pages/order/confirm'])
})

test('after a lost deletion, a second try hits the same entry; a refusal shows the list anew', async () => {
  await open({})
  await tap('管理')
  // From here on the back end no longer has entry 2, while the page still shows it, as after a
  // deletion whose answer was lost.
  answer('/user_address/list', { list: [userAddress(1)], total: 1 })
  // The lost answer leaves both rows in place, so the next round hits entry 2 again. The refusal
  // makes the page reload, which leaves one row.
  for (const [outcome, count] of [
    [networkError, 2],
    [refusal('地址不存在'), 1],
  ] as const) {
    answer('/user_address/remove', outcome)
    await tap('删除')
    // The confirm button of the dialog has the same label as the button in the list.
    await tap('删除')
    expect(elements('.address-entry')).toHaveLength(count)
    await settle(1000)
  }
  expect(sentData('/user_address/remove')).toEqual([{ addressId: '2' }, { addressId: '2' }])
})

// Prompt 3 asks a further question, and its answers send 1 or 2. Prompt 1 goes straight on without
// an `addressEditType`.
test.each([
  [1, undefined, undefined],
  [3, '仅修改当前品', 1],
  [3, '同时修改', 2],
])('changes an order after prompt %i and %s', async (promptType, choice, addressEditType) => {
  await open({ type: 'select', order, buyBrandInfo: { promptType, promptContent: '主品' } })
  const emit = vi.spyOn(bus, 'emit')
  await tap(/收件人2/)
  // The `s` flag lets `.*` run across line breaks between the address and the remaining chances.
  expect(text('.address-order-change')).toMatch(/A&B 座 #3.*还剩 1 次机会/s)
  await tap('确认修改')
  if (choice) await tap(choice)
  // `toEqual` ignores undefined properties, so the first case also passes when the request has no
  // `addressEditType`.
  expect(sentData('/edit_address')).toEqual([{ addressId: 2, orderNo: 'Q1', addressEditType }])
  expect(emit).toHaveBeenCalledWith('event-order-update', order, 'changeAddress')
  await tap('确认')
  expect(addresses()).toEqual(['/pages/order/confirm'])
})

const channel = (code: string) => ({
  overseaPackageChannel: code,
  overseaPackageChannelName: `${code}仓`,
})
const detail = (code: string, overseaPackageChannelAddressId: number) => ({
  ...channel(code),
  overseaPackageChannelAddressId,
  overseaContactPhone: '123',
})
const area = { id: 1, overseaArea: '英国', overseaChannelList: [channel('B'), channel('A')] }

async function switchChannel() {
  // Serves just the first request, for A. The one for B is held back below.
  answerOnce('_channel/detail', detail('A', 901))
  const overseaData = { area, channel: 'A', channelName: 'A仓', addressId: 901 }
  const opened = await open({ type: 'select', overseaPackageSupport: 1, overseaData })
  const release = holdAnswer('_channel/detail')
  await tap('A仓')
  await tap('确定')
  return { ...opened, release }
}

test.each([
  ['is slow', detail('B', 902)],
  ['fails', refusal('稍后再试')],
])("confirming waits for the new warehouse's detail when it %s", async (_, firstAnswer) => {
  const { onSelectAddress, release } = await switchChannel()
  // Used when the held request fails and confirming asks for the detail again.
  answer('_channel/detail', detail('B', 902))
  // Typed while the detail is pending, so the number must survive the `123` that the detail
  // brings.
  await fill({ 请输入手机号码: '+44-20#1' })
  await tap('确认')
  expect(onSelectAddress).not.toHaveBeenCalled()
  await release(firstAnswer)
  expect(onSelectAddress.mock.calls).toEqual([
    [{ area, channel: 'B', channelName: 'B仓', addressId: 902, overseaContactPhone: '+44-20#1' }],
  ])
})

test('a region with two channels clears the channel, and its late detail is ignored', async () => {
  const { page, release } = await switchChannel()
  page.onSelectArea({ ...area, id: 2 })
  await settle()
  // The detail of B arrives when no channel is chosen any more, so its phone number must not fill
  // the field.
  await release(detail('B', 902))
  expect(field('请输入手机号码')).toMatchObject({ value: '', disabled: true })
  await tap('确认', element('.oversea-logistics'))
  expect(toast()).toBe('请选择集运仓')
})
