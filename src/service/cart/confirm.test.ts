/*
 * Checks how purchases are priced, how the answers are completed, and how orders are created or
 * refused. Each case sets up answers where it needs them, makes the call through `./index`, and
 * inspects the result, the last request, or the message shown to the user. The completion tests
 * cover order, titles and freight labels together, since these steps build on each other.
 */
import { beforeEach, expect, test } from 'vitest'
import { globalData } from '@/framework/app'
import { answer, dialog, logIn, refusal, sent, toast } from '@tests/support'
import {
  createOrder,
  getConfirmInfo,
  getReplenishmentConfirmInfo,
  queryOrderDiscountActivity,
} from './index'
import type { ConfirmGoods, ConfirmRequest, CreateOrderRequest } from './index'

const lastRequest = () => sent().at(-1)!

const direct = { skuId: 5, nums: 2, enableInsurance: 1 }
const order: CreateOrderRequest = { engine: 'ec', products: [], addressId: '1', totalAmt: '9.00' }

/**
 * The answer must be set before the call that consumes it. The default request buys SKU 5
 * directly; a case overrides `skuId` with an empty text to price cart lines instead.
 */
function price(confirmation: object, request: Partial<ConfirmRequest> = {}) {
  answer('', confirmation)
  return getConfirmInfo({ ...direct, ...request })
}

beforeEach(() => logIn())

const entries = [{ cartId: 1, promotionId: 2 }]

// The rows follow the order of precedence: an order discount beats a group buy, and a SKU beats
// the cart. `subGroupIndex` is dropped because the request is built field by field, and so is
// `nums` for a cart. Picked entries replace the cart ids, while an empty list leaves them in
// place.
test.each([
  [{ orderDiscountId: '3', groupBuyActId: 4 }, '/confirm_order', { ...direct, promotionId: '3' }],
  [{ groupBuyActId: 4, subGroupIndex: 1 }, '/confirm_order', { ...direct, groupBuyActId: 4 }],
  [
    { skuId: '', shoppingCartIds: ['1'], shoppingCartList: [] },
    '/shopping_cart_confirm_order',
    { enableInsurance: 1, shoppingCartIds: ['1'], shoppingCartList: [] },
  ],
  [
    { skuId: '', shoppingCartIds: ['1'], shoppingCartList: entries },
    '/shopping_cart_confirm_order',
    { enableInsurance: 1, shoppingCartList: entries },
  ],
])('%j is priced by %s', async (request, path, body) => {
  await price({}, request)
  expect(lastRequest().path).toBe(`/gateway/pym-marketing/api/auth${path}`)
  expect(lastRequest().data).toEqual(body)
})

test('merged goods join the list, and ordinary take-along goods come last', async () => {
  const { goodsList } = await price({
    goodsList: [
      { goodsId: 1, takeAlongBuy: 1, skus: [{ skuId: 10, num: 2 }], title: '发圈' },
      { goodsId: 2, takeAlongBuy: 2 },
    ],
    mergeGoodList: [
      {
        goodsId: 99,
        multGoodsList: [{ skuId: 30, goodsId: 3, nums: 1, title: '杯子' }],
        insuranceVoList: [{ goodsId: 7, premiumAmount: 3 }],
      },
    ],
  })
  // Goods 1 is ordinary take-along and moves behind the merged goods, while brand goods 2 keeps
  // its place. The merged entry 99 takes id 3 from its first SKU and keeps 7 for the insurance.
  // `toMatchObject` ignores extra fields but still checks the length and order of the list.
  expect(goodsList).toMatchObject([
    { goodsId: 2 },
    { goodsId: 3, insuranceVoGoodsId: 7, premiumAmount: 3, skus: [{ title: '杯子', qty: 1 }] },
    { goodsId: 1, skus: [{ takeAlongBuy: 1, qty: 2, title: '发圈' }] },
  ])
})

