/*
 * Mounts the coupon, gift and points sheets, opens them through `show`, taps entries by their
 * label, and checks the emitted choices and the requests sent. Both coupon sheets run through one
 * table-driven test, since they differ here only in the id field. The points tests share `open`,
 * which logs in and prepares the answer with the user's points before mounting.
 */
import { describe, expect, test } from 'vitest'
import {
  answer,
  answerOnce,
  elements,
  holdAnswer,
  logIn,
  mount,
  networkError,
  sentData,
  settle,
  tap,
  text,
  texts,
} from '@tests/support'
import GiftCoupontPopup from '@/components/popup/gift-coupont-popup.vue'
import type { ConfirmGoods } from '@/service/cart'
import ChoosePopup from './choose-popup.vue'
import ChooseShopkeeperPopup from './choose-shopkeeper-popup.vue'
import PonitPopup from './ponit-popup.vue'

const tickedCoupons = () =>
  elements('[aria-pressed=true]').map((one) => one.getAttribute('aria-label'))

test.each([
  [ChoosePopup, 'couponReceiveId'],
  [ChooseShopkeeperPopup, 'recordCode'],
])('a coupon sheet (%#) marks the current, taken and unusable coupons', async (Sheet, idField) => {
  const coupons = [
    { [idField]: 1, couponName: 'A', whetherUse: true },
    { [idField]: 2, couponName: 'B', whetherUse: true },
    { [idField]: 3, couponName: 'C', disabled: true },
  ]
  const { view, emitted } = mount(Sheet as typeof ChoosePopup)
  // The current id is the string '1' while the coupon holds the number 1, so the match must not
  // depend on the type. 77 is a value that has to come back with the choice.
  view.show(coupons, '1', 77)
  await settle()
  expect(tickedCoupons()).toEqual(['A'])
  // A and B are both in use, but only B counts as taken, because A is the current one. C is
  // unusable without being taken.
  expect(texts('.coupon-card').map((card) => card.includes('已被占用'))).toEqual([
    false,
    true,
    false,
  ])

  for (const name of ['B', 'C', 'A']) await tap(name)
  // B and C report nothing and leave the sheet open; otherwise A could not be tapped last.
  expect(emitted).toMatchObject([['select', { couponName: 'A', isChecked: true }, 77]])
  expect(text('[role=dialog]')).toBeUndefined()

  // Without a current id nothing may stay ticked from the previous opening.
  view.show(coupons, undefined, 78)
  await settle()
  expect(tickedCoupons()).toEqual([])
})

test('the gift sheet toggles one voucher, but none that other goods have taken', async () => {
  const vouchers = [
    { couponName: 'A', selecte: true },
    { couponName: 'B', disabled: true },
    { couponName: 'C' },
  ]
  const { view, emitted } = mount(GiftCoupontPopup, { props: { isShowSelecte: true } })
  // Opens the sheet anew before each tap. B yields no event, so three taps give two choices.
  for (const name of ['B', 'A', 'C']) {
    view.show(vouchers)
    await settle()
    await tap(name)
  }
  expect(emitted.map(([, voucher]) => voucher)).toEqual([
    { couponName: 'A', selecte: false },
    { couponName: 'C', selecte: true },
  ])
})

describe('the points sheet', () => {
  const deduct = '/points/deduct'
  const deduction = { deductionAmt: 9.5, usePoints: 95, lastPoints: 205 }
  const pointsVO = {
    bonusPoints: 300,
    deductOneAmtPoints: 10,
    maxDeductionAmt: 0,
    maxProportionAmt: 10,
  }
  const cup = { goodsId: 1, title: '茶杯', skus: [], nums: 2, actualTotalPrice: 95, pointsVO }
  // Differs from `cup` only in its id, so a deduction mixed up between the two would show.
  const bag = { ...cup, goodsId: 2 }
  const [use, decline] = [/^使用积分抵扣/, /^不使用积分抵扣/]

  function open(points: object = { bonusPoints: 300 }) {
    logIn()
    answer('/user/points', points)
    const { view, emitted } = mount(PonitPopup)
    async function show(goods: ConfirmGoods, usedPoints = 0) {
      view.show(goods, usedPoints)
      await settle(1000)
    }
    return { show, choices: () => emitted.map(([, choice]) => choice) }
  }

  test('reports the deduction, and remembers it while the points are in use', async () => {
    const { show, choices } = open()
    answerOnce(deduct, deduction)
    await show(cup, 12.34567)
    // The used points are cut to four decimals, not rounded: 12.34567 becomes 12.3456.
    expect(sentData(deduct)).toEqual([
      { bonusPoints: 300, userPoints: 12.3456, placeOrderAmount: 95, goodsSkuNum: 2, goodsId: 1 },
    ])
    await tap(use)
    expect(text('.checkout-points-summary')).toContain('使用95积分抵扣金额￥9.5，抵扣后积分余额205')

    await show(bag)
    // Back to the first product with its discount in use: the sheet shows the earlier deduction
    // without asking again, so only two requests are counted, one for each product.
    await show({ ...cup, disCount: 9.5 })
    await tap(decline)
    await tap(use)
    await tap('确定')
    const used = {
      goodsId: 1,
      checkValue: 1,
      disCount: 9.5,
      usershopPoints: 95,
      discountAmt: 10,
      lastIntegral: '205.00',
    }
    // Four taps give three choices: each option reports at once, and the confirming tap adds none.
    expect(choices()).toEqual([used, expect.objectContaining({ checkValue: 2, disCount: 0 }), used])
    expect(sentData(deduct)).toHaveLength(2)
  })

  test('offers no choice when nothing can be deducted', async () => {
    const { show, choices } = open(networkError)
    await show(cup)
    // The balance request failed, yet the deduction is still requested, with an empty balance.
    expect(sentData(deduct)).toMatchObject([{ bonusPoints: '' }])
    expect(text('[role=dialog]')).toContain('积分不足')
    for (const target of [use, decline, '确定']) await tap(target)
    expect(choices()).toMatchObject([{ checkValue: 3, disCount: 0 }])
  })

  test("never offers another product's deduction after a failure, and can ask again", async () => {
    const { show, choices } = open()
    answerOnce(deduct, deduction)
    await show(cup)
    answerOnce(deduct, networkError)
    // The deduction of the first product is known by now, but must not be offered for the second
    // one.
    await show(bag)
    await tap(use)
    expect(choices()).toEqual([])

    answerOnce(deduct, { deductionAmt: 1, usePoints: 10 })
    await tap('出错啦，点击重新加载')
    await tap(use)
    expect(choices()).toMatchObject([{ goodsId: 2, disCount: 1 }])
  })

  test('ignores a late answer, and reports nothing while it waits', async () => {
    const { show, choices } = open()
    const release = holdAnswer(deduct)
    await show(cup)
    await tap('确定')
    await show({ ...bag, disCount: 3 })
    // The answer for `cup` arrives when the sheet already shows `bag`, so it must not make points
    // usable there.
    await release(deduction)
    await tap(use)
    expect(choices()).toEqual([])
  })
})
