/*
 * Runs whole purchases through the order endpoint, from confirmation to stock, points, coupons and
 * cart. `request` prices goods and gives a body with a token, `create` returns the raw answer for
 * cases that may be refused, and `order` returns the orders that were placed. Each test has its
 * own shop, but steps within a test build on each other, so their order matters. `totalAmt` is in
 * yuan, while the amounts in orders are in cents.
 */
import { expect, it } from 'vitest'
import { STATE_CANCELED, STATE_WAIT_SEND } from '@/constants/order'
import type { ConfirmAnswer } from '@/service/cart'
import { hour } from '../../durations.ts'
import { moveClock } from '../../world.ts'
import { takeStock } from '../catalogue/stock.ts'
import { markPaid, ordersOf } from '../orders/book.ts'
import {
  chengdu,
  home,
  marketing,
  startShopping,
  tibet,
  xinjiang,
} from '../../gateway/test-shopper.ts'

/** 198 yuan, freight 8, insurance 1.50. */
const candle = 141701

/**
 * Insurance is taken unless `choices` overrides it, so totals in these tests often include a
 * premium.
 */
const shipping = (goodsId: number, choices = {}, addressId = home) => ({
  addressId,
  goodsId,
  freightInsType: 1,
  ...choices,
})

/**
 * The helper doesn't check that amount and points agree, which lets cases send pairs that don't.
 */
const deduction = (productId: number, pointsDeductAmt: number, usePoints: number) => ({
  addressId: home,
  productId,
  pointsSwitch: true,
  pointsDeductAmt,
  usePoints,
})

it('takes stock and points once for a token, and gives them back when the order lapses', () => {
  const { request, order, create, stockOf, points, world, price } = startShopping()
  const stock = stockOf(candle)
  const body = {
    ...request(candle),
    shipToAddressVoList: [shipping(1417)],
    pointsDeduct: [deduction(1417, 19.8, 198)],
    totalAmt: '187.70',
  }
  const [placed] = order(body)
  // The rows add up to the total sent: 19800 + 800 + 150 - 1980 = 18770.
  expect(placed!.costs.map(({ amount }) => amount)).toEqual([19800, 800, 150, -1980])
  expect(placed!.lines).toMatchObject([{ price: 19800, paid: 17820 }])
  // The same body carries a used token now. The next line shows that stock and points were taken
  // just once: 5200 - 198 = 5002.
  expect(create(body).msg).toBe('订单已提交，请在订单列表查看')
  expect([stockOf(candle), points()]).toEqual([stock - 1, 5002])

  moveClock(world, hour)
  // A request after the hour has passed comes before the check. `placed` is the shop's own order
  // and not a copy, so its state shows the cancellation.
  price(candle)
  expect([placed!.state, stockOf(candle), points()]).toEqual([STATE_CANCELED, stock, 5200])
})

// Each row spoils one thing in a valid body. The totals of the two points rows fit their
// deductions (206 - 10 and 206 - 20), so it is the deduction that gets refused: 10 yuan needs 100
// points, and 20 yuan is more than a tenth of 198.
it.each([
  ['a wrong total', { totalAmt: '205.99' }, 510998],
  ['other goods', { products: [{ skuId: candle, qty: 2 }] }, 510998],
  ['too few points', { pointsDeduct: [deduction(1417, 10, 1)], totalAmt: 196 }, 510998],
  ['too large a deduction', { pointsDeduct: [deduction(1417, 20, 200)], totalAmt: 186 }, 510998],
  ['another address than was priced', { addressId: chengdu }, 500],
  ['an unknown token', { token: 'x' }, 500],
])('refuses %s and changes nothing', (_, change, code) => {
  const { request, create, order, world } = startShopping()
  const body = { ...request(candle), totalAmt: '206.00' }
  const before = ordersOf(world, 6022).length
  expect(create({ ...body, ...change }).code).toBe(code)
  expect(ordersOf(world, 6022)).toHaveLength(before)
  // The unchanged body still goes through, so a refusal doesn't use up the token either.
  expect(order(body)).toHaveLength(1)
})

it('sends goods only where and how they can go', () => {
  const { request, create, order } = startShopping()
  expect(create({ ...request(candle, { addressId: tibet }), totalAmt: 198 }).msg).toMatch('不发货')
  const perfume = request(130501, { addressId: xinjiang })
  // Without the transfer flag this address can't be reached; with it the same goods cost 10 yuan
  // more, 229 instead of 219.
  expect(create({ ...perfume, totalAmt: 219 }).msg).toMatch('不发货')
  const shipToAddressVoList = [shipping(1305, { freightTransferFlag: 1 }, xinjiang)]
  const [placed] = order({ ...perfume, shipToAddressVoList, totalAmt: 229 })
  expect(placed!.options.isTransfer).toBe(true)

  // The flag can linger from another address. Where direct delivery works it has no effect, and
  // the price stays at 219.
  const keptChoice = [shipping(1305, { freightTransferFlag: 1 })]
  const [direct] = order({ ...request(130501), shipToAddressVoList: keptChoice, totalAmt: 219 })
  expect(direct!.options.isTransfer).toBeUndefined()
})

