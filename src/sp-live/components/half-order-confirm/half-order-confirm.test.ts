/*
 * Drives the half-screen purchase through a mounted live room, from the choice of a SKU through
 * pricing and order creation to payment, and compares the requests sent with what the viewer sees.
 * The answers in `beforeEach` serve an ordinary purchase. A test replaces one for good with
 * `answer`, for the next requests with `answerOnce`, or holds it back so that another event
 * overtakes it. The token of a pricing shows which one an order was made from.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { addresses, answer, answerOnce, button, dialog, element, fill } from '@tests/support'
import { holdAnswer, loggedEvents, logIn, networkError, openPage, refusal } from '@tests/support'
import { rawAnswer, sent, sentData, settle, tap, text, toast } from '@tests/support'
import { confirmGoods, confirmInfo } from '@tests/support/fixtures/confirmation'
import { callHook } from '@/kit/pages/hooks'
import { back, push } from '@/kit/pages/stack'
import type { UserAddress } from '@/service/address'
import type { ConfirmGoods } from '@/service/cart'
import RoomShop from '../room-shop.vue'
import '../room-shop/shop-sheets.vue'
import { useRoomHost } from '../use-room-host'

const pricing = '/auth/confirm_order'
const create = '/trade/create'
const channelList = '/channel/query'

const balance = { appId: 'wallet', channelType: 'balance', label: '余额支付' }
const bank = { appId: 'bank', channelType: 'union_pay', label: '银行卡支付' }
const alipay = { appId: 'ali', channelType: 'ali', label: '支付宝支付' }

const address = (addressId: number) => ({ addressId, name: '林木', cellphone: '1' }) as UserAddress

const priced = (actualTotalPrice: number, token: string, fields?: Partial<ConfirmGoods>) =>
  confirmInfo([confirmGoods({ actualTotalPrice, ...fields })], { token })

const Host = defineComponent({
  setup: () => useRoomHost(),
  render: () => h(RoomShop, { ref: 'shop', liveId: 9, isLiveRoom: true }),
})

/**
 * Ends with the sheet open and, given a default address, the first SKU, 101, priced once.
 * `showBuyGoods` is awaited, so a held product answer keeps this pending too.
 */
async function open() {
  const page = await openPage(Host, '/sp-live/live-room/index')
  const shop = page.$refs.shop as InstanceType<typeof RoomShop>
  await shop.showBuyGoods({ type: 'buy', productId: 1 })
  await settle()
  return page
}

const footer = '.half-order-confirm > footer'
const isOpen = () => Boolean(document.querySelector('.half-order-confirm'))

/**
 * Lets a delayed pricing finish first, since a tap made before that orders nothing.
 */
async function pay() {
  await settle(1000)
  await tap(element(`${footer} button`))
}

// SKU 101 is 红 and 102 is 蓝, as their properties name the value ids 1 and 2. Alipay leads the
// channels, so a payment uses it until another is tapped.
beforeEach(() => {
  logIn()
  answer({
    '/user_address/default': address(7),
    '/seckill_goods/detail': { goodsId: 1, title: '包', status: 30, price: 10 },
    '/seckill_goods/sku_list': {
      attrList: [
        {
          id: 1,
          name: '颜色',
          values: [
            { id: 1, value: '红' },
            { id: 2, value: '蓝' },
          ],
        },
      ],
      skuList: [1, 2].map((id) => ({ skuId: 100 + id, properties: `${id}`, price: 10, stock: 9 })),
    },
    [pricing]: () => priced(10, 'T1'),
    [channelList]: [alipay, balance, bank],
    '/pay_password': 1,
    [create]: { mainOrderNo: 'M1', orderNo: 'Q1' },
    '/order/pay': {},
  })
})

it('opens no sheet on a page that the viewer has left meanwhile', async () => {
  // Opening waits for the coupon list, so holding it leaves time to move to another page.
  const release = holdAnswer('/seckill_goods/coupon_list')
  const opening = open()
  await settle()
  await push('/pages/order/list')
  await release([])
  await opening
  expect(isOpen()).toBe(false)
})

