/*
 * Mounts the coupon card with varied coupons and props, and checks its text, its events and the
 * pages it opens. The coupon's fields work together with the `from`, `active` and `couponType`
 * props, so the tables pair a coupon with props. Tests that reach the back end prepare its answers
 * first, then tap a button by the label it has at that moment.
 */
import { expect, test } from 'vitest'
import {
  addresses,
  answerOnce,
  holdAnswer,
  logIn,
  mount,
  refusal,
  sentData,
  settle,
  tap,
  text,
} from '@tests/support'
import { push } from '@/kit/pages/stack'
import CouponCard from './coupon-card.vue'

const reduction = { id: 5, couponName: '满减券', discountPrice: 60, conditionPrice: 599 }
const voucher = { id: 6, title: '礼盒', couponType: 2, giftWorth: 59 }
/**
 * A coupon passed on by another user: the same reduction plus the giver, the remaining time and a
 * ready-made threshold text.
 */
const given = { ...reduction, shopUserName: '林夏', useEndTimeStr: '2天', useThresholdName: '满1' }

const show = (coupon: object, props: object = {}) =>
  mount(CouponCard, { props: { coupon, ...props } })

/**
 * Removing all whitespace joins neighbouring texts, which is why a date and its time appear below
 * as `2030.5.123:59:59`.
 */
const cardText = () => text('.coupon-card')!.replace(/\s/g, '')

// A threshold of 0 or '0.00' means no minimum. If the threshold is absent, `conditionPrice`
// supplies the 599, and if both are null the line disappears.
test.each([
  [reduction, {}, '￥60满599减60满减券立即使用'],
  [{ ...reduction, threshold: 0, discountPrice: '10.50' }, {}, '￥10.50无门槛优惠券满减券立即使用'],
  [{ ...reduction, threshold: '0.00' }, {}, '￥60无门槛优惠券满减券立即使用'],
  [{ ...reduction, threshold: null, conditionPrice: null }, {}, '￥60满减券立即使用'],
  [{ ...reduction, discountPrice: null }, {}, '满减券立即使用'],
  [{ ...voucher, giftWorth: null }, {}, '礼品券礼盒立即使用'],
  [voucher, {}, '礼品券礼盒价值:¥59立即使用'],
  [voucher, { from: 'goodDetail' }, '礼品券礼盒价值:¥59'],
  [{ ...reduction, giveSwitch: 1 }, { from: 'goodDetail' }, '￥60满599减60满减券领取'],
  [given, { couponType: 1 }, '￥60满1满减券【林夏】赠予距失效仅剩2天立即使用'],
  [
    { ...given, useEndTime: '2030-05-01 23:59:59' },
    { couponType: 1, active: 2 },
    '￥60满1满减券【林夏】赠予有效期至:2030.5.123:59:59已失效',
  ],
  [{ ...reduction, useType: 1 }, { active: 4 }, '￥60满599减60满减券使用规则'],
])('%o with %o', (coupon, props, shown) => {
  show(coupon, props)
  expect(cardText()).toBe(shown)
})

const giving = '/sp-user/user/transferdetail'

// The id comes from `couponReceiveId`, or from `recordCode` when `couponType` is 1. Without a
// giving flag, on the tab with `active` 1, or when shown for `regift`, a tap opens nothing.
test.each([
  [{ giveSwitch: 1, couponReceiveId: 8 }, {}, `${giving}?id=8&active=0&couponType=0`],
  [{ useStatus: 15, couponReceiveId: 8 }, { active: 2 }, `${giving}?id=8&active=2&couponType=0`],
  [{ supportGive: 1, recordCode: 'R' }, { couponType: 1 }, `${giving}?id=R&active=0&couponType=1`],
  [{ couponReceiveId: 8 }, {}, undefined],
  [{ giveSwitch: 1, couponReceiveId: 8 }, { active: 1 }, undefined],
  [{ giveSwitch: 1, couponReceiveId: 8 }, { from: 'regift' }, undefined],
])('a tap on %o with %o opens %s', async (fields, props, page) => {
  const { root } = show({ ...reduction, ...fields }, props)
  // A card without this element counts as one that opens nothing.
  root.querySelector<HTMLElement>('.coupon-card-open')?.click()
  await settle()
  expect(addresses()).toEqual(page ? [page] : [])
})

test('a tap at checkout emits `radioCheck`, unless the coupon is disabled', () => {
  const eventsOfTap = (coupon: object) => {
    const { root, emitted } = show(coupon, { from: 'shoppingCart', active: 4 })
    // Nothing is awaited between the click and the assertion, so the card has to emit during the
    // click itself.
    root.querySelector<HTMLElement>('.coupon-card-open')?.click()
    return emitted
  }
  expect(eventsOfTap(reduction)).toEqual([['radioCheck', reduction]])
  expect(eventsOfTap({ ...reduction, isDisabled: true })).toEqual([])
})

test('a coupon can be received until the back end refuses with its limit', async () => {
  logIn()
  const { emitted } = show(reduction, { from: 'goodDetail' })
  // Queued for three requests: a success, a refusal with 500 and one with 400. The button still
  // reads 领取 after the 500, and 已领取 after the 400.
  answerOnce('/coupon/receive', null, refusal('', 500), refusal('', 400))

  for (const name of ['领取', '领取', '领取', '已领取']) {
    await tap(name)
    await settle(1000)
  }
  // Four taps make three requests, so the last button sends nothing. The id travels as a string
  // but is emitted as a number, once, for the one success.
  expect(sentData('/coupon/receive')).toEqual(Array(3).fill({ couponId: '5' }))
  expect(emitted).toEqual([['receiveCoupon', 5]])
})

test.each([
  [false, ['/pages/index/index']],
  [true, ['/sp-user/user/setting']],
])('using a coupon leads home; with the user gone meanwhile: %s', async (isGone, open) => {
  logIn()
  show({ ...reduction, couponId: 9 })
  // Holding the answer leaves time to open another page before the check completes. The late
  // answer must then not take the user home.
  const release = holdAnswer('/coupon/use_type_check')
  void tap('立即使用')
  await settle()
  if (isGone) await push('/sp-user/user/setting')
  await release(null)
  expect(addresses()).toEqual(open)
})

test('the rules link to the eligible goods', async () => {
  const { emitted } = show({
    ...reduction,
    couponId: 9,
    goodsScope: 1,
    description: '限包袋',
  })
  await tap('使用规则(指定商品)')
  expect(cardText()).toContain('指定服务商品可用，限包袋')
  await tap('查看指定商品')
  // `paramsId` is the `couponId` 9, not the coupon's `id` 5.
  const goods = { couponType: 0, paramsId: 9, brandNum: '', goodsNum: '' }
  expect(emitted).toEqual([['openGoodPopup', goods]])
})
