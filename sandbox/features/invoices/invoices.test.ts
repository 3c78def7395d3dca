/*
 * Checks invoicing through the gateway and the order book together: applying, merging, cancelling,
 * and the automatic request on receipt. Each test starts with a new shopper, and the helpers read
 * that shopper's world anew on each call, so they see what earlier steps changed.
 */
import { beforeEach, expect, it } from 'vitest'
import { home, startShopping } from '../../gateway/test-shopper.ts'
import { markPaid, markReceived, markShipped, ordersOf, refundOrder } from '../orders/book.ts'
import { describeOrder } from '../orders/describe.ts'
import { canInvoice, invoices } from './book.ts'
import { companies } from './samples.ts'

const app = '/pym-order-app/api/auth'
const title = { ...companies[0], riseType: 2, receiveEmail: 'a@example.com', addressId: home }

let shopper: ReturnType<typeof startShopping>

// The void keeps the arrow function from returning the shopper, as Vitest treats a function
// returned from beforeEach as a cleanup step.
beforeEach(() => void (shopper = startShopping()))

const apply = (fields: object) =>
  shopper.send(`POST ${app}/order/invoice/apply`, { ...title, ...fields })
const openOrders = () =>
  ordersOf(shopper.world, 6022).filter((one) => canInvoice(shopper.world, one))
const ownInvoices = () => invoices(shopper.world).filter((one) => one.title.uid === 6022)

it('makes its samples even after their addresses were deleted', () => {
  // A world with an empty address list still has to yield complete sample titles.
  expect(invoices({ addresses: [] })[0]!.title.address.name).toBe('阿岚')
})

it('invoices an order once, less its refunds, and frees it on cancellation', () => {
  const order = openOrders()[0]!
  const { orderNo } = order
  refundOrder(shopper.world, order, 500)
  // The refused attempt must leave no invoice behind, or the valid one after it would be turned
  // down as a duplicate.
  expect(apply({ orderNo, riseName: '' }).msg).toBe('请填写发票抬头')
  apply({ orderNo })
  expect(apply({ orderNo }).msg).toContain('已申请发票')
  expect(ownInvoices()).toMatchObject([{ parts: [{ orderNo, amount: order.total - 500 }] }])
  expect(describeOrder(shopper.world, order).haveInvoice).toBe(1)

  shopper.send(`GET ${app}/order/invoice/cancel`, { orderNo })
  expect(describeOrder(shopper.world, order)).toMatchObject({ isInvoice: 1, haveInvoice: 0 })
})

// The sizes are the number of orders in each resulting invoice: merged, one invoice holds two;
// otherwise two invoices hold one each.
it.each([
  [true, [2]],
  [false, [1, 1]],
])('makes requests for a batch with isMerge %s', (isMerge, sizes) => {
  const [first, second] = openOrders()
  apply({ orderList: [first!.orderNo, second!.orderNo], isMerge })
  expect(ownInvoices().map(({ parts }) => parts.length)).toEqual(sizes)
})

it('turns the title of a new order into a request on receipt', () => {
  const { send, request, world } = shopper
  const invoiceId = send(`POST ${app}/invoice/info/save_update`, title).data
  const order = shopper.order({
    ...request(102401),
    totalAmt: 239,
    invoiceSwitch: 2,
    invoiceId,
  })[0]!
  markPaid(world, order)
  markShipped(world, order)
  // Paying and shipping must not open the request yet; only receipt does.
  expect(ownInvoices()).toEqual([])
  markReceived(world, order)
  expect(ownInvoices()).toMatchObject([{ state: '待开具', parts: [{ orderNo: order.orderNo }] }])
})
