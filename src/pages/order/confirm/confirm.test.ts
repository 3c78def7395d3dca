/*
 * Drives the whole confirmation page through its rendered buttons and the page methods that other
 * pages call, with the back end replaced by canned answers. Each case opens the page with a query,
 * lets it price, taps, and then compares the requests sent, the toast, the total and the addresses
 * opened. Prices carry tokens such as T1 and T2, so the token in a create request shows which
 * pricing was ordered. The default answers are set before each test, and a test overrides single
 * ones, either before it opens the page or before the step that should see the change.
 */
import { addresses, answer, answerOnce, button, holdAnswer, logIn } from '@tests/support'
import { networkError, openPage, refusal, sent, sentData, settle } from '@tests/support'
import { element, elements, tap, text, toast } from '@tests/support'
import { confirmGoods, confirmInfo } from '@tests/support/fixtures/confirmation'
import { beforeEach, describe, expect, it } from 'vitest'
import type { SelectedAddress } from '@/components/address/urls'
import { back } from '@/kit/pages/stack'
import type { ConfirmGoods } from '@/service/cart'
import Confirm from '../confirm.vue'

const pricing = '/auth/confirm_order'
const create = '/trade/create'
const buy = 'isBuyNow=1&skuId=101&nums=1'

const address = (addressId: number, addressType = '') =>
  ({ addressId, addressType, name: '林木', cellphone: '10000006022' }) as SelectedAddress

/**
 * The token travels with the price. Tests give each pricing its own pair, so a wrong pairing of
 * amount and token shows up in the create request.
 */
const priced = (actualTotalPrice: number, token: string, fields?: Partial<ConfirmGoods>) =>
  confirmInfo([confirmGoods({ actualTotalPrice, ...fields })], { token })

const open = (query = buy) => openPage(Confirm, `/pages/order/confirm?${query}`)
const total = () => text('.confirm-submit-bar .price')

/**
 * Settles before the tap, so that what is already under way can reach the page first. The label is
 * a parameter because the button itself names the reason when an order is impossible.
 */
async function submit(label = '提交订单') {
  await settle(1000)
  await tap(label)
}

beforeEach(() => {
  logIn()
  answer({
    '/user_address/default': address(7),
    [pricing]: priced(10, 'T1'),
    '/goods_stock/check': { allStockEnough: true },
    [create]: { mainOrderNo: 'M1', orderNo: 'Q1' },
  })
})

it('makes one order of repeated taps, and hands its total to the cashier', async () => {
  await open()
  // With the answer held, the second tap falls while the first order is still being created, which
  // is when a duplicate could arise.
  const release = holdAnswer(create)
  await submit()
  await submit()
  await release({ mainOrderNo: 'M1' })
  expect(sentData(create)).toMatchObject([{ token: 'T1', totalAmt: '10.00', addressId: '7' }])
  expect(addresses()).toEqual([expect.stringMatching(/order\/pay\?mainOrderNo=M1&totalAmt=10.00/)])
})

it('orders the newest price, and only when every pricing has ended', async () => {
  const page = await open()
  // Holds serve the requests in turn: the first one catches the pricing for address 8, the second
  // the pricing for address 9.
  const [releaseOld, releaseNew] = [holdAnswer(pricing), holdAnswer(pricing)]
  for (const id of [8, 9]) {
    page.onSelectAddress(address(id))
    await settle()
  }
  await releaseNew(priced(19, 'T9'))
  // The newest price is already there, but the pricing for address 8 is still open, so this tap
  // must send nothing.
  await submit()
  expect(sent(create)).toEqual([])
  // The late answer for address 8 ends the waiting without replacing the price: the total stays
  // 19.00 and the order takes T9.
  await releaseOld(priced(18, 'T8'))
  expect(total()).toBe('¥19.00')
  await submit()
  expect(sentData(create)).toMatchObject([{ token: 'T9', totalAmt: '19.00', addressId: '9' }])
})

