/*
 * Pins down which actions an order offers in each state and how a promotion order is combined with
 * its child orders. The action tests compare keys only; the others run one promotion fixture
 * through `completeOrder`, as a whole and as a child view.
 */
import { expect, test } from 'vitest'
import { orderOf } from '@tests/support/fixtures/orders'
import { getOrderActions, getPromotionOrderActions } from '.'
import type { OrderDetail } from '.'
import { completeOrder } from './complete-order'

/**
 * Joining the keys makes the order of the buttons part of what is tested.
 */
const keys = (buttons: { action: string }[]) => buttons.map(({ action }) => action).join(' ')

const invoice = { isInvoice: 1, haveInvoice: 0 }

// Neighbouring rows differ in few fields to isolate a rule. In state 10, for instance,
// `userOrderPush: 1` removes both the priority and the delay button, and in state 30
// `invoiceSwitch: 1` removes the receipt.
test.each<[number, Partial<OrderDetail>, string]>([
  [0, { isCancel: 0 }, 'pay'],
  [5, { showUrgeOrder: 1 }, 'show cs cancel remind'],
  [
    10,
    { userOrderPushMsg: '今天', delayPushMessage: '可延迟' },
    'show priorityDelivery cancel delayDelivery cs',
  ],
  [10, { delayPushMessage: '可延迟' }, 'show delayDelivery cancel cs'],
  [
    10,
    { userOrderPush: 1, userOrderPushMsg: '今天', delayPushMessage: '可延迟' },
    'show cs cancel',
  ],
  [20, { afterSaleFlag: 1, showFreebieResult: 1 }, 'confirm transport apply_after_sale show cs'],
  [20, { fromType: 20, showFreebieResult: 1 }, 'confirm show cs courtesyresult'],
  [30, { ...invoice, afterSaleFlag: 1 }, 'apply_after_sale transport cs receipt show'],
  [30, { ...invoice, invoiceSwitch: 1 }, 'transport cs show'],
  [200, { ...invoice, haveInvoice: 1, deleteAt: 2 }, 'show transport cs after_receipt'],
  [100, { takeAlongBuy: 1 }, 'cs'],
  [500, { fromType: 11, payState: 1 }, 'del cs'],
  [-1, {}, 'del2 restore'],
  [40, {}, ''],
  [20, { fromType: 4 }, 'confirm giftcs cancel'],
  [0, { fromType: 7 }, 'pay cancel'],
  [0, { fromType: 7, totalAmt: 0 }, 'giftcs'],
  [-1, { fromType: 7 }, 'giftcs'],
])('a listed order in state %i with %o offers "%s"', (state, fields, actions) => {
  expect(keys(getOrderActions(orderOf('1', state, fields), 'list'))).toBe(actions)
})

test('the detail offers no logistics, and a promotion order only its few actions', () => {
  expect(keys(getOrderActions(orderOf('1', 20)))).toBe('confirm show cs')
  const offered = [0, 10, 20].map((state) => keys(getPromotionOrderActions(orderOf('1', state))))
  expect(offered).toEqual(['pay cancel', 'cancel cs', 'cs'])
})

const childLine = {
  productName: '杯',
  productImg: '/b.png',
  productTotalAmt: 0.2,
  qty: 2,
  skuName: '青',
}
const child = { orderNo: '2', state: 20, stateName: '待收货', productId: 7, skuList: [childLine] }

/**
 * The second child has no freight, and its insurance of 9 has type 1, so neither may add to the
 * totals.
 */
const promotion = orderOf('1', 10, {
  gatherState: 20,
  totalAmt: 0.1,
  freightInsType: 2,
  costs: ['goods', 'freight', 'freight_insurance'].map((type) => ({ type, amt: 0.1 })),
  promotionOrderDetailList: [
    { ...child, freightAmt: 6, freightInsType: 2, freightInsAmt: 1.5 },
    { ...child, freightInsType: 1, freightInsAmt: 9 },
  ],
})

// Goods are 0.1 + 0.2 + 0.2 = 0.5, freight 0.1 + 6 = 6.1 and insurance 0.1 + 1.5 = 1.6. The total
// is 0.1 + (0.2 + 6 + 1.5) + 0.2 = 8.
test('a promotion order includes its child orders', () => {
  expect(completeOrder(promotion)).toMatchObject({
    state: 10,
    totalAmt: 8,
    freightInsType: 0,
    hasPromotionOrders: 2,
    costs: [{ amt: 0.5 }, { amt: 6.1 }, { type: 'freight_insurance_fix', amt: 1.6 }],
    promotionSkus: [{ price: 0.1, freightText: '运费 ¥6' }, { freightText: '该规格该地区包邮' }],
  })
})

// The same fixture now keeps its own total and costs, and the empty arrays require that no child
// is left in.
test('a child view shows only its own', () => {
  expect(completeOrder(promotion, '1')).toMatchObject({
    state: 20,
    totalAmt: 0.1,
    freightInsType: 2,
    isProOrder: true,
    costs: promotion.costs,
    promotionSkus: [],
    promotionOrderDetailList: [],
  })
})
