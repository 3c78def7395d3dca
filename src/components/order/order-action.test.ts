/*
 * Runs the order actions from start to end: a test prepares the back end's answers, starts an
 * action on the opened dispatcher, taps the dialogs' buttons by their text, and then checks the
 * requests sent, the pages opened and the order events heard. Events reach `heard` through the
 * bus. The spy is cleared and the dispatcher opened anew before each test, so the counts and
 * addresses belong to that test alone.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import {
  addresses,
  answer,
  dialog,
  elements,
  holdAnswer,
  logIn,
  networkError,
  openPage,
  refusal,
  sent,
  sentData,
  settle,
  tap,
  toast,
} from '@tests/support'
import { orderOf } from '@tests/support/fixtures/orders'
import { bus } from '@/kit/bus'
import { push } from '@/kit/pages/stack'
import type { OrderDetail } from '@/service/order'
import OrderAction from './order-action.vue'
import { readDay, writeDay } from './order-action/calendar-days'

const heard = vi.fn()
/**
 * An event with a tag concerns one order and reads as "cancel A"; one without a tag asks for a
 * general reload and reads as "all".
 */
const events = () =>
  heard.mock.calls.map(([order, tag]) => (tag ? `${tag} ${order.orderNo}` : 'all'))

let dispatcher: InstanceType<typeof OrderAction>

/**
 * The action's promise is not awaited, since the flow may be waiting for a tap that the test has
 * yet to make. Settling lets it get as far as its first dialog or held request.
 */
async function show(action: string, order: OrderDetail) {
  void dispatcher.show(action, order)
  await settle()
}

beforeEach(async () => {
  await logIn()
  heard.mockClear()
  bus.on('event-order-update', heard)
  dispatcher = await openPage(OrderAction)
})

afterEach(() => bus.off('event-order-update', heard))

describe('cancelling', () => {
  const cancelled = () => sentData('/trade/order/cancel')

  // State 10 takes the refund path: a reason, the refund question, then the back end's warning.
  // Success gives two events, one from the request and one from the general reload after it; a
  // lost answer skips both and leaves "unanswered".
  test.each([
    ['reloads the lists when the request has ended', {}, ['cancel A', 'all']],
    ['keeps its place in them when the answer is lost', networkError, ['unanswered A']],
  ])('a paid order %s', async (_, outcome, heardOf) => {
    answer('/cancel_order/valid', '抽奖机会将被收回')
    const release = holdAnswer('/trade/order/cancel')
    await show('cancel', orderOf('A', 10))
    await tap('不想买了')
    await tap('确认取消')
    expect(dialog()?.content).toBe('抽奖机会将被收回')
    // The same button text answers two questions in turn; this tap accepts the warning and only
    // now is the cancellation sent.
    await tap('确认取消')
    // The answer is still held, so an event here would make the lists reload before the order has
    // changed.
    expect(events()).toEqual([])
    await release(outcome)
    expect(cancelled()).toEqual([{ orderNo: 'A', reason: '不想买了', fullDiscountCancelType: 1 }])
    expect(events()).toEqual(heardOf)
  })

  // Only a refusal proves that no payment was started, and the order is then cancelled without
  // another question. The dead network and the code 250 leave that open, so no cancellation may be
  // sent.
  test.each([
    ['a refusal', refusal('未发起过支付'), 1, '操作成功'],
    ['a dead network', networkError, 0, '当前网络不给力 >_<'],
    ['a busy gateway', refusal('', 250), 0, '操作太频繁'],
  ])('an unpaid order, when the payment check meets %s', async (_, failure, requests, message) => {
    answer('/confirm_cancel', failure)
    await show('cancel', orderOf('A', 0))
    await tap('不想买了')
    expect(cancelled()).toHaveLength(requests)
    expect(toast()).toBe(message)
  })

  // The payment check is left to succeed, which counts as a started payment. Declining then sends
  // the state correction, and the reload has to follow even though that request fails.
  test('keeping an order whose payment was started corrects its state', async () => {
    answer('/correct_order_state', networkError)
    await show('cancel', orderOf('A', 0))
    await tap('不想买了')
    await tap('点错了')
    expect([cancelled(), sentData('/correct_order_state')]).toEqual([[], [{ orderNo: 'A' }]])
    expect(events()).toContain('all')
  })

  // The order number in the precheck's answer widens the scope to 2, and `freeShippingId` 5
  // becomes the campaign's `activityId`. With `joinFreebie` set, the question about the gift
  // replaces the two about the refund.
  test('the precheck widens the cancellation and leads back to its campaign', async () => {
    answer('/precheck', {
      promptType: 1,
      promptContent: '一并取消',
      orderNo: 'A',
      freeShippingId: 5,
    })
    await show('cancel', orderOf('A', 10, { cancelPrecheckFlag: 1, joinFreebie: 1 }))
    await tap('全部取消')
    await tap('下错单，重拍')
    expect(dialog()?.content).toContain('赠品将回收')
    await tap('确认取消')
    expect(cancelled()).toMatchObject([{ fullDiscountCancelType: 2 }])
    expect(addresses().at(-1)).toBe('/sp-marketing/max-out/index?activityId=5')
  })

  test('a shipped gift is cancelled without a reason', async () => {
    await show('cancel', orderOf('A', 20, { fromType: 4 }))
    await tap('确认取消')
    expect(cancelled()).toMatchObject([{ orderNo: 'A', reason: '' }])
  })

  // B is restored while A still waits for its precheck. The dialogs that follow must act on A, so
  // a flow may not read its order from state shared with the next one.
  test('a slow flow keeps its own order when another one starts', async () => {
    const release = holdAnswer('/precheck')
    await show('cancel', orderOf('A', 10, { cancelPrecheckFlag: 1 }))
    await show('restore', orderOf('B', -1))
    await release({})
    await tap('不想买了')
    await tap('确认取消')
    expect(cancelled()).toMatchObject([{ orderNo: 'A' }])
  })
})

