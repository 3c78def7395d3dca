/*
 * Checks which coupons a quote picks, that an order uses its coupon up until it is cancelled, and
 * what is charged when a coupon exceeds the price. The cases lean on the coupons the sample
 * shopper holds, so a change to those shifts the expected ids.
 */
import { expect, it } from 'vitest'
import { grantCoupon } from '../coupons/book.ts'
import { COUPONS } from '../coupons/catalogue.ts'
import { cancelOrder } from '../orders/book.ts'
import { home, startShopping } from '../../gateway/test-shopper.ts'

/** 528 yuan. The shopper's best coupons for it are 503 (50 yuan) and R506 (8.50). */
const watch = 110101

const select = (couponId: number) => ({ selectCoupons: [{ goodsId: 1101, couponId }] })
/**
 * The code -1 matches no coupon, which turns the gifted one down instead of leaving the choice
 * open.
 */
const noGifted = { selectLuckyRedEnvelopes: [{ goodsId: 1101, redEnvelopeCode: -1 }] }

// In the last row there are more gifted than platform selections, so `useCouponIds` counts as the
// order's own list and blocks nothing. In the row before it there are no selections, so 503 and
// R506 are taken and 501 is next.
it.each([
  ['the best at first', {}, [503, 'R506']],
  ['the chosen one', select(502), [502, 'R506']],
  ['none when none is wanted', { ...select(-1), ...noGifted }, [undefined, undefined]],
  [
    "not the other consignee's",
    { useCouponIds: [503], useRedEnvelopeCodes: ['R506'] },
    [501, undefined],
  ],
  [
    'the best for a live room that had a lesser one',
    { useCouponIds: [502], ...noGifted },
    [503, undefined],
  ],
])('applies %s', (_, fields, coupons) => {
  const [goods] = startShopping().price(watch, fields).goodsList!
  expect([goods!.useCouponId, goods!.redEnvelopeCode]).toEqual(coupons)
})

it('spends a coupon once, until its order is cancelled', () => {
  const { request, create, order, world } = startShopping()
  const coupons = [{ addressId: home, productId: 1101, couponId: 503 }]
  // Each call builds a new request; a reused token would be refused before the coupon is looked
  // at.
  const body = () => ({ ...request(watch), coupons, totalAmt: '478.00' })
  const [placed] = order(body())
  expect(create(body()).msg).toBe('优惠券已失效，请重新选择')
  cancelOrder(world, placed!)
  expect(create(body()).code).toBe(0)
})

it('charges a cent and the premium when a coupon is worth more than the goods', () => {
  const { request, order, world } = startShopping()
  const { id } = grantCoupon(world, 6022, { ...COUPONS.newcomer, value: 7000 })
  const [placed] = order({
    ...request(112501),
    coupons: [{ addressId: home, productId: 1125, couponId: id }],
    shipToAddressVoList: [{ addressId: home, goodsId: 1125, freightInsType: 1 }],
    totalAmt: '1.51',
  })
  // The coupon of 7000 is cut to 5899, so 1 cent of the goods and the premium of 150 remain: 1.51
  // yuan.
  expect(placed!.costs.map(({ amount }) => amount)).toEqual([5900, 0, 150, -5899])
  expect(placed!.lines[0]!.paid).toBe(1)
})