it('prices again instead of ordering after a failed pricing', async () => {
  const page = await open()
  // The change of address uses up the network error. The first tap then gets 18.00 instead of
  // placing an order, and the second tap orders with T8.
  answerOnce(pricing, networkError, priced(18, 'T8'))
  page.onSelectAddress(address(8))
  await submit()
  expect([sent(create), total()]).toEqual([[], '¥18.00'])
  await submit()
  expect(sentData(create)).toMatchObject([{ token: 'T8', addressId: '8' }])
})

it('refreshes only the discounts after a coupon choice, and keeps insurance over a reload', async () => {
  const offers = { platformUsableCoupon: true, insuranceType: 2, premiumAmount: 1.5 }
  // A function builds the goods anew for each request, so the reload does not receive objects that
  // the page has already changed.
  answer(pricing, () => priced(10, 'T1', offers))
  answer('/available_coupon_list', {
    1: [{ couponReceiveId: 5, couponName: '礼券', discountPrice: 2 }],
  })
  const page = await open()
  // Matches the insurance row by its premium of 1.5, which brings the total from 10.00 to 11.50.
  await tap(/1\.50?$/)
  // The 99 must not reach the total, since only the reductions of this answer count: 10 + 1.50 - 2
  // for the coupon - 3 for the offer = 6.50.
  answerOnce(pricing, priced(99, 'T2', { reducePriceId: 1, reducePriceAmt: 3 }))
  await tap(/^优惠券/)
  await tap('礼券')
  expect(sentData(pricing)[1]!.selectCoupons).toEqual([{ couponId: 5, goodsId: 1, addressId: 7 }])
  expect(total()).toBe('¥6.50')
  // A change of address prices in full. The coupon and the reduction are gone, while the insurance
  // stays: 10 + 1.50 = 11.50.
  page.onSelectAddress(address(8))
  await settle()
  expect(total()).toBe('¥11.50')
})

describe('with coupons that another order has spent', () => {
  // A kind is an index into both this list and the one below: 0 for coupons, 1 for red envelopes,
  // 2 for gift coupons.
  const lists = ['/available_coupon_list', '/red/envelope/page', '/available_coupon_gift_list']
  const held = [
    { couponReceiveId: 5, couponName: '礼券' },
    { recordCode: 'R6', couponName: '心意券' },
    { couponReceiveId: 7, couponName: '护手霜' },
  ]

  // The page first gets a coupon worth 1 and an envelope worth 2 from the pricing, and the gift
  // coupon by hand, so it stands at 7.00. Only then are the lists of the lost kinds emptied, as if
  // another order had used them, and later pricings answer T2 without offers of their own.
  async function openWithCoupons(lost: number[]) {
    const offers = { useCouponId: 5, useCouponAmt: 1, redEnvelopeCode: 'R6', redEnvelopeAmt: 2 }
    answer(pricing, () => priced(10, 'T1', { ...offers, platformUsableCouponGift: true }))
    lists.forEach((list, kind) => answer(list, { 1: [held[kind]] }))
    await open()
    await tap(/^礼品券/)
    await tap('护手霜')
    for (const kind of lost) answer(lists[kind]!, { 1: [] })
    answer(pricing, priced(10, 'T2'))
  }

  const couponsOf = ({ coupons, luckyRedEnvelopes, couponGifts }: Record<string, unknown>) =>
    [coupons, luckyRedEnvelopes, couponGifts].map((list) => (list as unknown[]).length)

  // The price is 10 less whatever is still held: without the coupon 10 - 2 = 8, without the
  // envelope 10 - 1 = 9. The gift coupon takes nothing off, so losing it leaves 7. The last column
  // counts what the second order still sends of each kind.
  it.each([
    [[0], '¥8.00', [0, 1, 1]],
    [[1], '¥9.00', [1, 0, 1]],
    [[2], '¥7.00', [1, 1, 0]],
    [[0, 1, 2], '¥10.00', [0, 0, 0]],
  ])('a refused order goes on without those of kind %j', async (lost, price, counts) => {
    await openWithCoupons(lost)
    answerOnce(create, refusal('优惠券已失效，请重新选择'))
    await submit()
    expect([toast(), total()]).toEqual([expect.stringMatching(/^优惠券已失效，已从/), price])
    await submit()
    expect(sentData(create)[1]).toMatchObject({ token: 'T2', totalAmt: price.slice(1) })
    expect(couponsOf(sentData(create)[1]!)).toEqual(counts)
  })

  // A network error leaves open whether the order exists. Pricing again would bring T2 and could
  // lead to a second order, so each retry must repeat T1.
  it('an order whose answer was lost keeps its token: it may itself have spent them', async () => {
    await openWithCoupons([0])
    answerOnce(create, networkError)
    answer(create, refusal('订单已提交'))
    // The stock is reported short from the second round on, yet three orders are sent, because
    // checkStock does not ask once an answer was lost.
    for (const allStockEnough of [true, false, false]) {
      answer('/goods_stock/check', { allStockEnough })
      await submit()
      await tap('取消', element('[role=alertdialog]'))
    }
    expect(sentData(create).map(({ token }) => token)).toEqual(['T1', 'T1', 'T1'])
  })
})