describe('pricing', () => {
  it('orders the newest quantity with its room, after one load for a burst of taps', async () => {
    await open()
    // Holds the pricing of 蓝, so that T2 arrives after the quantity has changed.
    const releaseOld = holdAnswer(pricing)
    await tap('蓝')
    answer(pricing, priced(30, 'T3'))
    await tap('增加')
    await tap('增加')
    await releaseOld(priced(10, 'T2'))
    // The new quantity isn't priced yet, so this tap must not order at the old price.
    await tap(element(`${footer} button`))
    expect(sent(create)).toEqual([])

    await pay()
    // Three loads: the opening one, the one for 蓝, and one for both taps on plus, which go from 1
    // to 3. None asks for 2.
    expect(sentData(pricing)).toMatchObject([{ skuId: 101 }, { skuId: 102 }, { nums: 3 }])
    expect(sentData(create)).toMatchObject([
      { token: 'T3', totalAmt: '30.00', liveRoomId: 9, liveSource: 'qovlive' },
    ])
    expect(loggedEvents()).toContainEqual(
      expect.objectContaining({ event: 'live-open-goods-order' }),
    )
  })

  it('prices again instead of ordering after a failed pricing', async () => {
    await open()
    // The colour change meets the network error. The first tap on the button then fetches T8
    // instead of ordering, and the second orders with it.
    answerOnce(pricing, networkError, priced(18, 'T8'))
    await tap('蓝')
    await pay()
    expect([sent(create), text(footer)]).toEqual([[], expect.stringContaining('18.00')])
    await pay()
    expect(sentData(create)).toMatchObject([{ token: 'T8' }])
  })

  it('asks for a login on each further tap after an expired one was dismissed', async () => {
    await open()
    answerOnce(pricing, rawAnswer({ code: 500101 }))
    await tap('蓝')
    back(1, 'system')
    for (const control of ['出错啦，点击重新加载', element(`${footer} button`)]) {
      await settle(1000)
      await tap(control)
      await settle()
      expect(addresses().at(-1)).toContain('/sp-user/user/login')
      back()
    }
  })

  it('starts with the address that the viewer picks when the default has failed', async () => {
    answer('/user_address/default', networkError)
    const page = await open()
    expect([text().includes('请添加收货地址'), sent(pricing)]).toEqual([true, []])
    // The same address twice: the second pick changes nothing, so exactly one pricing is expected.
    for (const id of [8, 8]) {
      page.onSelectAddress(address(id))
      await settle()
    }
    expect(sentData(pricing)).toMatchObject([{ addressId: 8, skuId: 101, nums: 1 }])
  })

  it('names the coupon that it shows when only the discounts are refreshed', async () => {
    const offers = { platformUsableCoupon: true, userUsableCoupon: true, totalDiscountAmt: 2 }
    answer(pricing, () => priced(10, 'T1', { ...offers, useCouponId: 5, useCouponAmt: 2 }))
    answer('/coupon/superposition', true)
    answer('/red/envelope/page', {
      1: [{ recordCode: 'R1', couponsName: '心意券', couponName: '心意券', couponsAmount: 1 }],
    })
    await open()
    await tap(/^优惠信息/)
    await tap(/^用户赠券/)
    await tap('心意券')
    // Coupon 5 came with the first pricing. The refresh has to name it although the viewer never
    // tapped it.
    expect(sentData(pricing)[1]).toMatchObject({ selectCoupons: [{ couponId: 5, goodsId: 1 }] })
  })

  it('takes a coupon off a refused order that has been spent elsewhere', async () => {
    // 10 less the coupon's 2 makes the first order 8.00. This answer goes on offering coupon 5, so
    // the later 10.00 and the empty `coupons` show that it stays off after the refusal.
    answer(pricing, () => priced(10, 'T1', { useCouponId: 5, useCouponAmt: 2 }))
    answerOnce(create, refusal('优惠券已失效，请重新选择'))
    await open()
    await pay()
    expect(text(footer)).toContain('10.00')
    await pay()
    expect(sentData(create)).toMatchObject([
      { totalAmt: '8.00' },
      { totalAmt: '10.00', coupons: [] },
    ])
  })

  it('takes only the discounts after a coupon choice, and drops all choices with the SKU', async () => {
    const offers = {
      platformUsableCoupon: true,
      totalDiscountAmt: 1,
      insuranceType: 2,
      premiumAmount: 1.5,
    }
    answer(pricing, () => priced(10, 'T1', offers))
    answer('/available_coupon_list', {
      1: [{ couponReceiveId: 5, couponName: '礼券', discountPrice: 2 }],
    })
    await open()
    await tap(/1\.50?$/)
    await fill({ 选填: '放门口' })
    answerOnce(
      pricing,
      priced(99, 'T2', { reducePriceId: 1, reducePriceAmt: 3, totalDiscountAmt: 5 }),
    )
    await tap(/^优惠信息/)
    await tap(/^优惠券/)
    await tap('礼券')
    // Only the discounts of the second answer count: 10 - 3 for the reduction - 2 for the coupon +
    // 1.5 for the insurance is 6.50, and its price of 99 is ignored. The summary adds the 3 and
    // the 2 to 5.00.
    expect([text(footer), text('.half-confirm-item-summary')]).toEqual([
      expect.stringContaining('6.50'),
      expect.stringContaining('5.00'),
    ])

    // With the new SKU the insurance, the coupon and the note are gone, so the total is 10.00
    // again. The request still lists coupon 5 in `useCouponIds` but selects none.
    await tap('蓝')
    expect(sentData(pricing).slice(1)).toMatchObject([
      { selectCoupons: [{ couponId: 5, goodsId: 1, addressId: 7 }] },
      { selectCoupons: [], useCouponIds: [5] },
    ])
    expect([text(footer), element<HTMLInputElement>('[placeholder=选填]').value]).toEqual([
      expect.stringContaining('10.00'),
      '',
    ])
  })
})

