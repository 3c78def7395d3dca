/*
 * Checks the buttons of a request, the completed lines of its detail, the cache of logistics names
 * and the passing of a query value. The helpers script the back end's answers by path and record
 * what was sent.
 */
import { expect, test } from 'vitest'
import { answer, answerOnce, logIn, sent, sentData } from '@tests/support'
import { getAftersaleActions, getAftersaleDetail, getTransportState, hasPuzzleCard } from '.'
import type { AftersaleAnswer } from '.'

test.each<[Partial<AftersaleAnswer>, string]>([
  [{ state: 0, isModifyType: 1, showFreebieResult: 1 }, 'view cancel edit courtesyresult'],
  [{ state: 1, type: 4, showBack: '1', isCancelSale: 1 }, 'view cancel send'],
  [{ state: 1, type: 5, showBack: 1 }, 'view cancel'],
  [{ state: 1, type: 1, showBack: '' }, 'view'],
  [{ state: 1, type: 1 }, 'view cancel'],
  [{ state: 2, showBack: 1, isModifyType: 1 }, 'view resend edit'],
  [
    { state: 2, showBack: 1, pickNo: 'P', needPay: 1, enableEvaluate: '1' },
    'pj needpay pickup-detail view',
  ],
])('the request %o offers "%s"', (request, actions) => {
  // `courtesyresult` has no prefix and passes unchanged.
  const keys = getAftersaleActions(request).map(({ action }) => action.replace('aftersale-', ''))
  expect(keys.join(' ')).toBe(actions)
})

test('the first line of each freight group carries its text', async () => {
  await logIn()
  // Only the first line of group 7 gets a text. Each null id starts a group of its own, while a
  // line without the field gets no text.
  const details = [
    { skuFreightId: 7, saleQty: 0, qty: 2, skuName: '红', exchangeSkuName: '蓝' },
    { skuFreightId: 7, qty: 2, skuName: '红', exchangeSkuName: '' },
    { skuFreightId: 9, skuFreightAmt: 12 },
    { skuFreightId: null },
    { skuFreightId: null },
    {},
  ]
  answer('/after_sale/detail', { type: 4, details })
  const { details: lines } = await getAftersaleDetail('S1')
  const free = '该规格该地区包邮'
  expect(lines.map((line) => line.freightText)).toEqual([
    free,
    undefined,
    '运费 ¥12',
    free,
    free,
    undefined,
  ])
  // A `saleQty` of 0 must not give way to `qty`, but an empty exchange name must give way to
  // `skuName`.
  expect(lines.slice(0, 2)).toMatchObject([
    { qty: 0, skuName: '蓝' },
    { qty: 2, skuName: '红' },
  ])
})

test('the logistics names are asked for until there are some', async () => {
  await logIn()
  // The null answer caches nothing, so the second call asks again and the third is served from
  // memory: three calls, two requests.
  answerOnce('/transport_state_ex', null, [{ value: 2, name: '运输中' }])
  expect(await getTransportState()).toEqual({})
  await getTransportState()
  expect(await getTransportState()).toEqual({ 2: '运输中' })
  expect(sent('/transport_state_ex')).toHaveLength(2)
})

test('an order number cannot spill into other query fields', async () => {
  await logIn()
  await hasPuzzleCard({ orderNo: 'Q1&uid=2' })
  expect(sentData('/has_puzzle_card')).toEqual([{ orderNo: 'Q1&uid=2' }])
})