it('opens only the coupons that were tapped last, for either consignee', async () => {
  answer(pricing, () => priced(10, 'T1', { platformUsableCoupon: true }))
  const page = await open()
  page.onSelectAddress(address(8, 'second'))
  await settle()
  // Both lists are held so that both rows are tapped before either list arrives. Only one dialog
  // may open afterwards.
  const releases = [holdAnswer('/available_coupon_list'), holdAnswer('/available_coupon_list')]
  const rows = elements('button').filter((one) => one.textContent.includes('优惠券'))
  for (const row of rows) await tap(row)
  for (const release of releases) await release({})
  expect(rows).toHaveLength(2)
  expect(elements('[role=dialog]')).toHaveLength(1)
})

it('asks for twice the stock for a second consignee, and drops one who cannot be priced', async () => {
  const page = await open()
  // The refusal meets the first attempt to add the friend, who is removed again, leaving 10.00.
  // The second attempt is priced at 12 and gives 22.00.
  answerOnce(pricing, refusal('地址有误'), priced(12, 'T2'))
  for (const wanted of ['¥10.00', '¥22.00']) {
    page.onSelectAddress(address(8, 'second'))
    await settle()
    expect(total()).toBe(wanted)
  }
  await submit()
  // One piece for each of two consignees makes num 2, although the goods are listed once. The
  // create request joins tokens and addresses with commas, the buyer's first.
  expect(sentData('/goods_stock/check')).toEqual([{ buySkus: [{ skuId: 101, num: 2 }] }])
  expect(sentData(create)).toMatchObject([{ token: 'T1,T2', addressId: '7,8' }])
})

// In the first two rows the button's own label gives the reason, so the tap must find that label.
// In the last row the button looks normal and the refusal comes only after the tap.
it.each([
  ['', { freightType: 1 }, '该地区不发货', '该地区不发货'],
  ['&groupBuyActId=1', { freightType: 1 }, '该地区不可参团', /^该地区不支持参与该拼团活动/],
  ['', { isHaitao: 1 }, '提交订单', '跨境商品须填写身份信息'],
])('refuses "%s" %j', async (query, fields, label, reason) => {
  answer(pricing, priced(10, 'T1', fields))
  await open(buy + query)
  await submit(label)
  expect(toast()).toMatch(reason)
  expect(sent(create)).toEqual([])
})

it('leaves for the order list when a points order is created but not settled', async () => {
  answer(pricing, priced(0, 'T1', { shopType: 4 }))
  await open(`${buy}&shopType=4&pointsDeductionType=1`)
  await submit()
  // A points-only order sends the number 0, where other orders send a formatted string such as
  // 10.00.
  expect(sentData(create)).toMatchObject([{ totalAmt: 0 }])
  expect([toast(), addresses()]).toEqual(['订单已提交，请在订单列表查看', ['/pages/order/list']])
})