// In the last row the tap declines the question, so the request is never sent and nothing is
// announced, whatever answer was prepared.
test.each([
  ['cancel', '不想买了', refusal('当前订单状态不可取消'), ['outdated A']],
  ['cancel', '不想买了', networkError, ['unanswered A']],
  ['confirm', '确认收货', refusal('订单不在待收货状态'), ['outdated A']],
  ['del', '取消', networkError, []],
])(
  '"%s" and "%s" have the order read again after a failure',
  async (action, name, failure, heardOf) => {
    answer('/confirm_cancel', refusal('未发起过支付'))
    answer(/order\/(cancel|submit_receiving|remove)$/, failure)
    // State 0, together with the refused payment check, lets the cancellation go out right after
    // the reason is picked.
    await show(action, orderOf('A', action === 'cancel' ? 0 : 20))
    await tap(name)
    expect(events()).toEqual(heardOf)
  },
)

// After a lost answer the user can submit again from the same popup; a refusal makes another try
// pointless, so the popup goes.
test('the receipt confirmation stays open after a lost answer, and closes after a refusal', async () => {
  answer('/submit_receiving', networkError)
  await show('confirm', orderOf('A', 20))
  await tap('确认收货')
  answer('/submit_receiving', refusal('订单已完成'))
  await settle(1000)
  await tap('确认收货')
  expect(events()).toEqual(['unanswered A', 'outdated A'])
  expect(elements('[role=dialog]')).toHaveLength(0)
})

// The number M9 and the time 5 come from the merge answer, while the amount 118 is the order's
// own.
test('a promotion order is merged before it is paid', async () => {
  answer('/merge_order', { mainOrderNo: 'M9', autoCancelTime: 5 })
  await show('pay', orderOf('A', 0, { proProducts: [{ productImg: '' }] }))
  expect(addresses().at(-1)).toContain('mainOrderNo=M9&totalAmt=118&autoCancelTimestamp=5')
})

// Each row holds the request after which its flow would open a page, and the user moves on before
// the answer arrives.
test.each([
  ['pay', '/merge_order', { mainOrderNo: 'M9' }],
  ['again', '/shopping_cart/batch/add', [1]],
  ['apply_after_sale', '/transfer_order', null],
])('"%s" opens no page once the user has left', async (action, request, result) => {
  const release = holdAnswer(request)
  await show(action, orderOf('A', 0, { proProducts: [{ productImg: '' }] }))
  await push('/pages/order/list')
  const left = addresses()
  await release(result)
  // Shows that the flow did reach its request, so the unchanged addresses are not due to an
  // earlier stop.
  expect(sent(request)).toHaveLength(1)
  expect(addresses()).toEqual(left)
})

describe('applying for after-sale', () => {
  // The same `stationDifferNo` serves as an order number for type 1 and as an after-sale number
  // for type 2.
  test.each([
    [1, '/pages/order/detail?orderNo=F'],
    [2, '/sp-order/aftersale/detail?saleNo=F'],
  ])('leads to an unpaid transfer fee of type %i', async (stationDifferType, address) => {
    answer('/transfer_order', { stationDifferNo: 'F', stationDifferType })
    await show('apply_after_sale', orderOf('A', 30))
    await tap('前往支付')
    expect(addresses().at(-1)).toBe(address)
  })

  // Pickups are checked before transfer fees, so one unpaid pickup is enough to keep the second
  // request from being sent. The first number in the list is the one opened.
  test('leads to an unpaid pickup first', async () => {
    answer('/order_pickup', ['P1', 'P2'])
    await show('apply_after_sale', orderOf('A', 30))
    await tap('去支付')
    expect(addresses().at(-1)).toBe('/sp-order/pickup/detail?pickNo=P1')
    expect(sent('/transfer_order')).toEqual([])
  })

  test('tells why the pickup check has failed', async () => {
    answer('/order_pickup', refusal('系统繁忙'))
    await show('apply_after_sale', orderOf('A', 30))
    // The single address is the page that the dispatcher was opened on.
    expect([toast(), addresses().length]).toEqual(['系统繁忙', 1])
  })
})

// Only the first three numbers are replaced, so the separators and a trailing "00:00:00" have to
// survive the round trip.
test.each(['2030-05-01', '2030/05/01', '2030-05-01 00:00:00'])(
  'a day keeps the form of %s',
  (day) => {
    expect(writeDay(readDay(day), day)).toBe(day)
  },
)
