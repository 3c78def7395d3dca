/*
 * Mounts a confirm item with reactive goods and checks its cost rows, the events it emits and how
 * much is redrawn. Amounts are read from the rendered text, so the sums are tested together with
 * their formatting. The transfer tests also follow the request that has to be answered before a
 * choice is reported.
 */
import { expect, test } from 'vitest'
import { defineComponent, h, reactive } from 'vue'
import type { VNode } from 'vue'
import {
  addresses,
  answer,
  elements,
  holdAnswer,
  logIn,
  mount,
  refusal,
  sentData,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import type { ConfirmGoods } from '@/service/cart'
import ConfirmItem from './confirm-item.vue'

const line = (skuId: number) => ({ skuId, title: '茶杯', price: 50, qty: 1 })
const insurance = { insuranceType: 2, premiumAmount: 1.5 }

/**
 * Reactive, so that a handler can change the goods, as the test with 30 items does, and the item
 * redraws by itself.
 */
const goodsWith = (fields: Partial<ConfirmGoods> = {}): ConfirmGoods =>
  reactive({
    goodsId: 1,
    title: '茶杯',
    skus: [line(11)],
    totalPrice: 100,
    actualTotalPrice: 100,
    ...fields,
  })

/**
 * Drops whitespace, so that the expected rows don't depend on the markup between label and amount.
 */
const rows = () => texts('.qov-cell, .checkout-payable-row').map((row) => row.replace(/\s/g, ''))

const discounted = {
  freightPrice: 8,
  actualTotalPrice: 108,
  freeShippingId: 1,
  freeShippingAmt: 8,
  reducePriceId: 2,
  reducePriceAmt: 0,
  platformUsableCoupon: true,
  coupon: { discountPrice: '10' },
  userUsableCoupon: true,
  shopkeeperCoupon: { couponsAmount: 8.5, shopUserName: '阿岚' },
  pointsAvailable: true,
  disCount: 2.5,
  platformPrice: 30,
  economizePrice: 20,
  platformUsableCouponGift: true,
  useCouponGiftName: '护手霜',
}

test('lists every cost in order, and reports the taps on them', async () => {
  const sku = goodsWith(discounted)
  const { emitted, props } = mount(ConfirmItem, { props: { sku, index: 4 } })
  // 108 − 10 − 8.50 − 8 − 2.50 = 79.00. The subsidy of 30 and the campaign's 20 are listed but not
  // subtracted. A full reduction with an id but an amount of 0 reads as unavailable.
  expect(rows()).toEqual([
    '商品金额￥100.00',
    '运费合计￥8.00',
    '运费优惠-￥8.00',
    '满减优惠不可用',
    '优惠券-￥10.00',
    '用户赠券（阿岚赠予）-￥8.50',
    '积分抵扣-￥2.5',
    '平台补贴-￥30.00',
    '活动立减-￥20.00',
    '礼品券护手霜',
    '应付款:￥79.00',
  ])

  for (const row of [/^优惠券/, /^用户赠券/, /^积分抵扣/, /^礼品券/, /^满减优惠/]) await tap(row)
  expect(text('[role=dialog]')).toContain('满减优惠详情')
  // An order discount turns the gifted coupon off, so 8.50 comes back: 79.00 becomes 87.50. That
  // is the only price event; the initial price is not reported.
  props.activityVo = { fullAmountDiscount: 3 }
  await settle()
  expect(rows().join()).not.toContain('用户赠券')
  expect(emitted).toEqual([
    ['showCoupon', sku, 4],
    ['showShopkeeperCoupon', sku, 4],
    ['showPoint', sku],
    ['openCoupon', sku],
    ['totalPriceChange', '87.50'],
  ])
})

test('goods paid in points cost only their freight', () => {
  mount(ConfirmItem, { props: { sku: goodsWith({ pointsDeductionType: 1, totalPoints: 800 }) } })
  // The price of 100 is ignored, and without a freight price 0 remains, below the usual minimum of
  // one cent.
  expect(rows().slice(1)).toEqual(['使用积分800', '应付款:￥0'])
})

test('shows one insurance under the last SKU, and that of exchange goods with their main goods', async () => {
  const sku = goodsWith({ ...insurance, skus: [11, 12, 13].map(line) })
  const exchange = goodsWith({ ...insurance, goodsId: 2 })
  const { emitted } = mount(ConfirmItem, { props: { sku, promotionGoods: [exchange] } })
  // Three SKUs of the main goods come first, then the one of the exchange goods.
  const isInsured = texts('.product-sku-basic').map((one) => one.includes('退换无忧'))
  expect(isInsured).toEqual([false, false, true, true])

  for (const tick of elements('[role=checkbox]')) await tap(tick)
  expect(emitted).toEqual([
    ['buyIns', sku],
    ['buyIns', exchange, sku],
  ])
})

test('ticking one insurance among 30 goods redraws no other item', async () => {
  const list = Array.from({ length: 30 }, (_, goodsId) => goodsWith({ ...insurance, goodsId }))
  const redrawn: number[] = []
  const onVnodeUpdated = ({ props }: VNode) => void redrawn.push(props!.sku.goodsId)
  const Page = defineComponent(() => () => [
    h('output', list.filter(({ buyInsurance }) => buyInsurance).length),
    ...list.map((sku) =>
      h(ConfirmItem, {
        sku,
        // A new function in each render of the page. Vue ignores changed listeners for declared
        // emits, so this alone redraws no item.
        onBuyIns: (goods) => (goods.buyInsurance = true),
        onVnodeUpdated,
      }),
    ),
  ])
  mount(Page)
  await tap(elements('[role=checkbox]')[7])
  expect(text('output')).toBe('1')
  // 100 plus the premium of 1.50.
  expect(texts('.checkout-payable-row')[7]).toContain('101.50')
  // Ticking also redraws the page, since its output counts the insured goods; only item 7 may
  // follow.
  expect(redrawn.filter((goodsId) => goodsId !== 7)).toEqual([])
})

function offerTransfer() {
  logIn()
  const sku = goodsWith({ freightTransferFlag: true })
  return mount(ConfirmItem, { props: { sku, errorMsg: '该地区不发货' } })
}

test('asks once for an unpaid transfer fee before it reports the choice', async () => {
  const { emitted, props } = offerTransfer()
  answer('/transfer_order', refusal('出错了'))
  await tap(/不能直邮，可选择转运/)
  // The second request stays open during both taps, so the second tap must not send a third one.
  const release = holdAnswer('/transfer_order')
  await tap(/^转运仓/)
  await tap(/^转运仓/)
  expect(emitted).toEqual([])
  // A null answer means that no fee is due, and only then is the choice reported.
  await release(null)
  expect(sentData('/transfer_order')).toHaveLength(2)
  expect(emitted).toEqual([['transfer', props.sku]])
})

// Type 1 leads to the order of the fee, type 2 opens no page; neither reports a transfer.
test.each([
  [1, ['/pages/order/detail?orderNo=D1']],
  [2, []],
])('an unpaid transfer fee of type %i blocks the choice', async (stationDifferType, opened) => {
  const { emitted } = offerTransfer()
  answer('/transfer_order', { stationDifferNo: 'D1', stationDifferType })
  await tap(/^转运仓/)
  await tap('前往支付')
  expect(addresses()).toEqual(opened)
  expect(emitted).toEqual([])
})