it('claims a gift after a change of address', async () => {
  // Gifts are not priced. The query's giftNo, giftNum and giftId become the numbers 31, 2 and 4 of
  // a single order line.
  answer(/gift\/detail/, { giftNo: '31', giftTitle: '香氛蜡烛' })
  const page = await open('giftNo=31&giftId=4&giftNum=2')
  page.onSelectAddress(address(8))
  await submit()
  expect(sentData(create)).toMatchObject([
    { engine: 'act', addressId: 8, products: [{ productId: 31, qty: 2, giftRecordId: 4 }] },
  ])
})

it('checks the delivery of points goods again after a failed check, before it exchanges', async () => {
  answer('/points_goods/detail', {
    id: 1,
    title: '帆布袋',
    images: '',
    points: 800,
    deductionType: 1,
  })
  // The three answers go to address 7 on opening, to address 8, and to the repeated check at the
  // first tap. Null means no objection, and the last one forbids delivery, which renames the
  // button.
  answerOnce('/check_address', null, networkError, { freightType: 1 })
  const page = await open('integralId=1')
  page.onSelectAddress(address(8))
  await submit()
  await submit('该地区不发货')
  expect(sent('/exchange')).toEqual([])
  page.onSelectAddress(address(9))
  await submit()
  expect(sentData('/exchange')).toEqual([{ addressId: 9, pointsGoodsId: 1, remark: null }])
})

// These goods cost money as well as points, so the cashier would normally follow. Without an order
// number there is nothing to pay there, and once the user has left, the page may only show a
// toast.
it.each([
  ['without a number', {}, ['/pages/order/list']],
  ['after the user has left', { mainOrderNo: 'M2' }, []],
])('an exchange that ends %s opens no cashier', async (end, result, opened) => {
  answer('/points_goods/detail', { id: 2, title: '帆布袋', exchangePrice: 9, deductionType: 2 })
  await open('integralId=2')
  const release = holdAnswer('/exchange')
  await submit()
  if (end.includes('left')) back()
  await release(result)
  expect([toast(), addresses()]).toEqual(['订单已提交，请在订单列表查看', opened])
})

it("counts each consignee's points once", async () => {
  answer(pricing, () => priced(10, 'T1', { pointsAvailable: true }))
  // The fraction shows that points are sent on as a whole number: 100.00005 comes back as 100.
  answer('/points/deduct', { deductionAmt: 1, usePoints: 100.00005 })
  const page = await open()
  page.onSelectAddress(address(8, 'second'))
  await settle()
  const [firstRow] = elements('button').filter((one) => one.textContent.includes('积分抵扣'))
  await tap(/^积分抵扣/)
  await tap(/^使用积分抵扣/)
  await tap('确定')
  await tap(firstRow)
  // The first query reports no points in use, the next one the 100 just spent, so they cannot be
  // spent twice. The total is 10 + 10 - 1 = 19.
  expect(sentData('/points/deduct')).toMatchObject([{ userPoints: 0 }, { userPoints: 100 }])
  expect(total()).toBe('¥19.00')
})

it('does not order while an edited address is being fetched', async () => {
  const page = await open()
  const release = holdAnswer('/user_address/get')
  answer(pricing, priced(18, 'T8'))
  // Address 7 is the one in use, so the page fetches it again. The tap during that fetch must not
  // order at the old price of 10.
  page.onAddressUpdate(7)
  await submit()
  await release(address(7))
  expect([sent(create), total()]).toEqual([[], '¥18.00'])
  page.onAddressUpdate(7, 'delete')
  await submit('请选择地址')
  expect(toast()).toBe('请选择地址')
})

it.each([
  [1, '商品库存不足', 1],
  [2, '部分商品库存不足，请确认信息后重新提交订单', 2],
])('reports short stock among %i goods', async (count, message, pricings) => {
  // A single short item is marked in place, which leaves one pricing. With two goods the page
  // prices again, hence two.
  answer(pricing, confirmInfo([confirmGoods(), confirmGoods({}, 2)].slice(0, count)))
  answer('/goods_stock/check', { allStockEnough: false, skuList: [{ skuId: 101 }] })
  await open()
  await submit()
  expect([toast(), sent(pricing).length, sent(create)]).toEqual([message, pricings, []])
})