describe('paying', () => {
  it('keeps the chosen channel when the price brings a new list', async () => {
    await open()
    await tap(/银行卡支付/)
    // The new list lacks Alipay and starts with the balance, so the bank card is paid with only if
    // the choice was kept.
    answer({ [pricing]: priced(12, 'T2'), [channelList]: [balance, bank] })
    await tap('蓝')
    await pay()
    expect(sentData('/order/pay')).toMatchObject([{ channelType: 'union_pay', totalAmt: '12.00' }])
  })

  it.each([
    ['no channel', { [channelList]: [] }, () => toast(), '请选择支付方式'],
    [
      'no pay password',
      { [channelList]: [balance], '/pay_password': 0 },
      () => dialog()?.content,
      '暂未设置支付密码，请先设置支付密码',
    ],
  ])('creates no order with %s', async (_case, answers, shown, message) => {
    answer(answers)
    await open()
    await pay()
    expect([shown(), sent(create)]).toEqual([message, []])
  })

  it('passes over a balance that is too small, and asks for no password for it', async () => {
    // One cent short of the price of 10: the balance leads the list, yet the bank card is
    // preselected. Tapping the balance anyway ends in a toast before any password query.
    answer(channelList, [{ ...balance, balanceAmt: 9.99 }, bank])
    await open()
    expect(text('.payment-channel-row:has(:checked)')).toContain('银行卡支付')
    await tap(/余额支付/)
    await pay()
    expect([toast(), sent('/pay_password'), sent(create)]).toEqual([
      '余额不足，请选择其他支付方式',
      [],
      [],
    ])
  })

  it('pays the same order after the keypad was closed', async () => {
    answer(channelList, [balance, bank])
    await open()
    await pay()
    // Closing the keypad leaves order M1 unpaid and sends no payment, so the one payment request
    // below is the bank card's.
    await tap(element('.password-popup .qov-popup-close'))
    await settle(500)
    await tap(/银行卡支付/)
    await pay()
    expect(sent(create)).toHaveLength(1)
    expect(sentData('/order/pay')).toMatchObject([{ mainOrderNo: 'M1', channelType: 'union_pay' }])
  })

  it('locks the order that it holds, and pays that one at the next tap', async () => {
    await open()
    await pay()
    // No payment request has gone out without the Alipay app, but order M1 exists by now, so the
    // SKU choice has become inert.
    expect([toast(), button('蓝')?.closest('[inert]') ?? true]).toEqual([
      '请先安装支付宝',
      expect.any(HTMLElement),
    ])
    await settle(2500)
    await tap(/银行卡支付/)
    answer('/order/pay', refusal('通道繁忙'))
    await pay()
    expect([sent(create).length, toast()]).toEqual([1, '通道繁忙'])
    expect(sentData('/order/pay')).toMatchObject([{ mainOrderNo: 'M1', channelType: 'union_pay' }])
    // Longer than the 800 ms for which a failed bank card payment keeps the sheet open.
    await settle(1500)
    expect(isOpen()).toBe(false)
  })

  it('closes when the new order has no number, instead of ordering again', async () => {
    // Without a number there is nothing to pay, but an order may exist, so a sheet that stayed
    // open could create a second one.
    answer(create, null)
    await open()
    await pay()
    await settle(500)
    expect([toast(), isOpen()]).toEqual(['订单已提交，请在订单列表查看', false])
  })

  it('asks for the result on return only once there is an order', async () => {
    const page = await open()
    callHook(page, 'onShow')
    await pay()
    expect(sent('/pay_query')).toEqual([])
    answerOnce('/pay_query', networkError, { paySuccess: false })
    // The failed query says nothing about the order, so the sheet stays. The second one reports it
    // unpaid and closes the sheet.
    for (const staysOpen of [true, false]) {
      callHook(page, 'onShow')
      await settle(500)
      expect(isOpen()).toBe(staysOpen)
    }
  })

  it('closes a paid order also when the back key dismisses its message', async () => {
    const page = await open()
    await pay()
    answer('/pay_query', { paySuccess: true })
    callHook(page, 'onShow')
    await settle()
    expect([dialog()?.content, isOpen()]).toEqual(['订单已完成支付', true])
    // This dismisses the dialog without confirming it, so the sheet closes only because
    // `checkResult` hides it afterwards while the page is in front.
    back(1, 'system')
    await settle(500)
    expect(isOpen()).toBe(false)
  })

  it('starts no other payment until the result of the last one is known', async () => {
    const page = await open()
    await pay()
    await settle(2500)
    await tap(/余额支付/)
    // A payment started now would be cut off when the unpaid result closes the sheet. The missing
    // password query shows that the tap on the button led nowhere.
    const release = holdAnswer('/pay_query')
    callHook(page, 'onShow')
    await pay()
    expect(sent('/pay_password')).toEqual([])
    await release({ paySuccess: false })
    await settle(500)
    expect(isOpen()).toBe(false)
  })

  it.each([
    [false, 1, '订单已完成支付'],
    [true, 0, undefined],
  ])(
    'without a password, closed meanwhile: %s, pays %i times',
    async (closes, payments, message) => {
      answer({ [channelList]: [balance], '/free_pay_config_query': { state: 1 } })
      await open()
      const release = holdAnswer(create)
      // The order is still being created when the sheet is closed, so the answer that follows must
      // not start a payment. With the sheet left open it pays at once.
      await pay()
      if (closes) await tap(element('.half-buy-popup .qov-popup-mask'))
      await release({ mainOrderNo: 'M1' })
      await settle(500)
      expect([sent('/order/pay').length, dialog()?.content, isOpen()]).toEqual([
        payments,
        message,
        false,
      ])
      expect(addresses()).toEqual(['/sp-live/live-room/index'])
    },
  )
})