test("a freight rule's text stands on the last of its SKUs", async () => {
  const goods = {
    goodsId: 1,
    pointsAvailable: true,
    skus: [1, 2, 3, 4].map((skuId) => ({ skuId })),
    freightDetail: [
      { skuIds: [1, 3], freightType: 2, freightPrice: 8, freightTransferFlag: true },
      { skuIds: [4], freightType: 1 },
    ],
  }
  // Labelling also reorders the SKUs: 3 and 1 share the first rule, so they stand together and 1,
  // now the last, carries its texts. SKU 2 has no rule and goes to the end.
  const labelled = [
    [3, undefined, undefined],
    [1, '运费 ¥8', '运费 ¥0'],
    [4, '该规格该地区不发货', ''],
    [2, undefined, undefined],
  ]
  const labelsOf = ({ skus }: ConfirmGoods) =>
    skus.map((sku) => [sku.skuId, sku.freightText, sku.freightTransfeText])

  // The freight rules alone don't trigger labelling, so the SKUs keep their order and have no
  // texts.
  const plain = await price({ goodsList: [goods] })
  expect(labelsOf(plain.goodsList[0]!)).toEqual(
    [1, 2, 3, 4].map((id) => [id, undefined, undefined]),
  )

  const bySku = await price({ goodsList: [{ ...goods, multiFreightSwitch: true }] })
  expect(labelsOf(bySku.goodsList[0]!)).toEqual(labelled)

  // Having exchange goods is enough to label the main product, and the exchange goods are labelled
  // too.
  const exchange = await price({ goodsList: [goods], promotionVoMap: { 1: [goods] } })
  expect(labelsOf(exchange.goodsList[0]!)).toEqual(labelled)
  expect(labelsOf(exchange.promotionVoMap[1]![0]!)).toEqual(labelled)

  // An order discount labels the goods without the switch and also turns off points, although the
  // answer allows them.
  const promotion = await price({ goodsList: [goods] }, { orderDiscountId: 1 })
  expect(labelsOf(promotion.goodsList[0]!)).toEqual(labelled)
  expect(promotion.goodsList[0]!.pointsAvailable).toBe(false)
})

test('unavailable SKUs get the title and the reason of their goods', async () => {
  const entry = { title: '草帽', disabledResaon: '已售罄', skus: [{ skuId: 1 }, { skuId: 2 }] }
  const { disabledGoods } = await price({ goodsDisabledList: [entry] })
  expect(disabledGoods).toEqual(
    [1, 2].map((skuId) => ({ skuId, goodTitle: '草帽', disabledResaon: '已售罄' })),
  )
})

test('a replenished SKU takes the title of its goods', async () => {
  answer('', { goodsList: [{ title: '草帽', skus: [{ title: '56 厘米', nums: 2 }] }] })
  const info = await getReplenishmentConfirmInfo({ enableInsurance: 1, skuInfoList: [] })
  // The SKU's own title, a size here, gives way to the title of the goods, unlike in an ordinary
  // purchase.
  expect(info.goodsList[0]!.skus).toMatchObject([{ title: '草帽', qty: 2 }])
  expect(info.promotionVoMap).toEqual({})
})

test('an order names the live room that it comes from', async () => {
  globalData.liveRoomId = 'R1'
  await createOrder(order)
  expect(lastRequest().data).toEqual({ ...order, liveRoomId: 'R1' })
  await createOrder({ ...order, roomId: 'R2' })
  expect(lastRequest().data).toEqual({ ...order, liveRoomId: 'R2' })
})

test('a changed price is told in a dialog, any other refusal in a toast', async () => {
  answer('', refusal('价格有变化', 510998))
  // The call still rejects after the dialog, so the caller can react to the code.
  await expect(createOrder(order)).rejects.toMatchObject({ code: 510998 })
  expect(dialog()).toMatchObject({ content: '价格有变化', confirmText: '我知道了' })
  expect(toast()).toBeFalsy()

  answer('', refusal('库存不足'))
  await expect(createOrder(order)).rejects.toMatchObject({ msg: '库存不足' })
  expect(toast()).toBe('库存不足')
})

// Without any progress both flags are false rather than missing. In the second row the total of
// 500 exactly meets `payAmount`, which already counts as finished, and both pieces are used.
test.each([
  [null, { isFinish: false, isUseAllQty: false }],
  [
    { lastTotalAmount: 500, qty: 2, useQty: 2 },
    { isFinish: true, isUseAllQty: true },
  ],
])('an order discount with the progress %j', async (progress, flags) => {
  // Two requests are answered here, and the path of the second ends in the id from the first.
  answer({ '/full_amount_discount/get': { id: 7, payAmount: 500 }, '/token/7': progress })
  expect(await queryOrderDiscountActivity()).toMatchObject({ id: 7, ...flags })
})
