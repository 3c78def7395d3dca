/*
 * Mounts the consignee block with an address and an order, and checks which buttons it offers and
 * what they lead to: a page, a request or an event for the parent. The order's state and the
 * precheck's answer decide between these outcomes, so the cases vary those two.
 */
import { expect, test } from 'vitest'
import { parseQuery } from '@/kit/pages/address'
import {
  addresses,
  answer,
  buttons,
  dialog,
  logIn,
  mount,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import OrderAddress from './order-address.vue'

const address = { id: 5, name: '林木', cellphone: '100', fullAddress: '文三路' }
const order = { orderNo: 'Q1', state: 10, addressId: 5, userAddressExist: false }
const takeAlong = { ...order, takeAlongBuyCheck: 1 }

function show(props: object) {
  logIn()
  return mount(OrderAddress, { props: { address, canSelect: true, ...props } })
}

/**
 * Mounting opens no page, so the first address is the one that the tap has opened.
 */
const openedQuery = () => parseQuery(addresses()[0]!.split('?')[1]!)

// An order in state 10 may still change its address. In state 30 the consignee can only be added
// to the address book, and an order whose address is already there offers nothing.
test.each([
  [{ overseaPackageSupport: 1, address: undefined }, ['请添加收货地址', '切换海外']],
  [{ showBtn: true }, ['修改']],
  [{ orderDetail: order }, ['修改']],
  [{ orderDetail: { ...order, state: 30 } }, ['添加地址']],
  [{ orderDetail: { ...order, state: 30, userAddressExist: true }, canSelect: false }, []],
])('with %o it offers %o', (props, offered) => {
  expect(buttons(show(props).root)).toEqual(offered)
})

test("opens the address book with the order and its precheck's answer", async () => {
  answer('/edit_address_precheck', { promptType: 3 })
  show({ orderDetail: takeAlong })
  await tap('修改')
  // The order and the precheck's answer travel as JSON text, and the id 5 arrives as a string,
  // since a query holds only text.
  expect(openedQuery()).toMatchObject({
    type: 'select',
    selectedAddrId: '5',
    order: '{"orderNo":"Q1"}',
    buyBrandInfo: '{"promptType":3}',
  })
})

// With type 2 the choice is made among the addresses in the answer. Confirming without a pick only
// shows a toast; after the pick, the order is changed by request and the address book never opens.
test('a forced choice needs a picked address, and changes the order itself', async () => {
  const main = { addressId: 8, addressDetailFull: '青石巷', receiver: '林建平', mobile: '101' }
  answer('/edit_address_precheck', { promptType: 2, selectAddressList: [main] })
  const { emitted } = show({ orderDetail: takeAlong })
  await tap('修改')
  await tap('确认修改')
  expect(toast()).toBe('请选择地址')
  await tap(/青石巷/)
  await settle(1000)
  await tap('确认修改')
  expect(sentData('/edit_address')).toEqual([{ addressId: 8, orderNo: 'Q1' }])
  expect(emitted).toEqual([['changeAddress']])
  expect(addresses()).toEqual([])
})

test("saves a shipped order's consignee into the book", async () => {
  const { emitted } = show({ orderDetail: { ...order, state: 20 } })
  await tap('添加地址')
  expect(sentData('/copy')).toEqual([{ fromAddressId: '5' }])
  expect(emitted).toEqual([['refresh']])
  expect(dialog()?.content).toContain('地址保存成功')
})