it('makes an order for each consignee, if stock and limit suffice for both', () => {
  const { request, create, order, world, stockOf } = startShopping()
  // Each consignee has a confirmation of their own. Tokens and address ids are joined in the same
  // order, because they are paired by position.
  const forBoth = (skuId: number, nums: number, totalAmt: number) => {
    const [first, second] = [home, chengdu].map((addressId) => request(skuId, { nums, addressId }))
    const token = `${first!.token},${second!.token}`
    return { ...first, token, addressId: `${home},${chengdu}`, totalAmt }
  }
  // Three pieces for each consignee pass alone, but six together exceed the limit of five.
  expect(create(forBoth(132301, 3, 534)).msg).toBe('该商品每人限购5件')
  const orders = order(forBoth(132301, 2, 356))
  expect(orders.map(({ consignee }) => consignee.addressId)).toEqual([home, chengdu])
  // Four are bought by now, so one more would be allowed and two are not.
  expect(create(forBoth(132301, 1, 178)).msg).toBe('该商品每人限购5件，您已购买4件')

  // One piece is left: enough for each consignee alone, not for both.
  takeStock(world, [{ skuId: candle, qty: stockOf(candle) - 1 }])
  expect(create(forBoth(candle, 1, 412)).msg).toMatch('库存不足')
})

it('charges the repeated entries of merged goods once', () => {
  const { request, order, points } = startShopping()
  // The product is sold as two SKUs, and the entries are repeated for each. Counting them twice
  // would take 400 points instead of 200.
  const [placed] = order({
    ...request(141301),
    shipToAddressVoList: [shipping(1413), shipping(1413)],
    pointsDeduct: [deduction(1413, 20, 200), deduction(1413, 20, 200)],
    freeShippings: [{ addressId: home, productId: 1413, fullDiscountId: 5 }],
    totalAmt: '200.50',
  })
  expect(placed!.lines.map(({ skuId }) => skuId)).toEqual([141001, 141002])
  expect(points()).toBe(5000)
})

it('makes a child order of exchange goods, and empties the cart line', () => {
  const { send, order } = startShopping()
  const shoppingCartList = [
    { cartId: 2, promotionId: 2, promotionSkuList: [{ skuId: 112701, nums: 1 }] },
  ]
  const confirm = () =>
    send(`${marketing}/shopping_cart_confirm_order`, { shoppingCartList, addressId: home })
  const { token, actualTotalPrice } = confirm().data as ConfirmAnswer
  expect(actualTotalPrice).toBe(559)
  // `proGoodsId` names the main product and ties the shipping choice to the exchange goods. The
  // total covers both orders: 47800 + 4250 = 52050.
  const [main, child] = order({
    token,
    products: [{ cartId: 2 }],
    shipToAddressVoList: [shipping(1127, { proGoodsId: 1317 })],
    totalAmt: '520.50',
  })
  expect(main!.total).toBe(47800)
  expect(child).toMatchObject({ total: 4250, parentOrderNo: main!.orderNo })
  expect(confirm().msg).toBe('购物车有变化，请刷新后重试')
})

it('orders goods again at the price that was paid, up to the former quantity', () => {
  const { request, order, create, send, world } = startShopping()
  // Two pieces cost 193.50, so one piece ordered again has to cost 96.75, half of that.
  const [first] = order({ ...request(131601, { nums: 2 }), totalAmt: '193.50' })
  markPaid(world, first!)
  const confirm = (nums: number) =>
    send(`${marketing}/supplement_confirm_order`, {
      addressId: home,
      skuInfoList: [{ skuId: 131601, nums, saleNo: 'S1' }],
    })
  expect(confirm(3).msg).toBe('补单数量不能超过原订单')
  const { token } = confirm(1).data as ConfirmAnswer
  const body = { token, products: [{ skuId: 131601, qty: 1 }], totalAmt: '96.75' }
  // The refusal leaves the token usable, which is why the next line can send it again with the
  // right order number.
  expect(create({ ...body, supplementOrderNo: 'Q1' }).msg).toBe('补单商品与原订单不符')
  expect(create({ ...body, supplementOrderNo: first!.orderNo }).code).toBe(0)
})

it('settles goods that cost points only', () => {
  const { request, create, points } = startShopping()
  // Nothing is due in money, so the order is settled at once, and 5200 - 590 = 4610 points remain.
  const { data } = create({ ...request(150101), totalAmt: 0, totalPoints: 590 })
  expect([data, points()]).toMatchObject([{ pointsSubmitState: 2 }, 4610])
  // Eight pieces need 4720 points, which the first 5200 would have covered but the remaining 4610
  // don't.
  const tooMany = { ...request(150101, { nums: 8 }), totalAmt: 0, totalPoints: 4720 }
  expect(create(tooMany).msg).toBe('积分不足')
})

it('lets a gift be claimed once', () => {
  const { create, order, send } = startShopping()
  // A gift needs no token. The request asks for 9 pieces and the order has 2, so the quantity
  // doesn't come from the request.
  const body = { engine: 'act', from: 4, totalAmt: '0', products: [{ productId: 880002, qty: 9 }] }
  // This refusal comes first to show that the gift can still be claimed afterwards.
  expect(create({ ...body, addressId: tibet }).msg).toBe('该地区不发货')
  expect(order(body)).toMatchObject([{ state: STATE_WAIT_SEND, total: 0, lines: [{ qty: 2 }] }])
  expect(create(body).msg).toMatch('礼品已领取')
  expect(create({ ...body, products: [{ productId: 880004 }] }).msg).toBe('礼品已过期')
  expect(send('GET /pym-moments/api/auth/gift/unreceive').data).toBe(6)
})

it('exchanges goods of the points store within their quota', () => {
  const { send, points } = startShopping()
  const exchange = () =>
    send(`${marketing}/points_goods/exchange`, { addressId: home, pointsGoodsId: 3 })
  expect(exchange().code).toBe(0)
  expect(exchange().msg).toBe('每人限兑1件')
  // One exchange takes 1500 points; the refused second one takes none.
  expect(points()).toBe(3700)
})