it('shows the real-name notice once, and orders from it without a stock check', async () => {
  answer(pricing, priced(10, 'T1', { isHaitao: 1, haitaoSource: 3 }))
  answer({ '/idcard/default': { realName: '林木', idcard: 'X' }, '/crossborder': { isApply: 1 } })
  answerOnce(create, refusal('系统繁忙'))
  await open()
  await submit()
  await tap('确定')
  // Confirming the notice creates the order directly. As that order is refused, the next tap takes
  // the usual way, without the notice but with a stock check.
  expect([sent(create).length, sent('/goods_stock/check').length]).toEqual([1, 0])
  await submit()
  expect(sent('/goods_stock/check')).toHaveLength(1)
  expect(sentData(create)[1]).toMatchObject({ realName: '林木', idNo: 'X' })
})

it('prices a ticked take-along offer, and drops it when another is shown', async () => {
  const offer = (id: number) => ({ goodsId: id, skuId: id * 100, title: `顺手${id}`, type: 1 })
  answer('/take_along_buy', [offer(5), offer(6)])
  await open(`${buy}&goodIds=1`)
  await tap(element('[role=checkbox][aria-label=顺手5]'))
  await tap('换一换')
  const picks = sentData(pricing).map(({ multipleSkuList }) => multipleSkuList)
  // The three pricings belong to opening, ticking and swapping. The offer to send the same to a
  // friend is absent because take-along offers are on show.
  expect(picks).toEqual([[], [{ nums: 1, qty: 1, souce: 1, skuId: 500 }], []])
  expect(text()).not.toContain('给爱的人也送一份')
})

it('caps each line of a replenishment at its opening quantity', async () => {
  const lines = [3, 1].map((nums) => ({ nums, skuId: 100 + nums, saleNo: 'S1' }))
  const page = await open(`isReplenishmentFlag=1&skuInfoList=${JSON.stringify(lines)}`)
  // The two changes come within the delay, so only one further request is sent, with quantity 2.
  // The lines that opened with 3 and 1 become 2 and 1.
  for (const quantity of [1, 2]) page.checkout.pricing.changeQuantity(quantity)
  await settle(120)
  expect(sentData('/supplement_confirm_order')).toMatchObject([
    { skuInfoList: lines },
    { skuInfoList: [{ nums: 2 }, { nums: 1 }] },
  ])
})

it('refuses a quantity that is no positive whole number', async () => {
  await open('skuId=101&nums=-5')
  expect([sent(pricing), button('提交订单')]).toEqual([[], undefined])
})

describe('paying in place', () => {
  const channels = [
    { appId: 'wallet', channelType: 'balance', label: '余额支付' },
    { appId: 'bank', channelType: 'union_pay', label: '银行卡支付' },
  ]

  // Each payment is refused, so the order stays unpaid and a further tap has something to pay.
  beforeEach(() => answer({ '/channel/query': channels, '/order/pay': refusal('通道繁忙') }))

  it('pays the order that it holds instead of ordering again', async () => {
    await open(`${buy}&isDirect=1`)
    await tap(/银行卡支付/)
    await submit()
    await submit()
    expect(sent(create)).toHaveLength(1)
    expect(sentData('/order/pay')).toMatchObject([{ mainOrderNo: 'M1' }, { mainOrderNo: 'M1' }])
  })

  it('pays by the channel chosen at the tap, whatever list arrives later', async () => {
    const page = await open(`${buy}&isDirect=1`)
    await tap(/银行卡支付/)
    // Choosing address 8 changes the total from 10 to 12, which loads the channels again. That
    // list is released after the tap but before the order exists, the moment at which it could
    // change the chosen channel.
    const [releaseList, releaseOrder] = [holdAnswer('/channel/query'), holdAnswer(create)]
    answer(pricing, priced(12, 'T2'))
    page.onSelectAddress(address(8))
    await submit()
    await releaseList(channels)
    await releaseOrder({ mainOrderNo: 'M1' })
    expect(sentData('/order/pay')).toMatchObject([{ channelType: 'union_pay', totalAmt: '12.00' }])
  })
})
