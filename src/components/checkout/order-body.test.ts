/*
 * Checks the request that is built for a new order: the engine and origin for each sort of
 * purchase, the lines of cart and direct purchases, and the joined fields for two consignees. The
 * cases build shipments from fixtures, adding just the fields that matter, and mostly match part
 * of the body.
 */
import { confirmGoods, confirmInfo } from '@tests/support/fixtures/confirmation'
import { expect, it } from 'vitest'
import type { ConfirmGoods, ConfirmInfo } from '@/service/cart'
import { orderBody } from './order-body'
import type { OrderDraft } from './order-body'

const shipment = (goods: ConfirmGoods, fields?: Partial<ConfirmInfo>, addressId = 7) => ({
  addressId,
  info: confirmInfo([goods], fields),
})

/**
 * Gives one product two SKUs whose cart ids can be told apart: 101 + 900 = 1001 and 102 + 900 =
 * 1002.
 */
const twoSkus = () =>
  confirmGoods({
    skus: [101, 102].map((skuId) => ({ skuId, qty: 1, price: 5, shopCardId: skuId + 900 })),
  } as Partial<ConfirmGoods>)

// The origin is written out even when undefined, so that the collected `wanted` has two elements
// like `[engine, from]`. The last two rows show that either source of a full-amount discount
// outranks a group buy.
it.each<[Partial<OrderDraft>, number, string, number?]>([
  [{}, 0, 'ec', undefined],
  [{ hasMergedGoods: true }, 0, 'ecn', undefined],
  [{ groupBuyActId: 3 }, 0, 'group_buy', 9],
  [{ orderDiscountId: '5', groupBuyActId: 3 }, 0, 'promotion', 10],
  [{ groupBuyActId: 3 }, 8, 'promotion', 10],
])('with %j and the full-amount discount %d uses "%s"', (draft, fullAmountDiscount, ...wanted) => {
  const first = shipment(confirmGoods(), { activityVo: { fullAmountDiscount } })
  const { engine, from } = orderBody({ first, ...draft })
  expect([engine, from]).toEqual(wanted)
})

it('sends cart lines with their exchange goods, and one points entry a product', () => {
  const exchange = confirmGoods({}, 9)
  exchange.skus[0]!.promotionActivitySkuId = 102
  const first = shipment(twoSkus(), { promotionVoMap: { 1: [exchange] } })
  expect(orderBody({ first, isFromCart: true })).toMatchObject({
    products: [
      { cartId: 1001, proSkuList: [] },
      { cartId: 1002, proSkuList: [{ nums: 1, proSkuId: 901 }] },
    ],
    pointsDeduct: [{ productId: 1, pointsSwitch: false, pointsDeductAmt: null }],
    shipToAddressVoList: [{ goodsId: 1 }, { goodsId: 9, proGoodsId: 1 }],
  })
})

it('repeats the entries of a direct purchase for each SKU', () => {
  const body = orderBody({ first: shipment(twoSkus()) })
  expect(body.products).toMatchObject([{ skuId: 101, cartId: '' }, { skuId: 102 }])
  expect([body.pointsDeduct, body.shipToAddressVoList]).toMatchObject([
    [{}, {}],
    [{}, {}],
  ])
})

it('names a second consignee by address and token, with coupons and points of their own', () => {
  const coupon = { couponReceiveId: 5, discountPrice: 2 }
  // Coupon and points bring this share to 10.00 - 2.00 - 1.00 = 7.00, which with the first
  // consignee's 10.00 makes the expected 17.00.
  const theirs = confirmGoods({ coupon, pointValue: 1, disCount: 1, usershopPoints: 100 })
  const second = shipment(theirs, { token: 'T2' }, 8)
  expect(orderBody({ first: shipment(confirmGoods()), second })).toMatchObject({
    addressId: '7,8',
    token: 'T1,T2',
    totalAmt: '17.00',
    products: [{ skuId: 101 }],
    coupons: [{ addressId: 8, productId: 1, couponId: 5 }],
    pointsDeduct: [{ addressId: 7 }, { addressId: 8, usePoints: 100, pointsDeductAmt: 1 }],
  })
})
